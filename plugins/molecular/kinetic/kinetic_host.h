#pragma once

#include "gliv/core/host_window.h"

// "Kinetic model of an ideal gas": gas, path of one molecule, values and controls. It has no modes.
class TKineticHost : public THostWindow
{
public:
    TKineticHost();
};
