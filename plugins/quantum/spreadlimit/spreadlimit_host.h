#pragma once

#include "gliv/core/host_window.h"

// The modes of the simulation
inline constexpr TMode modeOneSlit = 2; // in these two the screen is empty and the slits can be changed
inline constexpr TMode modeTwoSlits = 4;
inline constexpr TMode modeRunning = 8;
inline constexpr TMode modeStopped = 0x10; // the dots stay

// "Wave properties of particles": the experiment, its formulas and controls.
class TSpreadlimitHost : public THostWindow
{
public:
    TSpreadlimitHost();
};
