#pragma once

#include "gliv/core/host_window.h"

// "Diffusion of gases": vessels, diagram, time and controls.
class TDiffuseHostWindow : public THostWindow
{
public:
    TDiffuseHostWindow();
};
