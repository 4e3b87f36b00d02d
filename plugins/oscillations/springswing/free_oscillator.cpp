#include "plugins/oscillations/springswing/free_oscillator.h"

#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"

#include <cmath>

namespace
{

constexpr double gravity = 9.81;

} // namespace

// E = kx²/2 with the stiffest spring
TFreeOscillator TFreeOscillator::Body()
{
    constexpr double greatestRigidity = 10;
    TFreeOscillator body;
    body.start = 0.2;
    body.fullEnergy_ = greatestRigidity * body.start * body.start / 2;
    return body;
}

// E = mgL(1 − cos φ) with the longest string
TFreeOscillator TFreeOscillator::Pendulum()
{
    constexpr double greatestLength = 1.5;
    TFreeOscillator pendulum;
    pendulum.mass = 1;
    pendulum.Hang(1.3, 20 * degree);
    pendulum.fullEnergy_ = pendulum.mass * gravity * greatestLength * (1 - std::cos(pendulum.StartAngle()));
    return pendulum;
}

int TFreeOscillator::PercentOf(double energy) const
{
    return RoundInt(100 * energy / fullEnergy_);
}

// Gravity pulls back with mg·sin φ ≈ (mg/L)·x, as a spring of k = mg/L would.
void TFreeOscillator::Hang(double length, double startAngle)
{
    length_ = length;
    rigidity = mass * gravity / length;
    start = length * startAngle;
    unitsPerMetre = 1 / (length * degree);
}

// T/mg = cos φ + v²/gL
double TFreeOscillator::TensionInWeights() const
{
    return std::cos(Angle()) + std::pow(State().velocity, 2) / (gravity * length_);
}
