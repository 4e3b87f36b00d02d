#pragma once

#include "gliv/core/region.h"
#include "plugins/quantum/orbit/orbit_wave.h"

class TGraphContextBase;
class TGraphCurve;

// What the physics demon tells.
inline constexpr TEvent evOrbitData = 0x2000; // with a TOrbitData: the orbit to be drawn
inline constexpr TEvent evRadius = 0x4000;    // with a double: the radius of the state

struct TOrbitData {
    TOrbitWave wave;
    bool isCoarse; // the radius is still changing
};

using TTypicalOrbitDemon = TEmptyObj;

// Lays the wave round its orbit: a closed one in green, any other in blue and over several turns. Before it
// redraws the window it raises evSet with an int, the radius of the orbit in pixels.
class TOrbitDemon : public TTypicalOrbitDemon
{
public:
    TOrbitDemon(TGraphContextBase* polarContext, const TOrbitWave& first);
    static double PixelRadius(const TOrbitWave& wave);

    void RfSetOrbit(const TEvInfoBase* info); // TOrbitData

private:
    void Rebuild(const TOrbitData& orbit);

    TGraphCurve* waveCurve_;
    TGraphCurve* closedCurve_;
};

// Keeps the atom's state, leads it to another one step by step, and chooses the modes. The radius of the band
// is only tried out: the state stays.
class TOrbitPhysicsDemon : public TTypicalOrbitDemon
{
public:
    static constexpr int lowestState = 2;

    TOrbitPhysicsDemon(TObj* parent, int n);
    void DoStep(TDC&) override;

    void RfSetMode(const TEvInfoBase* info);   // int: 0 for the band, 1 for the states
    void RfSetRadius(const TEvInfoBase* info); // double
    void RfSetState(const TEvInfoBase* info);  // int: 0 for the lowest state

private:
    bool IsChanging() const { return ticksLeft_ > 0; }
    void Settle();

    TOrbitWave wave_;
    TOrbitWave goal_;
    int ticksLeft_ = 0;
    TMode chosenMode_; // comes back after a transition
};
