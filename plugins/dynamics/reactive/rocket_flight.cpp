#include "plugins/dynamics/reactive/rocket_flight.h"

#include <algorithm>
#include <cmath>

double TRocketFlight::FuelAt(double time) const
{
    return std::max(fuel - burnRate * time, 0.0);
}

// M dV = −U dM, so
//   V = U ln(M(0) / M(t))
double TRocketFlight::SpeedAt(double time) const
{
    return exhaustSpeed * std::log(MassAt(0) / MassAt(time));
}
