#include "plugins/shared/electrostatics/charge_disc.h"

#include "gliv/core/arrows.h"
#include "qlmislib/colours.h"

void DrawChargeDisc(TDC& dc, double charge, TColor neutral)
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColour::frg));
    dc.SelectObject(TBrush(charge > 0 ? TColor::LtRed : charge < 0 ? TColor::LtBlue : neutral));
    dc.Ellipse(chargeDisc);
}

TThickArrow* AddForceArrow(TObj* parent)
{
    return new TThickArrow(parent, {}, {}, TColor::LtMagenta, TColor::LtMagenta, 3, 2, 60);
}
