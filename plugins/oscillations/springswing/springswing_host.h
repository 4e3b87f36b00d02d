#pragma once

#include "plugins/oscillations/springswing/free_oscillator.h"
#include "plugins/shared/oscillations/oscillation_host.h"

class TSpringswingGraph;

// What both simulations of free oscillations have: the panels, the graph and its velocity curve.
class TSpringswingHost : public TOscillationHost
{
protected:
    TSpringswingHost(int id, TMode view, const TFreeOscillator& oscillator);

    const TFreeOscillator& Oscillator() const { return oscillator_; }
    TSpringswingGraph* AddGraph(int valueCaptionId, int frictionId, int startId, int curveSwitchId);

private:
    void AddValues(int displacementFormatId);

    TFreeOscillator oscillator_;
};

class TSpringswingHostPend : public TSpringswingHost
{
public:
    TSpringswingHostPend();
};

class TSpringswingHostBody : public TSpringswingHost
{
public:
    TSpringswingHostBody();
};
