#pragma once

#include "gliv/core/host_window.h"

// The modes of the simulation
inline constexpr TMode modeInitial = 1; // the particle waits at the entrance
inline constexpr TMode modeRunning = 2;
inline constexpr TMode modeStopped = 4; // on the way or at its end

// "A charge in an electric field": the capacitor, the graph of the potential, values and controls.
class TChargedriftHost : public THostWindow
{
public:
    TChargedriftHost();

private:
    void AddButtons();
    void RfRun(const TEvInfoBase*);
    void RfStop(const TEvInfoBase*) { SetMode(modeStopped); }
    void RfReset(const TEvInfoBase*);
};
