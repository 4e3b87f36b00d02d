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

    // Takes the time back to the last moment with x ≤ length and |y| ≤ halfGap, looking for it in short
    // steps.
    void ReturnBetweenPlates(double step, double length, double halfGap);
};
