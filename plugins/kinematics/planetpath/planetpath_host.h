#pragma once

#include "gliv/core/host_window.h"

// The modes of the simulation: each law stopped at the start, and running
inline constexpr TMode modeLaw1Stop = 1; // the ellipse
inline constexpr TMode modeLaw1Run = 2;
inline constexpr TMode modeLaw2Stop = 4; // the swept sectors
inline constexpr TMode modeLaw2Run = 8;
inline constexpr TMode modeLaw3Stop = 0x10; // two satellites
inline constexpr TMode modeLaw3Run = 0x20;
inline constexpr TMode stoppedModes = modeLaw1Stop | modeLaw2Stop | modeLaw3Stop;
inline constexpr TMode runningModes = modeLaw1Run | modeLaw2Run | modeLaw3Run;

// "The laws of planetary motion": the field, its buttons, and a panel for each satellite.
class TPlanetpathHost : public THostWindow
{
public:
    TPlanetpathHost();
};
