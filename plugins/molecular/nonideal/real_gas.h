#pragma once

#include "plugins/shared/molecular/substance.h"

// A mole of a van der Waals gas that resembles water; cm³, MPa and kelvins. The equation is taken at 40 K
// less than the temperature, which brings its critical point to that of water. Below that point the isotherms
// are schematic: they are fitted to a drawn boundary of the two-phase region.
class TRealGas : public TSubstance
{
public:
    static constexpr double ownVolume = 30.41; // b

    // Pixels of the graph, from which the pressure is read
    static constexpr double pixelsPerCm3 = 0.6;
    static constexpr double pixelsPerMPa = 4.4;

    explicit TRealGas(double kelvins);
    void SetTemperature(double kelvins) override;
    double PressureAt(double cm3) const override;
    double Pressure() const override;
    double VapourVolume() const override { return vapourVolume_; }

    static double BoundaryAt(double cm3); // of the two-phase region, as it is drawn

private:
    double VanDerWaals(double cm3) const;
    double FindVapourVolume() const;

    double equationTemperature_ = 0;
    double vapourVolume_ = 0;
};
