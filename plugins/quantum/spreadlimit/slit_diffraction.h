#pragma once

#include "plugins/shared/quantum/hit_table.h"

// Particles of one wavelength behind one slit or two. Wavelength and slits are measured in 10⁻¹⁰ m, the way
// to the screen and places on it in centimetres. Angles count as small: sin θ = Y/L.
struct TSlitDiffraction {
    static constexpr double wavelength = 0.4; // λ
    static constexpr double separation = 8;   // d, between the middles of two slits
    static constexpr double distance = 10;    // L
    static constexpr double screenEdge = 4;   // from the middle

    double width = 0; // a, or Δx
    bool hasTwoSlits = false;

    double Intensity(double y) const; // 1 in the middle
    double SpreadSine() const;        // of the direction to the first minimum of one slit
    THitTable Hits(double rowsPerCentimetre) const;
};
