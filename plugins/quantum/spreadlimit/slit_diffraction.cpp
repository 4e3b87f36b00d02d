#include "plugins/quantum/spreadlimit/slit_diffraction.h"

#include "plugins/shared/wave_optics/amplitudes.h"
#include "winlib/values/numbers.h"

#include <cmath>
#include <numbers>

// I = (sin u / u)²,  u = π a Y / λL;   behind two slits times cos²(π d Y / λL)
double TSlitDiffraction::Intensity(double y) const
{
    const double phasePerLength = std::numbers::pi * y / (wavelength * distance);
    const double interference = hasTwoSlits ? std::cos(separation * phasePerLength) : 1;
    return SlitIntensity(width * phasePerLength) * interference * interference;
}

// a sin θ = λ
double TSlitDiffraction::SpreadSine() const
{
    return wavelength / width;
}

THitTable TSlitDiffraction::Hits(double rowsPerCentimetre) const
{
    constexpr double greatestWeight = 500;
    return {RoundInt(screenEdge * rowsPerCentimetre),
            [&](int row) { return greatestWeight * Intensity(row / rowsPerCentimetre); }};
}
