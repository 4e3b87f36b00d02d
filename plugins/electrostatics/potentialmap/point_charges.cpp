#include "plugins/electrostatics/potentialmap/point_charges.h"

#include "plugins/shared/electrostatics/coulomb.h"

namespace
{

constexpr double microcoulomb = 1e-6;

// q r / r³
TVector FieldOf(const TAxisCharge& charge, const TVector& p)
{
    const TVector r = p - charge.Place();
    const double square = Dot(r, r);
    return r * (charge.value / (square * std::sqrt(square)));
}

// q / r
double PotentialOf(const TAxisCharge& charge, const TVector& p)
{
    const TVector r = p - charge.Place();
    return charge.value / std::sqrt(Dot(r, r));
}

} // namespace

TVector TPointCharges::FieldSum(const TVector& p) const
{
    return FieldOf(first, p) + (single ? TVector() : FieldOf(second, p));
}

double TPointCharges::PotentialSum(const TVector& p) const
{
    return PotentialOf(first, p) + (single ? 0 : PotentialOf(second, p));
}

// E = k |Σ q r / r³|
double TPointCharges::FieldStrength(const TVector& p) const
{
    return coulombConstant * microcoulomb * FieldSum(p).Length() * pixelsPerMetre * pixelsPerMetre;
}

// φ = k Σ q / r
double TPointCharges::Potential(const TVector& p) const
{
    return coulombConstant * microcoulomb * PotentialSum(p) * pixelsPerMetre;
}
