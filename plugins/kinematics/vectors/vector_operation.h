#pragma once

#include "winlib/values/geometry.h"

// Two vectors with whole components, and what comes of adding or subtracting them. y points up.
struct TVectorOperation {
    static constexpr int maxComponent = 5; // of A and B, either way

    TPoint a{-2, 5};
    TPoint b{5, -2};
    bool isSum = true;

    TPoint Result() const { return isSum ? a + b : a - b; }
};

double LengthOf(const TPoint& vector);

// From 0 to 360, counter-clockwise from the x axis. The null vector counts as pointing down.
int DegreesOf(const TPoint& vector);
