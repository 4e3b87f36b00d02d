#pragma once

#include "gliv/core/host_window.h"

class TFloatingBand;

// The modes of the simulation
inline constexpr TMode modeRun = 2;    // the man runs
inline constexpr TMode modeChoice = 4; // he stands at the origin, and v₀ and a can be chosen
inline constexpr TMode modeStop = 8;   // stopped on the way

// "Motion with constant acceleration": picture, graphs, values and controls.
class TUniformmotionHostWindow : public THostWindow
{
public:
    TUniformmotionHostWindow();

private:
    TFloatingBand* AddBand(int id, int formatId, double value, double max);
};
