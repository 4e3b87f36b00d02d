#include "plugins/electrostatics/speedfilter/crossed_fields.h"

// m dv/dt = q (E + v × B) is solved by a drift along x and a turning with what is left of the speed:
//   x = u t + (v − u) τ sin(t/τ)          u = E/B
//   y = −(v − u) τ (1 − cos(t/τ))         τ = m/qB
TVector TCrossedFields::PositionAfter(double seconds) const
{
    const double drift = field / induction;
    const double tau = mass / (charge * induction);
    const double radius = (speed - drift) * tau;
    return {drift * seconds + radius * std::sin(seconds / tau), -radius * (1 - std::cos(seconds / tau))};
}
