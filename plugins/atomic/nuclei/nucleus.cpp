#include "plugins/atomic/nuclei/nucleus.h"

#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

#include <numbers>

namespace
{

constexpr int mostOfAKind = 10;
constexpr int greatestRadius = 10;     // pixels
constexpr int speed = 5;               // pixels a tick
constexpr size_t mostThatFlyAlone = 5; // more nucleons also form fragments
constexpr int decayTick = 5;
constexpr int stableTicks = 50;

TVector RandomDirection()
{
    const TVector v{Rand() % 10 - 5.0, Rand() % 10 - 5.0};
    return v == TVector() ? TVector{1, 0} : v.Direction();
}

} // namespace

void TNucleus::Assemble(const TNuclide& nuclide)
{
    nuclide_ = nuclide;
    ticks_ = 0;
    nucleons_.clear();
    for (int i = 0; i < mostOfAKind; ++i) {
        if (i < nuclide.z)
            Place(true);
        if (i < nuclide.n)
            Place(false);
    }
}

void TNucleus::Place(bool isProton)
{
    const int distance = Rand() % std::clamp(nuclide_.MassNumber(), 1, greatestRadius);
    const double angle = Rand() * std::numbers::pi / 32767;
    nucleons_.push_back({TruncPoint(distance * Towards(angle)), isProton});
}

void TNucleus::ChooseDirections()
{
    TVector direction = RandomDirection();
    for (TNucleon& nucleon : nucleons_) {
        const bool joinsFragment = Rand() % 2 == 1 && nucleons_.size() > mostThatFlyAlone;
        if (!joinsFragment)
            direction = RandomDirection();
        nucleon.direction = direction;
    }
}

bool TNucleus::Step(const TRect& field)
{
    ++ticks_;
    if (nuclide_.stable)
        return ticks_ <= stableTicks;
    if (ticks_ == decayTick)
        ChooseDirections();
    if (ticks_ <= decayTick)
        return true;

    bool isAnyInside = false;
    for (TNucleon& nucleon : nucleons_) {
        TPoint& p = nucleon.position;
        p = TruncPoint(AsVector(p) + speed * nucleon.direction);
        isAnyInside |= field.Contains(p);
    }
    if (!isAnyInside)
        nucleons_.clear();
    return isAnyInside;
}
