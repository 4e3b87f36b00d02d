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
