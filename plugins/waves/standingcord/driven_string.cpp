#include "plugins/waves/standingcord/driven_string.h"

#include "winlib/values/angles.h"

#include <algorithm>
#include <cmath>
#include <numbers>

// f₁ = √(T/μ) / 2L
double FundamentalFrequency(double gramsPerMetre, double tension)
{
    return std::sqrt(tension / (0.001 * gramsPerMetre)) / (2 * TDrivenString::length);
}

// At the highest frequency a step is one radian. The phase follows the count of steps, so it falls back when
// the frequency is lowered.
bool TDrivenString::GoTo(int step)
{
    phase_ = step * frequency_ / maxFrequency;
    const bool isCompleted = phase_ - lastCompletion_ > fullTurn;
    if (isCompleted || phase_ < lastCompletion_)
        lastCompletion_ = std::floor(phase_ / fullTurn) * fullTurn;
    return isCompleted;
}

// Two waves that cancel at the reel, where x = L:
//   y = a [sin(ωt + kx) − sin(ωt + 2kL − kx)] = −2a cos(ωt + kL) sin k(L − x),   kL = π f / f₁
// They are the higher the nearer a resonance is:
//   2a = 0.2 / (1 − cos 2kL), at most 1
double TDrivenString::Displacement(double place) const
{
    constexpr double leastDetuning = 0.2;
    const double kL = std::numbers::pi * frequency_ / fundamental_;
    const double height = leastDetuning / std::max(1 - std::cos(2 * kL), leastDetuning);
    return -height * std::cos(phase_ + kL) * std::sin(kL * (1 - place));
}
