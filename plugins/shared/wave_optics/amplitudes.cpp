#include "plugins/shared/wave_optics/amplitudes.h"

#include <cmath>
#include <numbers>

using std::numbers::pi;

// A = (π/2) exp(iπρ²) ∫ exp(iπu) J₀(2πρ√u) du
// by Simpson's rule in s = √u, in which the Bessel function swings evenly: du = 2s ds.
TAmplitude ZoneAmplitude(double fromZones, double toZones, double offAxis)
{
    constexpr double phasePerStep = 0.4; // rad, at most
    const double from = std::sqrt(fromZones);
    const double to = std::sqrt(toZones);
    const double phase = 2 * pi * (to + offAxis) * (to - from);
    const int steps = 2 * (1 + static_cast<int>(phase / phasePerStep / 2));
    const double step = (to - from) / steps;

    TAmplitude sum;
    for (int i = 0; i <= steps; ++i) {
        const double s = from + i * step;
        const double weight = i == 0 || i == steps ? 1 : i % 2 ? 4 : 2;
        sum += weight * 2 * s * j0(2 * pi * offAxis * s) * std::polar(1.0, pi * s * s);
    }
    return std::polar(pi / 2, pi * offAxis * offAxis) * sum * (step / 3);
}

// I = (sin u / u)²
double SlitIntensity(double phase)
{
    const double amplitude = std::abs(phase) < 1e-5 ? 1 : std::sin(phase) / phase;
    return amplitude * amplitude;
}
