#include "plugins/wave_optics/crosswave/polarised_wave.h"

#include <numbers>

void TPolarisedWave::Step()
{
    constexpr double phasePerStep = 0.05;
    constexpr double period = 2 * std::numbers::pi;
    if (!frozen)
        timePhase_ += phasePerStep;
    endedPeriod_ = timePhase_ > period;
    if (endedPeriod_)
        timePhase_ -= period;
}

// Ex = (Ex₀/Ey₀) cos(kz + ωt + δ)
// Ey = cos(kz + ωt)
TVector TPolarisedWave::FieldAtFullPhase(double phase) const
{
    return {ratio * std::cos(phase + phaseDifference), std::cos(phase)};
}
