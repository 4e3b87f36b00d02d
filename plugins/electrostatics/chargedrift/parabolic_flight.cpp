#include "plugins/electrostatics/chargedrift/parabolic_flight.h"

// v = v₀ + (0, qE/m) t
TVector TParabolicFlight::Velocity() const
{
    return startVelocity + TVector{0, charge * field / mass} * time;
}

// r = (v₀ + v) t / 2
TVector TParabolicFlight::Position() const
{
    return (startVelocity + Velocity()) * time / 2;
}

// U = −E y
double TParabolicFlight::PotentialAt(double y) const
{
    return -field * y;
}

// The moment of leaving is found by halving the step.
void TParabolicFlight::FlyBetweenPlates(double until, double length, double halfGap)
{
    constexpr int halvings = 40;
    double inside = time;
    for (int i = 0; i < halvings; ++i) {
        time = (inside + until) / 2;
        const TVector place = Position();
        (place.x <= length && std::abs(place.y) <= halfGap ? inside : until) = time;
    }
    time = inside;
}
