#include "gliv_mt/sketch/markers.h"

#include "gliv/core/object_window.h"
#include "gliv/core/save_restore.h"
#include "gliv_mt/sketch/sketch_context.h"

#include <utility>

TGeMarker::TGeMarker(TGeSketchContext* sketch, const TDAPoint& position) : position_(position)
{
    if (sketch)
        sketch->AddMarker(this);
}

void TGeMarker::Leave()
{
    if (sketch_)
        sketch_->RemoveMarker(this);
}

void TGeMarker::SetPosition(const TDAPoint& position)
{
    if (Coincide(position, position_))
        return;
    OnGoingAway();
    position_ = position;
    OnComingIn();
}

void TGeMarker::Show(TDC& dc) const
{
    BeginShow();
    const TRefPointSaver saver(dc);
    dc.SetViewportOrg(sketch_->GetAbsRefPoint() + sketch_->GetPoint(position_));
    DrawMarker(dc);
}

void TGeMarker::OnComingIn()
{
    if (sketch_)
        sketch_->RequestRedraw();
}

void TGeMarker::OnGoingAway()
{
    TGeMarker::OnComingIn();
}

// It joins the sketch only now that it answers as a quick one.
TGeQuickMarker::TGeQuickMarker(TGeSketchContext* sketch, const TDAPoint& position, const TRect& rect)
    : TGeMarker(nullptr, position), rect_(rect)
{
    if (sketch)
        sketch->AddMarker(this);
}

TRect TGeQuickMarker::GetOwnersRect() const
{
    return rect_.OffsetBy(GetSketch()->GetPoint(GetPosition()));
}

void TGeQuickMarker::Save() const
{
    saved_ = GetOwnersRect();
    GetSketch()->SaveRect(*saved_);
}

void TGeQuickMarker::Restore()
{
    if (const auto rect = std::exchange(saved_, {}); rect && GetSketch())
        GetSketch()->RestoreRect(*rect);
}

void TGeQuickMarker::DrawMarker(TDC& dc) const
{
    dc.DrawFocusRect(rect_);
    GetSketch()->GetObjWindow()->AddUpdatedRect(dc, rect_);
}

void TGeQuickMarker::OnComingIn()
{
    if (GetSketch())
        Show(*TObj::TObjDCPtr(GetSketch()));
}
