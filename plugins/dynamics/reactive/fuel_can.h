#pragma once

#include "gliv/core/region.h"

// A gauge that fills from the bottom; above its level the ground is seen. Its owner redraws.
class TFuelCan : public TRectRgn
{
public:
    TFuelCan(TObj* parent, const TRect& rect, double capacity, double level, TColor color);
    void Show(TDC& dc) const override;
    void SetLevel(double level); // one outside the gauge leaves it empty

private:
    double capacity_;
    double level_ = 0;
    TColor color_;
};
