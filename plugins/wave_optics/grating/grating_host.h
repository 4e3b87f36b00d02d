#pragma once

#include "gliv/core/host_window.h"

// "The diffraction grating": the picture, two bands and the values.
class TGratingHostWindow : public THostWindow
{
public:
    TGratingHostWindow();
};
