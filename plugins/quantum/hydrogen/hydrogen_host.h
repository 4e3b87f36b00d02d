#pragma once

#include "gliv/core/host_window.h"

// The modes of the simulation
inline constexpr TMode modeDrawing = 1; // the cloud develops
inline constexpr TMode modeDone = 2;

// "The hydrogen atom": picture, formulas and the panel of quantum numbers.
class TWaveFuncHostWindow : public THostWindow
{
public:
    TWaveFuncHostWindow();
};
