#pragma once

#include "plugins/shared/oscillations/oscillation_graph.h"

inline constexpr TEvent evResonance = 0x100; // the resonance curve is another one now

// Graph and clock of forced oscillations. While a band moves, the curves follow it once in a step.
class TForcedOscGraph : public TOscillationGraph
{
public:
    TForcedOscGraph(TOscillationHost* host, TLinearOscillator& oscillator);
    void DoStep(TDC& dc) override;

    void RfSetFrequency(const TEvInfoBase* info); // of the drive, rad/s

private:
    void OnParameter(TEvent event) override;
    void OnChange(TEvent event);
    void CatchUp();

    TLinearOscillator& oscillator_;
    bool curvesStale_ = false;
    bool resonanceStale_ = false;
};
