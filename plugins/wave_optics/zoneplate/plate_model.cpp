#include "plugins/wave_optics/zoneplate/plate_model.h"

#include <algorithm>
#include <cmath>

TPlateModel::TPlateModel(int wavelength)
{
    SetWavelength(wavelength);
}

// r₁ = √(λL)
// A(rest) = A(free) − ΣA(zone)
void TPlateModel::SetWavelength(int wavelength)
{
    constexpr double screenDistance = 1e4; // mm
    wavelength_ = wavelength;
    const int stepped = 400 + 30 * std::clamp((wavelength - 400) / 30, 0, 12);
    const double firstZoneRadius = std::sqrt(stepped * 1e-6 * screenDistance);
    for (int sample = 0; sample < samples; ++sample) {
        auto& zones = amplitudes_[sample];
        zones[rest] = freeWave;
        for (int zone = 0; zone < rest; ++zone) {
            zones[zone] = ZoneAmplitude(zone, zone + 1, sample * sampleSpacing / firstZoneRadius);
            zones[rest] -= zones[zone];
        }
    }
}

// I/I₀ = |ΣA(open)|² / |A(free)|²
double TPlateModel::Intensity(int sample) const
{
    TAmplitude sum;
    for (int zone = 0; zone <= rest; ++zone)
        if (open_[zone])
            sum += amplitudes_[sample][zone];
    return std::norm(sum) / std::norm(freeWave);
}

double TPlateModel::MaxIntensity() const
{
    double greatest = 0;
    for (int sample = 0; sample < samples; ++sample)
        greatest = std::max(greatest, Intensity(sample));
    return greatest;
}
