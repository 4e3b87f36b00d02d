#include "plugins/waves/ripplecord/travelling_wave.h"

#include <cmath>
#include <numbers>

// y = A sin 2πft
double TTravellingWave::Oscillation(double seconds) const
{
    return amplitude * std::sin(2 * std::numbers::pi * frequency * seconds);
}

// A pulse is one period of the sine. So that the source starts and stops without a jerk, its first and last
// quarters are ramps:
//   y = ±A (1 − cos 4πft) / 2
double TTravellingWave::Displacement(double seconds) const
{
    if (shape == harmonic)
        return Oscillation(seconds);
    const double period = 1 / frequency;
    if (seconds > period)
        return 0;
    const double ramp = (Oscillation(2 * seconds - period / 4) + amplitude) / 2;
    if (seconds < period / 4)
        return ramp;
    return seconds <= 3 * period / 4 ? Oscillation(seconds) : -ramp;
}

// v = √(T/μ) on a rope, √(Y/ρ) in a bar, √(B/ρ) in a gas
double WaveSpeed(double elasticity, double density)
{
    return std::sqrt(elasticity / density);
}
