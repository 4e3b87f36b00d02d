#pragma once

#include "gliv/controls/floating_object.h"

class TFreeOscillator;

// Potential and kinetic energy as two bars. A pixel is a percent.
class TOscBarChartGraph : public TBufWindow
{
public:
    TOscBarChartGraph(TObjWindow* panel, const TFreeOscillator& oscillator);
    void Show(TDC& dc) const override;

private:
    void DrawBar(TDC& dc, int top, double energy, TColor color, int labelId) const;

    const TFreeOscillator& oscillator_;
};

// Their panel
class TOscBarChart : public TFloatingObj
{
public:
    TOscBarChart(THostWindow* host, const TFreeOscillator& oscillator);
    void RfUpdate(const TEvInfoBase*) { bars_->ShowAll(); }

private:
    TOscBarChartGraph* bars_;
};
