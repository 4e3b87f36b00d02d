#include "gliv/core/counters.h"

#include "gliv/core/host_window.h"

TStepCounter::TStepCounter(TObj* parent) : TEmptyObj(parent, TPoint()) {}

void TStepCounter::DoStep(TDC&)
{
    ++count;
}

void TTimeCounter::DoStep(TDC&)
{
    count += objHost_->GetTickCount();
}

TWindowShadowRgn::TWindowShadowRgn(TObjWindowBase* window)
    : TRgn(window->GetParentObjWindow(), window->GetId(), TPoint()), shadowed_(window)
{
    SetHintText(GetParentObj()->GetHint());
}

void TWindowShadowRgn::SetupObj()
{
    TObj::SetupObj();
    const TWindowAttr& attr = shadowed_->GetOwnWindow()->Attr;
    shadowedRect_ = TRect(TPoint(attr.X, attr.Y), TSize(attr.W, attr.H));
}

bool TWindowShadowRgn::Contains(const TPoint& p) const
{
    return shadowedRect_.Contains(p + GetObjWindow()->refPoint);
}

TRect TWindowShadowRgn::GetRoughRect() const
{
    return shadowedRect_.OffsetBy(-GetObjWindow()->refPoint);
}

TFilledWindowShadow::TFilledWindowShadow(TObjWindowBase* window, TColor color)
    : TWindowShadowRgn(window), shadowColor_(color)
{
}

void TFilledWindowShadow::Show(TDC& dc) const
{
    dc.FillRect(GetRoughRect(), TBrush(shadowColor_));
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
}

bool THintRgn::Contains(const TPoint& p) const
{
    return shadowed_->IsVisible() && TWindowShadowRgn::Contains(p);
}

void THintRgn::Help(const TPoint& p) const
{
    if (!objHost_->hintWanted_ || !Contains(p))
        return;
    if (shadowed_->GetObjWindow())
        shadowed_->Help(p - GetRoughRect().TopLeft() - shadowed_->refPoint);
    else
        shadowed_->PrintHint(shadowed_->GetHint());
}
