#pragma once

#include <algorithm>

// One mole under a piston, kept at one temperature. Volume and pressure have the units of the derived class.
class TSubstance
{
public:
    explicit TSubstance(double largest) : fullVolume(largest), volume(largest) {}
    virtual ~TSubstance() = default;

    virtual void SetTemperature(double kelvins) { temperature_ = kelvins; }
    double Temperature() const { return temperature_; }

    virtual double PressureAt(double anyVolume) const = 0; // the isotherm
    virtual double Pressure() const { return PressureAt(volume); }
    virtual double VapourVolume() const = 0; // where condensation begins; 0: nowhere
    // What the saturated vapour has lost.
    double CondensedVolume() const { return std::max(0.0, VapourVolume() - volume); }

    const double fullVolume;
    double volume;

private:
    double temperature_ = 0;
};
