#pragma once

#include "gliv/core/host_window.h"

class TSpeedfilterArea;

// The modes of the simulation
inline constexpr TMode modeInitial = 1; // the particle waits at its start
inline constexpr TMode modeRunning = 2;

// "Velocity selector": the picture, the choice of particles, values and controls.
class TSpeedfilterHost : public THostWindow
{
public:
    TSpeedfilterHost();

private:
    void RfRun(const TEvInfoBase*);
    void RfParameters(const TEvInfoBase*);

    TSpeedfilterArea* area_;
};
