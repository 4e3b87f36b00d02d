#pragma once

#include "gliv/core/host_window.h"
#include "plugins/dynamics/reactive/rocket_flight.h"

// The modes of the simulation. The rocket obeys the requested one, so buttons act at once.
inline constexpr TMode modeBurning = 2;
inline constexpr TMode modeCoasting = 8; // the fuel is spent
inline constexpr TMode modeChoosing = 16;

// "Jet propulsion": field, graph, values and controls.
class TReactiveHost : public THostWindow
{
public:
    TReactiveHost();

private:
    TRocketFlight flight_;
};
