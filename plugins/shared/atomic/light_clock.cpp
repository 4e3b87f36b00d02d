#include "plugins/shared/atomic/light_clock.h"

#include <cmath>

// γ = 1/√(1 − β²)
double BetaOfGamma(double gamma)
{
    return std::sqrt(1 - 1 / (gamma * gamma));
}

void TLightClock::Prepare(double gamma, double stepsPerPeriod)
{
    gamma_ = gamma;
    stepsPerPeriod_ = stepsPerPeriod;
    Rewind();
}

double TLightClock::Beta() const
{
    return BetaOfGamma(gamma_);
}

// Δt = γ·Δt₀
double TLightClock::GroundPeriod() const
{
    return gamma_ * properPeriod_;
}

double TLightClock::Progress() const
{
    constexpr double roundingNoise = 1e-9;
    return steps_ < stepsPerPeriod_ - roundingNoise ? steps_ / stepsPerPeriod_ : 1;
}
