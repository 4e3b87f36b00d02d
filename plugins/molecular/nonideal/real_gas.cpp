#include "plugins/molecular/nonideal/real_gas.h"

#include "plugins/shared/molecular/molecules.h"

#include <cmath>

namespace
{

constexpr double a = 515'400; // MPa·cm⁶
constexpr double b = TRealGas::ownVolume;

constexpr double criticalTemperature = 8 * a / (27 * gasConstant * b); // 604.3
constexpr double criticalVolume = 3 * b;
constexpr double criticalPressure = a / (27 * b * b);

// Temperatures of the equation
constexpr double belowThermometer = 40;
constexpr double drawnAsCritical = 610; // the thermometer's step above the critical point
constexpr double nearlyCritical = 600;  // and the one below it

// The top of the two-phase region is the critical point, and it ends at b and at 5b:
//   D(V) = Pc (1 − (V − Vc)² / 4b²)
double Parabola(double volume)
{
    const double fromTop = (volume - criticalVolume) / (2 * b);
    return criticalPressure * (1 - fromTop * fromTop);
}

} // namespace

TRealGas::TRealGas(double kelvins) : TSubstance(200)
{
    TRealGas::SetTemperature(kelvins);
}

void TRealGas::SetTemperature(double kelvins)
{
    TSubstance::SetTemperature(kelvins);
    equationTemperature_ = kelvins - belowThermometer;
    if (equationTemperature_ == drawnAsCritical)
        equationTemperature_ = criticalTemperature;
    vapourVolume_ = equationTemperature_ < criticalTemperature ? FindVapourVolume() : 0;
}

//   P = RT / (V − b) − a / V²
double TRealGas::VanDerWaals(double cm3) const
{
    return gasConstant * equationTemperature_ / (cm3 - b) - a / (cm3 * cm3);
}

// Where the equation's curve leaves the two-phase region on the side of the vapour; by bisection.
double TRealGas::FindVapourVolume() const
{
    double inside = criticalVolume;
    double outside = fullVolume;
    while (outside - inside > 0.01) {
        const double middle = (inside + outside) / 2;
        (VanDerWaals(middle) <= Parabola(middle) ? inside : outside) = middle;
    }
    return (inside + outside) / 2;
}

// The liquid follows the equation, lifted to meet the plateau. The vapour leaves the plateau along
//   P (V − b) = const
// but stays outside the two-phase region.
double TRealGas::PressureAt(double cm3) const
{
    if (vapourVolume_ == 0)
        return VanDerWaals(cm3);
    const double saturated = Parabola(vapourVolume_);
    const double liquidVolume = 2 * criticalVolume - vapourVolume_;
    if (cm3 < liquidVolume)
        return VanDerWaals(cm3) - VanDerWaals(liquidVolume) + saturated;
    if (cm3 < vapourVolume_)
        return saturated;
    const double vapour = std::max(saturated * (vapourVolume_ - b) / (cm3 - b), Parabola(cm3));
    return equationTemperature_ == nearlyCritical ? (vapour + VanDerWaals(cm3)) / 2 : vapour;
}

// That of the graph's nearest point, in whole pixels.
double TRealGas::Pressure() const
{
    const double plotted = b + std::round((volume - b) * pixelsPerCm3) / pixelsPerCm3;
    return std::trunc(PressureAt(plotted) * pixelsPerMPa) / pixelsPerMPa;
}

// The parabola, with a tail that keeps it above 0.
double TRealGas::BoundaryAt(double cm3)
{
    constexpr double tailStart = 140;
    constexpr double tailDecay = 0.04492; // per cm³
    return cm3 < tailStart ? Parabola(cm3) : Parabola(tailStart) * std::exp(-tailDecay * (cm3 - tailStart));
}
