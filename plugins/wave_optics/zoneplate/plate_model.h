#pragma once

#include "plugins/shared/wave_optics/amplitudes.h"

#include <array>

// A plate in a plane wave, 10 m before a screen. Each of its first six Fresnel zones, counted from 0, is open
// or closed, and so is the rest. It is cut anew for every wavelength; the pattern's size follows the
// wavelength in steps of 30 nm.
class TPlateModel
{
public:
    static constexpr int rest = 6; // all zones beyond the others, as one
    static constexpr int samples = 75;
    static constexpr double sampleSpacing = 0.2; // mm

    explicit TPlateModel(int wavelength); // the second and the fifth zone are open

    int Wavelength() const { return wavelength_; } // nm
    void SetWavelength(int wavelength);
    bool IsOpen(int zone) const { return open_[zone]; }
    void SetOpen(int zone, bool open) { open_[zone] = open; }

    // So many samples from the axis, relative to the wave without a plate.
    double Intensity(int sample) const;
    double MaxIntensity() const;

private:
    int wavelength_;
    std::array<bool, rest + 1> open_{false, true, false, false, true, false, false};
    std::array<std::array<TAmplitude, rest + 1>, samples> amplitudes_;
};
