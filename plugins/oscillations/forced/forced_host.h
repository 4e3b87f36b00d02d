#pragma once

#include "plugins/shared/oscillations/linear_oscillator.h"
#include "plugins/shared/oscillations/oscillation_host.h"

// "Forced oscillations": picture, controls, the graph and the two panels.
class TForcedOscHostBody : public TOscillationHost
{
public:
    TForcedOscHostBody();

private:
    void AddValues();
    void AddGraph();
    void AddResonance();

    TLinearOscillator oscillator_;
};
