#pragma once

#include "gliv/core/host_window.h"

// The modes of the simulation
inline constexpr TMode modeRunning = 2;
inline constexpr TMode modeStopped = 4; // the dots stay
inline constexpr TMode modeIdle = 8;    // the screen is empty, period and speed can be changed

// "Diffraction of electrons": the experiment, the wavelength and the controls.
class TElDifrMain : public THostWindow
{
public:
    TElDifrMain();

private:
    void AddBand(int id, int placeId, int formatId, int valueId, double min, double max);
    void RfRun(const TEvInfoBase*) { SetMode(modeRunning); }
};
