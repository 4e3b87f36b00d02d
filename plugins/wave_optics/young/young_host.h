#pragma once

#include "gliv/core/host_window.h"
#include "plugins/wave_optics/young/two_slits.h"

// "Young's experiment": scheme, graph and values, which follow two bands at once.
class TYoungHostWindow : public THostWindow
{
public:
    TYoungHostWindow();

private:
    void RfSetWavelength(const TEvInfoBase* info);   // int
    void RfSetSlitDistance(const TEvInfoBase* info); // double

    TTwoSlits slits_;
};
