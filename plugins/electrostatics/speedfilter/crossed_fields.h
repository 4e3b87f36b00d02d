#pragma once

#include "winlib/values/vector.h"

// A charge in uniform fields at right angles: E points down, B into the screen. It enters them at the origin,
// flying along x. SI units; x points right, y down. No gravity, no relativity; B must not be 0.
struct TCrossedFields {
    double charge = 1;
    double mass = 1;
    double speed = 0;     // v, at the entrance
    double field = 0;     // E
    double induction = 1; // B

    TVector PositionAfter(double seconds) const;
};
