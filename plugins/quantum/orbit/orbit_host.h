#pragma once

#include "gliv/core/host_window.h"

// The modes of the simulation
inline constexpr TMode modeRadius = 8;      // the band sets any radius
inline constexpr TMode modeState = 16;      // the buttons choose a state
inline constexpr TMode modeTransition = 32; // the orbit is on its way there

// "Quantisation of electron orbits": the atom and its controls.
class TOrbitHostWindow : public THostWindow
{
public:
    TOrbitHostWindow();
};
