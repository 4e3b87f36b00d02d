#pragma once

#include "winlib/values/vector.h"

// A charge that starts at the origin in a uniform vertical field. SI units; x points right, y up. Gravity and
// the field's bulging at the ends of the plates are neglected.
struct TParabolicFlight {
    double charge = 0;
    double mass = 1;
    double field = 0; // E, positive upwards
    TVector startVelocity;
    double time = 0;

    TVector Velocity() const;
    TVector Position() const;
    double PotentialAt(double y) const; // zero at the height of the start

    // Lets the time run on to `until`, but only while x ≤ length and |y| ≤ halfGap. For one short step.
    void FlyBetweenPlates(double until, double length, double halfGap);
};
