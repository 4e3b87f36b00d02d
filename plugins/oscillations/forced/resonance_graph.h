#pragma once

#include "gliv/core/object_window.h"
#include "gliv/functions/function.h"

class TCurveMarker;
class TGraphCurve;
struct TLinearOscillator;

// The resonance curve, with a marker at the drive's frequency. The window is itself the function it plots.
class TFloatGraph : public TBufWindow, public TFuncBase<double, double>
{
public:
    TFloatGraph(TObjWindow* panel, const TLinearOscillator& oscillator);
    double operator()(double frequency) const override; // the steady amplitude in cm

    void RfRender(const TEvInfoBase*);
    void RfFrequency(const TEvInfoBase*);

private:
    const TLinearOscillator& oscillator_;
    TGraphCurve* curve_;
    TCurveMarker* marker_;
};
