#include "plugins/wave_optics/diffract/diffraction.h"

#include "plugins/shared/wave_optics/amplitudes.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace
{

using std::numbers::pi;

constexpr double screenDistance = 1e4;

constexpr int ringsPerZone = 5;
constexpr int maxRings = 24; // the greatest radius in violet light
constexpr int roundSamples = 75;
constexpr double roundSpacing = 0.1; // in radii of the first zone

// What holes of 0, 1, 2 … rings send to the screen.
using THoleTable = std::array<std::array<TAmplitude, roundSamples>, maxRings + 1>;

THoleTable ComputeHoles()
{
    THoleTable holes;
    for (int ring = 0; ring < maxRings; ++ring)
        for (int i = 0; i < roundSamples; ++i)
            holes[ring + 1][i] =
                holes[ring][i] +
                ZoneAmplitude(double(ring) / ringsPerZone, (ring + 1.0) / ringsPerZone, i * roundSpacing);
    return holes;
}

// √(2/π) ∫ exp(it²) dt from 0 to u, by the midpoint rule
TAmplitude FresnelIntegral(double u)
{
    constexpr double longestStep = 0.05;
    const int steps = 1 + static_cast<int>(std::abs(u) / longestStep);
    const double step = u / steps;
    TAmplitude sum;
    for (int i = 0; i < steps; ++i) {
        const double t = (i + 0.5) * step;
        sum += std::polar(1.0, t * t);
    }
    return std::sqrt(2 / pi) * step * sum;
}

} // namespace

// r₁ = √(λL)
double TDiffraction::FirstZoneRadius() const
{
    return std::sqrt(wavelength * 1e-6 * screenDistance);
}

// m = R²/(λL)
double TDiffraction::ZoneCount() const
{
    return std::pow(HalfSize() / FirstZoneRadius(), 2);
}

TDiffractionProfile::TDiffractionProfile(const TDiffraction& experiment)
{
    if (experiment.IsRound())
        ComputeRound(experiment);
    else
        ComputeStraight(experiment);
    const double greatest = std::ranges::max(samples_);
    for (double& sample : samples_)
        sample /= greatest;
}

// Babinet's principle:  A(ball) = A(free) − A(hole)
void TDiffractionProfile::ComputeRound(const TDiffraction& experiment)
{
    static const THoleTable holes = ComputeHoles();
    const int rings = std::clamp<int>(std::lround(ringsPerZone * experiment.ZoneCount()), 1, maxRings);
    spacing_ = roundSpacing * experiment.FirstZoneRadius();
    for (const TAmplitude& hole : holes[rings])
        samples_.push_back(std::norm(experiment.obstacle == TDiffraction::hole ? hole : freeWave - hole));
}

// A(slit) = Φ((d/2 − x) √(π/λL)) + Φ((d/2 + x) √(π/λL))      Φ is Fresnel's integral
// A(needle) = (1 + i) − A(slit)
void TDiffractionProfile::ComputeStraight(const TDiffraction& experiment)
{
    constexpr int count = 60;
    spacing_ = 10.0 / count;
    const double scale = std::sqrt(pi) / experiment.FirstZoneRadius();
    const double edge = experiment.HalfSize();
    for (int i = 0; i < count; ++i) {
        const double x = i * spacing_;
        const TAmplitude slit = FresnelIntegral((edge - x) * scale) + FresnelIntegral((edge + x) * scale);
        samples_.push_back(
            std::norm(experiment.obstacle == TDiffraction::slit ? slit : TAmplitude(1, 1) - slit));
    }
}

double TDiffractionProfile::Intensity(double fromMiddle) const
{
    const double place = std::min(fromMiddle / spacing_, samples_.size() - 1.0);
    const size_t before = std::min(static_cast<size_t>(place), samples_.size() - 2);
    return std::lerp(samples_[before], samples_[before + 1], place - before);
}
