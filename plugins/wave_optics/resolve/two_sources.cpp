#include "plugins/wave_optics/resolve/two_sources.h"

#include "plugins/shared/wave_optics/amplitudes.h"

#include <numbers>

// The first dark ring:  r₁ = 1.22 λF/D
double TTwoSources::SpotIntensity(double micrometres) const
{
    const double darkRing = 1.22 * wavelength * 1e-3 * focalLength / aperture; // µm
    return SlitIntensity(std::numbers::pi * micrometres / darkRing);
}
