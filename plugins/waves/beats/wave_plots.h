#pragma once

#include "gliv/core/axes.h"
#include "gliv/core/object_window.h"
#include "plugins/waves/beats/two_tones.h"

TColor WaveColor(int wave);

// A window with two bare axes, which cross at the middle of its left side.
class TDualAxes : public TBufWindow
{
public:
    void Show(TDC& dc) const override;
    void SetAxesColor(TColor color);

protected:
    // The vertical axis moves to the right to make room for its caption.
    TDualAxes(TObjWindow* parent, int id, const string& horizontalCaption = "",
              const string& verticalCaption = "");

private:
    TRuler* axes_[2];
};

// Both waves. It is the simulation's clock.
class TWaveView : public TDualAxes
{
public:
    TWaveView(TObjWindow* parent, TSimData& model);
    void DoStep(TDC& dc) override;

private:
    TSimData& model_;
};

// Their sum, which scripts can hide.
class TBeatsView : public TDualAxes
{
public:
    TBeatsView(TObjWindow* parent, const TSimData& model);
    void DoStep(TDC& dc) override { ShowAll(dc); }
};
