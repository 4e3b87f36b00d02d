#pragma once

#include "gliv/core/host_window.h"
#include "plugins/dynamics/lift/cabin_motion.h"

// The modes of the simulation. The cabin obeys the requested one, so buttons act at once.
inline constexpr TMode modeRunning = 2;
inline constexpr TMode modePaused = 4;
inline constexpr TMode modeReady = 8;

// "Weight and weightlessness": view, graph, values and controls.
class TLiftHost : public THostWindow
{
public:
    TLiftHost();

private:
    TCabinMotion motion_;
};
