#pragma once

#include "gliv/core/host_window.h"
#include "plugins/dynamics/impactlab/ball_collision.h"

class TFloatingBand;

// The modes of the simulation
inline constexpr TMode modeRunning = 1;
inline constexpr TMode modeChoosing = 2; // the balls stand at the start
inline constexpr TMode modePaused = 4;
inline constexpr TMode modeFinished = 8; // a ball has left the observed region

// "Collisions of elastic balls": field, controls, and panels with values and momenta.
class TImpactlab : public THostWindow
{
public:
    TImpactlab();

private:
    TFloatingBand* AddBand(int id, int formatId, int boxWidth, double value, double min, double max,
                           double step);

    TBallCollision collision_;
};
