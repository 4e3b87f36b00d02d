#pragma once

#include "gliv/core/host_window.h"

// "Brownian motion": gas, microscope, values and buttons. It has no modes and never stops.
class TBrownWindow : public THostWindow
{
public:
    TBrownWindow();
};
