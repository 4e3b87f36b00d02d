#pragma once

#include "gliv/core/host_window.h"

// The modes of the simulation
inline constexpr TMode modeRunning = 1;
inline constexpr TMode modeStopped = 2;  // by the user; the picture stays
inline constexpr TMode modeFinished = 4; // by itself; the picture stays
inline constexpr TMode modeChoosing = 8; // the photon waits at the left

// "Scattering of a photon by an electron": the picture, the momenta, the spectrum, values and controls.
class TPhotonkickWindow : public THostWindow
{
public:
    TPhotonkickWindow();

private:
    void AddBands();
    void RfRun(const TEvInfoBase*) { SetMode(modeRunning); }
    void RfStop(const TEvInfoBase*) { SetMode(modeStopped); }
    void RfChoose(const TEvInfoBase*) { SetMode(modeChoosing); }
};
