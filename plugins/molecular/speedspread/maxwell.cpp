#include "plugins/molecular/speedspread/maxwell.h"

#include "plugins/shared/molecular/molecules.h"

#include <cmath>
#include <numbers>

static constexpr double molarMass = 0.004; // M, kg/mol

//   v = √(3RT / M)
double TMaxwellGas::RmsSpeed() const
{
    return 78.95 * std::sqrt(temperature);
}

//   v = √(2RT / M)
double TMaxwellGas::ProbableSpeed() const
{
    return 64.46 * std::sqrt(temperature);
}

//   f(v) = 4π (M / 2πRT)^(3/2) v² exp(−Mv² / 2RT)
double TMaxwellGas::Density(double speed) const
{
    using std::numbers::pi;
    const double k = molarMass / (2 * gasConstant * temperature);
    return 4 * pi * std::pow(k / pi, 1.5) * speed * speed * std::exp(-k * speed * speed);
}

//   ΔN = N f(v) Δv
int TMaxwellGas::ExpectedCount() const
{
    return static_cast<int>(std::ceil(moleculeCount * Density(chosenSpeed) * intervalWidth));
}
