#include "plugins/molecular/diffuse/joined_vessels.h"

#include <cstdlib>

namespace
{

constexpr int tubeLength = 90;

// From a frame's outer edge to the first molecule. At the far side the molecule's own square needs room too.
constexpr int nearGap = 3;
constexpr int farGap = 4;

TRect Inside(const TRect& frame)
{
    return {frame.left + nearGap, frame.top + nearGap, frame.right - farGap, frame.bottom - farGap};
}

} // namespace

TJoinedVessels::TJoinedVessels(const TSize& size) : size_(size)
{
    SetTubeWidth(firstTube);
}

void TJoinedVessels::SetTubeWidth(double width)
{
    tube_ = {(size_.cx - tubeLength) / 2, static_cast<int>((size_.cy - width) / 2),
             (size_.cx + tubeLength) / 2, static_cast<int>((size_.cy + width) / 2)};
}

double TJoinedVessels::TubeWidthThrough(int y) const
{
    return std::max<double>(narrowestTube, 2 * std::abs(size_.cy / 2 - y));
}

bool TJoinedVessels::Contains(const TPoint& p) const
{
    const TRect passage(tube_.left - 3, tube_.top + nearGap, tube_.right + 2, tube_.bottom - farGap);
    return Inside({0, 0, tube_.left, size_.cy}).Contains(p) ||
           Inside({tube_.right, 0, size_.cx, size_.cy}).Contains(p) || passage.Contains(p);
}

void TJoinedVessels::Reflect(TMolecule& molecule) const
{
    ReflectAtTube(molecule);
    constexpr TBouncingWall frame{Fine(nearGap - 1), Fine(nearGap)};
    BounceBetween(molecule.x, molecule.vx, frame, FarWall(size_.cx - farGap));
    BounceBetween(molecule.y, molecule.vy, frame, FarWall(size_.cy - farGap));
}

// The walls above and below the tube are met from the side, ceiling and floor from within. Where the molecule
// came from tells which of them it has crossed.
void TJoinedVessels::ReflectAtTube(TMolecule& m) const
{
    const int leftWall = Fine(tube_.left - farGap);
    const int rightWall = Fine(tube_.right + nearGap);
    if (m.x < leftWall || m.x > rightWall)
        return;
    const int ceiling = Fine(tube_.top + nearGap - 1);
    const int floor = Fine(tube_.bottom - farGap);
    const bool missesOpening = m.y <= Fine(tube_.top + nearGap) || m.y >= floor;
    const TPoint from(m.x - m.vx, m.y - m.vy);

    if (missesOpening && (from.x <= leftWall || from.x >= rightWall)) {
        m.x = 2 * (from.x <= leftWall ? leftWall : rightWall) - m.x;
        m.vx = -m.vx;
    } else if (m.y <= ceiling && from.y >= ceiling) {
        m.y = ceiling + 1;
        m.vy = -m.vy;
    } else if (m.y >= floor && from.y <= floor) {
        m.y = floor - 1;
        m.vy = -m.vy;
    }
}
