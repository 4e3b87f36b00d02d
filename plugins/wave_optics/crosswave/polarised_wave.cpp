#include "plugins/wave_optics/crosswave/polarised_wave.h"

#include "winlib/values/angles.h"

void TPolarisedWave::Step()
{
    constexpr double phasePerStep = 0.05;
    if (!frozen)
        timePhase_ += phasePerStep;
    endedPeriod_ = timePhase_ > fullTurn;
    if (endedPeriod_)
        timePhase_ -= fullTurn;
}

// Ex = (Ex₀/Ey₀) cos(kz + ωt + δ)
// Ey = cos(kz + ωt)
TVector TPolarisedWave::FieldAtFullPhase(double phase) const
{
    return {ratio * std::cos(phase + phaseDifference), std::cos(phase)};
}
