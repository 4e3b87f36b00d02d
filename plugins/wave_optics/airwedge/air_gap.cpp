#include "plugins/wave_optics/airwedge/air_gap.h"

#include <cmath>
#include <numbers>

// r₁ = √(Rλ)
double TAirGap::FirstDarkRing() const
{
    return std::sqrt(lensRadius * wavelength * squareMillimetres);
}

// The gap is h = r²/(2R) thick, and the reflection at the plate adds half a wave:
//   Δ = 2h + λ/2,  I = cos²(πΔ/λ) = sin²(πr²/r₁²)
double TAirGap::Intensity(double distance) const
{
    return std::pow(std::sin(std::numbers::pi * std::pow(distance / FirstDarkRing(), 2)), 2);
}
