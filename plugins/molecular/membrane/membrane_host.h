#pragma once

#include "gliv/core/host_window.h"

// "Semi-permeable membrane": vessel, diagram and controls.
class TMembrWindow : public THostWindow
{
public:
    TMembrWindow();
};
