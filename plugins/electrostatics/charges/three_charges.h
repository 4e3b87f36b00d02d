#pragma once

#include "winlib/values/vector.h"

#include <array>

// Three point charges held still in a vacuum. Their places count in steps of a net, `metresPerStep` apart;
// all else is in SI units.
struct TThreeCharges {
    static constexpr int count = 3;
    static constexpr int Next(int i) { return (i + 1) % count; }

    std::array<double, count> charges{5e-8, 2e-8, -3e-8};
    std::array<TVector, count> places{{{20, 45}, {30, 75}, {170, 95}}}; // no two the same
    double metresPerStep = 0.01;

    double Distance(int i, int j) const;
    double Force(int i, int j) const; // positive when they repel each other
};
