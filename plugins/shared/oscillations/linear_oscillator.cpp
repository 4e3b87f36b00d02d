#include "plugins/shared/oscillations/linear_oscillator.h"

#include <cmath>
#include <complex>
#include <limits>
#include <numbers>

namespace
{

// β = b/2m, in 1/s
double DecayRate(const TLinearOscillator& o)
{
    return o.friction / (2 * o.mass);
}

// The steady oscillation is x = Im(X·e^(iωt)) with
//   X = ka / (k − mω² + ibω)
std::complex<double> Response(const TLinearOscillator& o, double frequency)
{
    return o.rigidity * o.driveAmplitude /
           std::complex(o.rigidity - o.mass * frequency * frequency, o.friction * frequency);
}

} // namespace

// m·x″ = −k(x − a·sin ωt) − b·x′,   x(0) = start,   x′(0) = 0
//
// is solved by the steady oscillation plus a free one, whose C makes up the start:
//   x = Im(X·e^(iωt)) + Re(C·e^(λt)),   λ = −β + iω_d
TLinearOscillator::TState TLinearOscillator::StateAt(double seconds) const
{
    const std::complex<double> response = Response(*this, driveFrequency);
    const std::complex<double> lambda(-DecayRate(*this), DampedFrequency());
    const double freeStart = start - response.imag();
    const double freeStartVelocity = -driveFrequency * response.real();
    const std::complex<double> c(freeStart, (lambda.real() * freeStart - freeStartVelocity) / lambda.imag());

    const std::complex<double> steady = response * std::polar(1.0, driveFrequency * seconds);
    const std::complex<double> free = c * std::exp(lambda * seconds);
    return {steady.imag() + free.real(), driveFrequency * steady.real() + (lambda * free).real()};
}

// ω_d = √(k/m − β²)
double TLinearOscillator::DampedFrequency() const
{
    return std::sqrt(rigidity / mass - std::pow(DecayRate(*this), 2));
}

double TLinearOscillator::Period() const
{
    return 2 * std::numbers::pi / DampedFrequency();
}

// τ = 1/β
double TLinearOscillator::DecayTime() const
{
    constexpr double leastRate = 0.000005;
    const double rate = DecayRate(*this);
    return rate >= leastRate ? 1 / rate : std::numeric_limits<double>::infinity();
}

double TLinearOscillator::SteadyAmplitude(double frequency) const
{
    return std::abs(Response(*this, frequency));
}

double TLinearOscillator::DriveOffset() const
{
    return driveAmplitude * std::sin(driveFrequency * time);
}

// F = −k(x − a·sin ωt)
double TLinearOscillator::SpringForce() const
{
    return -rigidity * (State().displacement - DriveOffset());
}

// E_p = F²/2k
double TLinearOscillator::PotentialEnergy() const
{
    return std::pow(SpringForce(), 2) / (2 * rigidity);
}

// E_k = mv²/2
double TLinearOscillator::KineticEnergy() const
{
    return mass * std::pow(State().velocity, 2) / 2;
}
