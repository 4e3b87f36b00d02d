#pragma once

#include "gliv/core/host_window.h"
#include "plugins/molecular/speedspread/maxwell.h"

// The modes of the simulation
inline constexpr TMode modeRun = 1;
inline constexpr TMode modeSetup = 2; // the molecules stand, the temperature is chosen

// "Distribution of molecules by speed". Its own event tells of a new temperature.
class TMX_Host : public THostWindow
{
public:
    TMX_Host();

private:
    void RfSetTemperature(const TEvInfoBase* info);
    void RfSetSpeed(const TEvInfoBase* info) { law_.chosenSpeed = EvValue<double>(info); }

    TMaxwellGas law_;
};
