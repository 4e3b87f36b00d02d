#include "plugins/shared/molecular/piston.h"

TPistonStroke::TPlace TPistonStroke::Step()
{
    top_ += speed_;
    if (top_ >= highest && top_ <= lowest)
        return onTheWay;
    top_ = std::clamp(top_, highest, lowest);
    speed_ = -speed_;
    return top_ == lowest ? turnedAtBottom : backAtTop;
}

double TPistonStroke::VolumeOf(double fullVolume) const
{
    const double half = fullVolume / 2;
    return half + (lowest - top_) * half / (lowest - highest);
}

// An elastic hit on a wall that moves with u:
//   v' = 2u − v
void TPistonStroke::Reflect(TMolecule& molecule, bool isMoving) const
{
    if (molecule.y > Fine(Face()))
        return;
    molecule.y = Fine(Face());
    molecule.vy = (isMoving ? static_cast<int>(2 * speed_ * finePerPixel) : 0) - molecule.vy;
}
