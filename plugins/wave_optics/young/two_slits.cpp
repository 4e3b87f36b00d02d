#include "plugins/wave_optics/young/two_slits.h"

#include <cmath>
#include <numbers>

// α = d/L
double TTwoSlits::Angle() const
{
    return slitDistance / screenDistance;
}

// Δl = λL/d
double TTwoSlits::FringeSpacing() const
{
    return wavelength * 1e-6 * screenDistance / slitDistance;
}

// I = cos²(πy/Δl)
double TTwoSlits::Intensity(double fromMiddle) const
{
    return std::pow(std::cos(std::numbers::pi * fromMiddle / FringeSpacing()), 2);
}
