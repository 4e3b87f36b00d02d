#pragma once

#include "gliv/core/region.h"

class TObjWindowBase;

// Counts the steps in which it is visible.
class TStepCounter : public TEmptyObj
{
public:
    explicit TStepCounter(TObj* parent);
    void DoStep(TDC& dc) override;
    int count = 0;
};

// Counts the clock ticks in which it is visible.
class TTimeCounter : public TStepCounter
{
public:
    using TStepCounter::TStepCounter;
    void DoStep(TDC& dc) override;
};

// Stands for a child window among the regions of its parent window, whose hint walk reaches it there.
class TWindowShadowRgn : public TRgn
{
public:
    explicit TWindowShadowRgn(TObjWindowBase* window);
    void Show(TDC&) const override {}
    void SetupObj() override;
    bool Contains(const TPoint& p) const override;
    TRect GetRoughRect() const override;

protected:
    TObjWindowBase* shadowed_;

private:
    TRect shadowedRect_; // in client coordinates of the parent window; empty until set-up
};

class TFilledWindowShadow : public TWindowShadowRgn
{
public:
    TFilledWindowShadow(TObjWindowBase* window, TColor color);
    void Show(TDC& dc) const override;

private:
    TColor shadowColor_;
};

// Answers the hint walk for a control.
class THintRgn : public TWindowShadowRgn
{
public:
    using TWindowShadowRgn::TWindowShadowRgn;
    bool Contains(const TPoint& p) const override;
    void Help(const TPoint& p) const override;
};
