#include "plugins/electrostatics/charges/three_charges.h"

#include "plugins/shared/electrostatics/coulomb.h"

double TThreeCharges::Distance(int i, int j) const
{
    return (places[i] - places[j]).Length() * metresPerStep;
}

// F = q₁ q₂ / 4πε₀r²
double TThreeCharges::Force(int i, int j) const
{
    const double r = Distance(i, j);
    return coulombConstant * charges[i] * charges[j] / (r * r);
}
