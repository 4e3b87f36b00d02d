#pragma once

#include "gliv/core/host_window.h"

// "The zone plate": three views, the wavelength, the values and the panel of zones.
class TZoneplate : public THostWindow
{
public:
    TZoneplate();
};
