#pragma once

#include "gliv/core/host_window.h"

// The modes of the simulation
inline constexpr TMode modeDrawing = 1;  // the lines grow
inline constexpr TMode modeFinished = 2; // the probe can be dragged

// "The field of a plane capacitor": the picture, the force and the controls.
class TCapacityHostWindow : public THostWindow
{
public:
    TCapacityHostWindow();
};
