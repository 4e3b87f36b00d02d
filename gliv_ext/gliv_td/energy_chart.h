#pragma once

#include "gliv/controls/floating_object.h"

class TQUABarChartGraph;

// A panel of 250 × 86 pixels that shows the first law of thermodynamics as three bars. Its setting is called
// "energy_chart" unless the resources name it.
class TQUABarChart : public TFloatingObj
{
public:
    struct TState { // in pixels; bars end at ±100
        int Q = 0;  // heat given to the gas
        int U = 0;  // change of its internal energy
        int A = 0;  // work done by it
    };

    TQUABarChart(THostWindow* host, int id, const TPoint& pos);
    void ChangeState() override;
    void RfChangeState(const TEvInfoBase* info); // a TState

private:
    TQUABarChartGraph* graph_;
};

// What the panel shows. Its origin is the top of the axis.
class TQUABarChartGraph : public TBufWindow
{
public:
    TQUABarChartGraph(TQUABarChart* chart, int id, const TRect& rect);
    void ChangeAppearance() override {}
    void Show(TDC& dc) const override;
    void DrawChart(TDC& dc) const; // grid and bars alone

    TQUABarChart::TState state;

private:
    const TQUABarChart* chart_;
};
