#pragma once

#include "gliv/core/host_window.h"

// The modes of the simulation
inline constexpr TMode modeFlying = 1; // all controls are gray
inline constexpr TMode modeAiming = 2; // the throw can be chosen

// "Free fall": the field, its buttons and switches, a panel of bands and one of values.
class TShooting : public THostWindow
{
public:
    TShooting();

private:
    void AddBands();
    void RfRun(const TEvInfoBase*) { SetMode(modeFlying); }
    void RfLanded(const TEvInfoBase*) { SetMode(modeAiming); }
};
