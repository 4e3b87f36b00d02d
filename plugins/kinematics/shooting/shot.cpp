#include "plugins/kinematics/shooting/shot.h"

#include "winlib/values/angles.h"
#include "winlib/values/vector.h"

// v = v₀ + g t
// r = r₀ + v₀ t + g t² / 2
TFlightState TShot::At(double seconds) const
{
    constexpr TVector g{0, -gravity};
    const double radians = angle * degree;
    const TVector v0 = speed * Towards(radians);
    return {TVector{0, height} + (v0 + g * seconds / 2) * seconds, v0 + g * seconds, seconds};
}

// y = 0 at t = (v₀y + √(v₀y² + 2 g H)) / g
TFlightState TShot::Landing() const
{
    const double rise = Start().velocity.y;
    TFlightState state = At((rise + std::sqrt(rise * rise + 2 * gravity * height)) / gravity);
    state.place.y = 0;
    return state;
}
