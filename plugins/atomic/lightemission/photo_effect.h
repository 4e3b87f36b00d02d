#pragma once

#include "gliv/core/host_window.h"

// "Photoelectric effect": the circuit, the graph I(U), values and three bands. It has no modes.
class TPhotoEffect : public THostWindow
{
public:
    TPhotoEffect();
};
