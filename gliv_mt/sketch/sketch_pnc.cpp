#include "gliv_mt/sketch/sketch_pnc.h"

#include "gliv_mt/sketch/ge_host_window.h"
#include "gliv_mt/sketch/sketch_context.h"

TGeSketchPNC::TGeSketchPNC(TGeSketchContext* sketch, int id)
    : TPointAndClick(sketch, id, {-10, -10}, *this), sketch_(sketch),
      mover_(TRect(TPoint(), GetObjWindow()->Size()))
{
    refPoint = -sketch->GetAbsRefPoint();
    Bind(this, GetHost()->GetId(), TGeHostWindow::evMouseUp, &TGeSketchPNC::RfMouseUp);
}

void TGeSketchPNC::SetCursors(const TGeCursors& cursors)
{
    if (cursors == cursors_)
        return;
    cursors_ = cursors;
    UpdateCursor();
}

int TGeSketchPNC::GetReadyCursor() const
{
    return cursors_.ready ? cursors_.ready : TPointAndClick::GetReadyCursor();
}

int TGeSketchPNC::GetBusyCursor() const
{
    return cursors_.busy ? cursors_.busy : TPointAndClick::GetBusyCursor();
}

bool TGeSketchPNC::Contains(const TPoint& p) const
{
    const bool isFree = freeAnswers_ > 0;
    freeAnswers_ -= isFree;
    if (!mover_.limits.Contains(p) || !sketch_->PNCContains(p))
        return isFree;
    lastAccepted_ = p;
    return true;
}

TPoint TGeSketchPNC::GetNearestPoint(const TPoint& p) const
{
    const TPoint inside = mover_.GetNearestPoint(p);
    if (Contains(inside))
        lastAccepted_ = inside;
    return lastAccepted_;
}

void TGeSketchPNC::MouseDown(const TPoint& p)
{
    sketch_->PNCMouseDown(p);
    TPointAndClick::MouseDown(p);
    sketch_->PNCMouseUp(p); // a press that was no click must not turn a later move into one
}

void TGeSketchPNC::MouseUp(const TPoint& p)
{
    sketch_->PNCMouseUp(p);
    TPointAndClick::MouseUp(p);
}

void TGeSketchPNC::DoStep(TDC& dc)
{
    if (GetHost()->IsUserControlEnabled())
        TPointAndClick::DoStep(dc);
}

void TGeSketchPNC::RfMouseUp(const TEvInfoBase*)
{
    if (auto* const window = dynamic_cast<TGeWindow*>(GetObjWindow()))
        window->ReleaseMouse(0, GetAbsRefPoint() + lastAccepted_);
}

TGeSketchPNCController::TGeSketchPNCController(TGeSketchContext* sketch, int id)
    : TPointPropertyObj(sketch, id, TPoint()), region_(sketch->GetPNC())
{
}

void TGeSketchPNCController::Set(const TPoint& p)
{
    const TPoint accepted = ConvertToWindow(p);
    if (!region_->Contains(accepted))
        return;
    region_->SetPosition(accepted, evChoice);
    TPointPropertyObj::Set(accepted, evDefault);
}
