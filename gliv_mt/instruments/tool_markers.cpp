#include "gliv_mt/instruments/tool_markers.h"

#include "gliv/core/object_window.h"
#include "gliv_mt/figures/figure_drawing.h"
#include "qlmislib/colours.h"

TSnapFrameMarker::TSnapFrameMarker(TGeSketchContext* sketch, const TDAPoint& position, const TRect& rect,
                                   TGeGeomFigureBase* figure)
    : TGeQuickMarker(sketch, position, rect), ownerSketch_(sketch)
{
    SaveFigureItsStyleAndSetNewStyle(figure);
}

void TSnapFrameMarker::UpdatePosition(const TGeSnappedPoint& snapped)
{
    SaveFigureItsStyleAndSetNewStyle(snapped.GetFigure());
    SetPosition(snapped.GetPlanePoint());
}

void TSnapFrameMarker::SaveFigureItsStyleAndSetNewStyle(TGeGeomFigureBase* figure)
{
    if (figure == figure_)
        return;
    if (figure_)
        figure_->SetStyle(savedStyle_);
    figure_ = figure;
    if (!figure_)
        return;
    savedStyle_ = figure_->GetStyle();
    figure_->SetStyle(savedStyle_.Marked());
}

void TGeFirstFootMarker::DrawMarker(TDC& dc) const
{
    constexpr TPoint wedge[] = {{0, 0}, {-3, -10}, {3, -10}};
    const TGeInk ink(dc, TColour::red);
    dc.SelectObject(TBrush(TColour::yellow));
    dc.Polygon(wedge, std::size(wedge));
    GetSketch()->GetObjWindow()->AddUpdatedRect(dc, BoundingBox(wedge));
}
