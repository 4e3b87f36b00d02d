#pragma once

#include "gliv/core/region.h"

// A broad arrow with a "P" in it, pointing down at `tip`; up if the length is negative, nothing if it is 0.
void DrawPressureArrow(TDC& dc, const TPoint& tip, int length);

// That arrow as a region, with its tip at the reference point. The owner sets the length and shows it anew.
class TPressureArrow : public TRgn
{
public:
    TPressureArrow(TObj* parent, int id, const TPoint& tip);
    void Show(TDC& dc) const override;
    bool Contains(const TPoint& p) const override { return GetRoughRect().Contains(p); }
    TRect GetRoughRect() const override; // the middle of the arrow, without the barbs; empty if it points up

    int length = 0;
};
