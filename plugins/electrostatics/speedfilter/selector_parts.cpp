#include "plugins/electrostatics/speedfilter/selector_parts.h"

#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/speedfilter/resources.h"
#include "qlmislib/colours.h"

TSpeedfilterFluxlines::TSpeedfilterFluxlines(TObj* parent, const TPoint& centre, const TSize& size,
                                             double induction)
    : TFieldRegion(parent, parent->GetId(), centre, size,
                   {induction, FloatOf(CROSS_DENSITY), TextOf(TEXT_B), TColour::yellow}),
      crossHalf_(IntOf(CROSS_HALF_SIZE))
{
}

void TSpeedfilterFluxlines::Show(TDC& dc) const
{
    if (!HasField())
        return;
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(Field().color));
    const std::vector<int> rows = LinesBetween(top, bottom);
    for (const int x : LinesBetween(left, right))
        for (const int y : rows)
            DrawCross(dc, {x, y}, Field().value > 0 ? crossHalf_ : 0);
}

static TRect CollimatorRect(const TSize& size)
{
    return {0, -size.cy / 2, size.cx, size.cy / 2 + 1};
}

TSpeedfilterCollimator::TSpeedfilterCollimator(TObj* parent, int x)
    : TRectRgn(parent, ID_COLLIMATOR, {x, 0}, CollimatorRect(SizeOf(ID_COLLIMATOR))), slit_(IntOf(SLIT))
{
}

void TSpeedfilterCollimator::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColour::frGray));
    dc.SelectObject(TBrush(TColour::bkGray));
    dc.Rectangle(left, top, right, 1 - slit_);
    dc.Rectangle(left, slit_, right, bottom);
}
