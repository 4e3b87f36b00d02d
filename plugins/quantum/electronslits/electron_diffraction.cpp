#include "plugins/quantum/electronslits/electron_diffraction.h"

#include "plugins/shared/wave_optics/amplitudes.h"
#include "winlib/values/numbers.h"

#include <cmath>
#include <numbers>

static constexpr double oneSlitIntensity = 0.065; // I₀, in the middle

// λ = h / mv
double TElectronDiffraction::Wavelength() const
{
    constexpr double planckPerMass = 0.7274; // 10⁻³ m²/s
    return planckPerMass / speed;
}

int TElectronDiffraction::SlitCount() const
{
    return TruncInt(beamWidth / period);
}

// Half the phase difference between two points of the grating, for each unit of their distance: π X / λL
double TElectronDiffraction::PhasePerLength(double x) const
{
    return std::numbers::pi * x / (Wavelength() * distance);
}

// I = I₀ (sin u / u)² (sin Nδ / sin δ)²,   u = π a X / λL,  δ = π d X / λL
double TElectronDiffraction::Pattern(double x) const
{
    const double delta = period * PhasePerLength(x);
    const bool isPrincipalMaximum = std::abs(std::sin(delta)) < 1e-9;
    const double sum = isPrincipalMaximum ? SlitCount() : std::sin(SlitCount() * delta) / std::sin(delta);
    return oneSlitIntensity * SlitIntensity(slitWidth * PhasePerLength(x)) * sum * sum;
}

// Makes up for the part of a period that is left over, so that the curves jump less when a slit drops out.
double TElectronDiffraction::Evenness() const
{
    return beamWidth / period / SlitCount();
}

double TElectronDiffraction::Intensity(double x) const
{
    return Pattern(x) * Evenness();
}

double TElectronDiffraction::Envelope(double x) const
{
    return Intensity(0) * SlitIntensity(slitWidth * PhasePerLength(x));
}

// Places that are nearly dark get no hits at all.
THitTable TElectronDiffraction::Hits(double rowsPerCentimetre) const
{
    constexpr double dark = 0.05;
    const auto weight = [&](int row) {
        const double intensity = Pattern(row / rowsPerCentimetre);
        return intensity > dark ? 100 * intensity : 0;
    };
    return {RoundInt(screenEdge * rowsPerCentimetre), weight};
}
