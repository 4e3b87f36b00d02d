#pragma once

#include "plugins/shared/oscillations/oscillation_graph.h"

class TFreeOscillator;

inline constexpr TEvent evEnergy = 0x10;

// Graph and clock of free oscillations. The curves follow a band while it moves; all else waits for its
// release.
class TSpringswingGraph : public TOscillationGraph
{
public:
    TSpringswingGraph(TOscillationHost* host, TFreeOscillator& oscillator, int valueCaptionId);

    void RfSetDisplacement(const TEvInfoBase* info); // at the start, in cm; of the pendulum in degrees
    void RfSetLength(const TEvInfoBase* info);       // cm

private:
    void OnParameter(TEvent event) override;
    void SendState() override;

    TFreeOscillator& oscillator_;
};
