#pragma once

#include "gliv/core/host_window.h"
#include "plugins/wave_optics/airwedge/air_gap.h"

// "Newton's rings": scheme and values follow two bands at once, the rings when a band is released.
class TNRingsWindow : public THostWindow
{
public:
    TNRingsWindow();

private:
    void RfSetWavelength(const TEvInfoBase* info); // int
    void RfSetRadius(const TEvInfoBase* info);     // double

    TAirGap gap_;
};
