#include "plugins/quantum/orbit/orbit_wave.h"

#include <cmath>
#include <numbers>

using std::numbers::pi;

// r = n² r₁
TOrbitWave TOrbitWave::OfState(int n)
{
    return {static_cast<double>(n * n)};
}

// mv²/r = ke²/r²,  λ = h/mv,  so that λ = 2π √(r r₁)
double TOrbitWave::Wavelength() const
{
    return 2 * pi * std::sqrt(radius);
}

double TOrbitWave::Swing(double angle) const
{
    return std::sin(2 * pi * angle * radius / Wavelength());
}

// 2πr = nλ
bool TOrbitWave::IsClosed() const
{
    constexpr double tolerance = 0.2 - 1e-6; // a radius that is 0.2 off is out, however it was rounded
    const double n = std::round(2 * pi * radius / Wavelength());
    return std::abs(radius - n * n) < tolerance;
}
