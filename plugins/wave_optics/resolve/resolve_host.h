#pragma once

#include "gliv/core/host_window.h"

// "The diffraction limit of resolution": the picture, three bands and the focal length.
class TResolveHostWindow : public THostWindow
{
public:
    TResolveHostWindow();
};
