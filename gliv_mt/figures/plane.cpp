#include "gliv_mt/figures/plane.h"

#include "gliv/core/arrows.h"
#include "gliv/core/object_window.h"
#include "gliv_mt/figures/figure_drawing.h"
#include "qlmislib/colours.h"

TGePlane::TGePlane(TObj* parent, const TPoint& refPoint, double scale, const TDAPoint& zeroPoint)
    : TRectGraphContext(parent, refPoint, std::abs(scale), -std::abs(scale), zeroPoint.x, zeroPoint.y),
      windowCenter_(GetRectCenter(GetWindowRect())),
      thickArrow_(new TThickArrow(this, {}, {10, 0}, TColour::frg, TColour::frg, 3, 2, 60))
{
    thickArrow_->EnableWork(false);
}

TRect TGePlane::GetWindowRect() const
{
    return {-GetAbsRefPoint(), GetObjWindow()->Size()};
}

void TGePlane::NoteDrawn(TDC& dc, const TRect& rect) const
{
    GetObjWindow()->AddUpdatedRect(dc, rect & GetWindowRect());
}
