#pragma once

// The air between a lens and the plate that it touches in one point. Light falls in vertically, and the two
// reflected waves are equally strong. Distances from that point are in millimetres.
struct TAirGap {
    static constexpr double squareMillimetres = 1e-5; // in 1 cm · 1 nm

    int wavelength;    // nm
    double lensRadius; // of its curved face, cm

    double FirstDarkRing() const;
    double Intensity(double distance) const; // of the reflected light, 1 in the bright rings
};
