#pragma once

#include "gliv/core/host_window.h"

class TFloatingBand;

inline constexpr TEvent evFrequency = 32; // of the host: the vibrator has a new one, a double in hertz

// "Normal modes of a string": scene, graph and bands.
class TNormStrModes : public THostWindow
{
public:
    TNormStrModes();

private:
    TFloatingBand* AddBand(int id, int formatId, double value, double min, double max, double step);
    void RfFrequencyBand(const TEvInfoBase* info);
    void RfFrequencyDrag(const TEvInfoBase* info);
};
