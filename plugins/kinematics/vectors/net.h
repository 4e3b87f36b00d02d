#pragma once

#include "gliv/core/region.h"

// Squared paper: lines at all multiples of the step.
class TNet : public TRectRgn
{
public:
    TNet(TObj* parent, const TPoint& refPoint, const TRect& rect, const TSize& step);
    void Show(TDC& dc) const override;

private:
    TSize step_;
};
