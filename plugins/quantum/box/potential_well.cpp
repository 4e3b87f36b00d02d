#include "plugins/quantum/box/potential_well.h"

#include <cmath>
#include <numbers>

using std::numbers::pi;

// E = p² / 2m,   p = π ħ n / L
double TPotentialWell::Level(int n) const
{
    constexpr double hBar = 1.05e-34;        // J·s
    constexpr double protonMass = 1.67e-27;  // kg
    constexpr double electronVolt = 1.6e-19; // J
    constexpr double angstrom = 1e-10;       // m
    const double momentum = pi * hBar * n / (width * angstrom);
    return momentum * momentum / (2 * mass * protonMass) / electronVolt;
}

// ψ = sin(π n x / L)
double TPotentialWell::Psi(int n, double part)
{
    return std::sin(pi * n * part);
}
