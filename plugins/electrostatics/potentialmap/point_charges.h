#pragma once

#include "winlib/values/vector.h"

struct TAxisCharge {
    int x = 0;
    double value = 0; // µC

    TVector Place() const { return {double(x), 0}; }
};

// Two point charges in a vacuum, on whole pixels of the x axis, the first one left of the second; or the
// first one alone. Places are in pixels.
struct TPointCharges {
    TAxisCharge first;
    TAxisCharge second;
    bool single = false;
    double pixelsPerMetre = 1;

    // Without constant factors, for drawing lines: µC/px² and µC/px.
    TVector FieldSum(const TVector& p) const;
    double PotentialSum(const TVector& p) const;

    double FieldStrength(const TVector& p) const; // V/m
    double Potential(const TVector& p) const;     // V, zero at infinity
};
