#pragma once

#include "gliv/core/host_window.h"
#include "plugins/wave_optics/crosswave/polarised_wave.h"

class TFloatingBand;
class TWavelengthBand;

// "Polarisation of light": two pictures of one wave, which stands still while a band is being moved.
class TCrosswave : public THostWindow
{
public:
    TCrosswave();

private:
    void ReadBands();
    void RfBandMoved(const TEvInfoBase* info);

    TPolarisedWave wave_;
    TWavelengthBand* wavelengthBand_;
    TFloatingBand* ratioBand_;
    TFloatingBand* phaseBand_;
};
