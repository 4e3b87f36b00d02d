#include "plugins/molecular/boiloff/vapour.h"

#include "plugins/shared/molecular/molecules.h"

#include <cmath>

// Clausius and Clapeyron, from the boiling point T₀ at the normal pressure P₀:
//   Ps = P₀ exp(L/R · (1/T₀ − 1/T))      L: molar heat of vaporization
double TWaterVapour::SaturationPressure() const
{
    constexpr double normalPressure = 101.3;
    constexpr double boilingPoint = 373;
    constexpr double heatByR = 4893; // kelvins
    return normalPressure * std::exp(heatByR * (1 / boilingPoint - 1 / Temperature()));
}

//   P = min(RT / V, Ps)
double TWaterVapour::PressureAt(double dm3) const
{
    return std::min(gasConstant * Temperature() / dm3, SaturationPressure());
}

double TWaterVapour::VapourVolume() const
{
    return gasConstant * Temperature() / SaturationPressure();
}

//   A = RT ln(V / V₀)
double TWaterVapour::Work() const
{
    return gasConstant * Temperature() * std::log(volume / fullVolume);
}
