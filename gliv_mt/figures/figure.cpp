#include "gliv_mt/figures/figure.h"

#include "gliv_mt/figures/circle.h"
#include "gliv_mt/figures/figure_drawing.h"
#include "gliv_mt/figures/intersection.h"
#include "gliv_mt/sketch/sketch_context.h"

using TStyle = TGeGeomFigureStyle;

TGeGeomFigureBase::TGeGeomFigureBase(const TDAPoint& refPoint, const TStyle& style, const string& name)
    : style_(style), name_(name), refPoint_(refPoint)
{
}

TGeGeomFigureBase::TGeGeomFigureBase(const TGeGeomFigureBase& other)
    : TGeGeomFigureBase(other.refPoint_, other.style_, other.name_)
{
}

TGeGeomFigureBase& TGeGeomFigureBase::operator=(const TGeGeomFigureBase& other)
{
    refPoint_ = other.refPoint_;
    name_ = other.name_;
    return *this;
}

void TGeGeomFigureBase::ReportDeath()
{
    if (owner_)
        owner_->OnFigureDeleting(this);
    owner_ = nullptr;
}

TGePlane* TGeGeomFigureBase::GetPlane() const
{
    return owner_;
}

TGeGeomFigureBase* TGeGeomFigureBase::SelfAddingTo(TGeSketchContext* sketch)
{
    owner_ = sketch;
    UpdateTextSize();
    return this;
}

void TGeGeomFigureBase::Changed() const
{
    if (owner_)
        owner_->RequestRedraw();
}

bool TGeGeomFigureBase::IsTangible() const
{
    return style_.behaviour != TStyle::bhHidden && style_.behaviour != TStyle::bhTemporary;
}

void TGeGeomFigureBase::SetRefPoint(const TDAPoint& p)
{
    refPoint_ = p;
    Changed();
}

void TGeGeomFigureBase::SetStyle(const TStyle& style)
{
    style_ = style;
    Changed();
}

TColor TGeGeomFigureBase::GetColor(bool blinkAware) const
{
    const bool blinksNow = blinkAware && style_.shouldBlink && owner_ && owner_->GetBlinkPhase();
    return blinksNow ? owner_->GetBlinkColor() : style_.color;
}

int TGeGeomFigureBase::GetPenWidth(int figureType) const
{
    return style_.ownWidth ? style_.width : TStyle::widthArray[std::max(figureType, 0)];
}

void TGeGeomFigureBase::SetName(const string& name)
{
    name_ = name;
    UpdateTextSize();
    Changed();
}

TSize TGeGeomFigureBase::CalculateTextSize(const string& text) const
{
    if (!owner_ || text.empty())
        return {};
    TMemoryDC measuring;
    return TMetaTextEngine(GetBoldText(text)).GetBox(measuring, TPoint(), geLabelAlign).Size();
}

void TGeGeomFigureBase::Show(TDC& dc) const
{
    if (style_.behaviour == TStyle::bhHidden)
        return;
    if (style_.behaviour != TStyle::bhTemporary) {
        DoShow(dc);
        return;
    }
    const int operation = dc.SetROP2(R2_XORPEN);
    DoShow(dc);
    dc.SetROP2(operation);
}

bool TGeGeomFigureBase::IsNear(const TPoint& p, bool evenUnregistered) const
{
    return (registered_ || evenUnregistered) && IsTangible() &&
           IsDAPointInVicinity(owner_->GetPosition(p), nearPixels / owner_->GetScale());
}

bool TGeGeomFigureBase::IsNearEnd(const TPoint& p) const
{
    return IsSnappable() && IsDAPointInVicinityOfEnd(owner_->GetPosition(p), nearPixels / owner_->GetScale());
}

bool TGeGeomFigureBase::operator==(const TGeGeomFigureBase& other) const
{
    return typeid(*this) == typeid(other) && style_ == other.style_ && Equals(other);
}

bool TGeGeomFigureBase::Equals(const TGeGeomFigureBase& ofSameClass) const
{
    return Coincide(refPoint_, ofSameClass.refPoint_);
}

TGeGeomFigureBase* TGeGeomFigureBase::CreateSuperBase() const
{
    return new TGeCircle({}, 1);
}

TGeIntersection TGeGeomFigureBase::IntersectMeWithSuper(const TGeGeomFigureBase&) const
{
    return {TGeCircle({}, 1), false};
}
