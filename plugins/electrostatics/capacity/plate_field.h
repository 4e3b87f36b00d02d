#pragma once

#include "winlib/values/vector.h"

#include <vector>

// The field of two long strips seen edge-on, the upper one positive. Each is a row of charged threads that
// run into the screen; as on a conductor, the charge crowds at the edges. Lengths have any one unit; y points
// down.
class TPlateField
{
public:
    struct TPlates {
        double left, right;
        double upper, lower; // the heights of the rows
    };
    explicit TPlateField(const TPlates& plates);

    // V/m, for a surface density in C/m² in the middle of the plates. Not on a plate itself.
    TVector FieldAt(const TVector& p, double density) const;
    TVector DirectionAt(const TVector& p) const; // (0, 0) where the field vanishes

private:
    TVector SumOverThreads(const TVector& p) const;

    TPlates plates_;
    std::vector<double> shares_; // of the threads in the plate's charge, from left to right
};
