#pragma once

// Two narrow slits, lit coherently, and a far screen. Lengths are in millimetres; angles are small, and all
// fringes equally bright.
struct TTwoSlits {
    static constexpr double screenDistance = 4000;
    static constexpr double minSlitDistance = 1, maxSlitDistance = 3;

    int wavelength = 450; // nm
    double slitDistance = 2;

    double Angle() const; // under which the screen sees the slits, rad
    double FringeSpacing() const;
    double Intensity(double fromMiddle) const; // 1 in the maxima
};
