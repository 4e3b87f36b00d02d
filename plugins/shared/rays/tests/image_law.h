#pragma once

#include "plugins/testing/simulation_desk.h"

#include <cmath>
#include <gtest/gtest.h>

// For tests: holds the value box of a bench against f = dF / (d − F) and Γ = −f/d. The power is a whole
// number of dioptres and the distance one of millimetres, so that the expected side is exact.
inline void ExpectImageLaw(TSimulationDesk& bench, int dioptres, int d)
{
    SCOPED_TRACE(Format("%d dioptres, d = %d mm", dioptres, d));
    const int beyondFocus = dioptres * d - 1000;
    const bool isFar = 1000 * d >= 10000 * std::abs(beyondFocus);
    const std::vector<double> read = bench.Numbers("output");
    ASSERT_EQ(read.size(), (isFar ? 0u : 2u) + (dioptres != 0)) << bench.Reads("output");
    if (!isFar) {
        EXPECT_NEAR(read[0], 1000.0 * d / beyondFocus, 0.5001);
        EXPECT_NEAR(read[1], -1000.0 / beyondFocus, 0.005001);
    }
    if (dioptres != 0) {
        EXPECT_NEAR(read.back(), 1000.0 / dioptres, 0.5001);
    }
}
