#pragma once

#include "plugins/shared/molecular/substance.h"

// A mole of water vapour, an ideal gas until it is saturated; dm³, kPa and kelvins. The volume of the liquid
// is neglected.
class TWaterVapour : public TSubstance
{
public:
    explicit TWaterVapour(double kelvins) : TSubstance(40) { SetTemperature(kelvins); }
    double PressureAt(double dm3) const override;
    double VapourVolume() const override;
    double SaturationPressure() const;
    double Work() const; // joules done by the gas from the full volume on, while none of it condenses
};
