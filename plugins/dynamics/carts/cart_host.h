#pragma once

#include "gliv/core/host_window.h"
#include "plugins/dynamics/carts/cart_pair.h"

class TCart;
class TFloatingBand;

// The modes of the simulation
inline constexpr TMode modeChoosing = 2; // the carts stand at the start
inline constexpr TMode modeRunning = 4;
inline constexpr TMode modePaused = 8;

// "Elastic and inelastic collisions": track, controls, and a panel with values.
class TCartHost : public THostWindow
{
public:
    TCartHost();

private:
    void AddVelocityBand(int id, TCart* cart, double velocity);
    void AddMassBand(int id, TCart* cart, double mass);
    TFloatingBand* AddBand(int id, double value, double min, double max, double step, int pixelsPerStep);

    TCartPair pair_;
};
