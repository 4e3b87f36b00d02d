#pragma once

#include <algorithm>
#include <cmath>

// An object in front of a thin lens or a spherical mirror. Rays are paraxial, lengths in millimetres. The
// distance of a real image is positive, that of a virtual one negative.
struct TThinImager {
    static constexpr double farLimit = 10000; // what lies farther counts as infinitely far

    double power;    // 1/F, in 1/mm
    double distance; // d, of the object

    //   1/d + 1/f = 1/F
    double ExactImageDistance() const { return 1 / (power - 1 / distance); } // may be infinite
    double ImageDistance() const { return std::clamp(ExactImageDistance(), -farLimit, farLimit); }
    bool IsImageAtInfinity() const { return std::abs(ImageDistance()) == farLimit; }

    //   Γ = −f/d      negative: the image is upside down
    double Magnification() const { return -ExactImageDistance() / distance; }
    double FocalLength() const { return power == 0 ? farLimit : 1 / power; }
};
