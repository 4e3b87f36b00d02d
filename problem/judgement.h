#pragma once

#include <cmath>

// An answer exactly at the tolerance is right: 2.4 and 2.6 for 2.5 ± 0.1, although none of these numbers is
// exact in binary. A tolerance of 0 accepts only the answer itself.
inline bool IsRightAnswer(double value, double answer, double tolerance)
{
    constexpr double roundingErrors = 1e-6; // of the tolerance
    return std::abs(value - answer) <= tolerance * (1 + roundingErrors);
}
