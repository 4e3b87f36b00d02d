#include "plugins/dynamics/reactive/fuel_can.h"

#include "winlib/values/numbers.h"

#include <cmath>

TFuelCan::TFuelCan(TObj* parent, const TRect& rect, double capacity, double level, TColor color)
    : TRectRgn(parent, 0, rect), capacity_(std::abs(capacity)), color_(color)
{
    SetLevel(level);
}

void TFuelCan::SetLevel(double level)
{
    level_ = level >= 0 && level <= capacity_ ? level : 0;
}

void TFuelCan::Show(TDC& dc) const
{
    const int filled = RoundInt(Height() * level_ / capacity_);
    dc.FillRect({0, Height() - filled, Width(), Height()}, TBrush(color_));
}
