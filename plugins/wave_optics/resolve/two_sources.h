#pragma once

// Two far, equally bright and incoherent point sources, imaged by a lens behind a round aperture. The profile
// of each image is that of a slit, stretched to the first dark ring of the round aperture.
struct TTwoSources {
    static constexpr double focalLength = 20; // cm
    static constexpr double minAperture = 1, maxAperture = 3;
    static constexpr double minAngle = 1e-5, maxAngle = 1e-4;

    int wavelength = 590; // nm
    double aperture = 2;  // its diameter, cm
    double angle = 6e-5;  // between the sources, rad

    // Of one image, so far from its centre, where it is 1.
    double SpotIntensity(double micrometres) const;
};
