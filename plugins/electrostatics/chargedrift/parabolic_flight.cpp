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
void TParabolicFlight::ReturnBetweenPlates(double step, double length, double halfGap)
{
    constexpr int halvings = 40;
    const auto isInside = [&] { return Position().x <= length && std::abs(Position().y) <= halfGap; };
    double until = time;
    for (; time > 0 && !isInside(); time -= step)
        until = time;
    double inside = time;
    for (int i = 0; i < halvings; ++i) {
        time = (inside + until) / 2;
        (isInside() ? inside : until) = time;
    }
    time = inside;
}
