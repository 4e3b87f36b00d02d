#pragma once

#include "gliv/core/host_window.h"

// "Diffraction of light": the picture, the choice of the obstacle, its size, the wavelength and the values.
class TDiffrHost : public THostWindow
{
public:
    TDiffrHost();
};
