#include "gliv_mt/figures/point.h"

#include "gliv_mt/figures/arc.h"
#include "gliv_mt/figures/circle.h"
#include "gliv_mt/figures/figure_drawing.h"
#include "gliv_mt/figures/plane.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <utility>

TGePoint::TGePoint() : TGePoint({}, "", {}, TGeGeomFigureStyle::defStyle, false, true) {}

TGePoint::TGePoint(const TDAPoint& p, const string& name, const TPoint& textPoint,
                   const TGeGeomFigureStyle& style, bool textAdjustment, bool pointVisible)
    : TGeGeomFigureBase(p, style, name), textPoint_(textPoint), textAdjustment_(textAdjustment),
      pointVisible_(pointVisible)
{
}

TGeGeomFigureBase* TGePoint::AddCopyTo(TGeSketchContext* sketch) const
{
    return (new TGePoint(*this))->SelfAddingTo(sketch);
}

TGePoint::operator TPoint() const
{
    return GetPlane()->GetPoint(GetRefPoint());
}

void TGePoint::SetPointVisible(bool visible)
{
    pointVisible_ = visible;
    Changed();
}

void TGePoint::SetTextAdjustment(bool adjusted)
{
    textAdjustment_ = adjusted;
    Changed();
}

void TGePoint::SetTextPoint(const TPoint& offset)
{
    textPoint_ = offset;
    Changed();
}

double TGePoint::GetTextAngle() const
{
    if (textAdjustment_)
        return GeAngle(TPoint(*this) - GetPlane()->GetWindowCenter());
    return Angle(textPoint_.OffsetBy(RoundInt(GetTextSize().cx / 2.0), RoundInt(GetTextSize().cy / 2.0)), 0);
}

TPoint TGePoint::GetTextRectCenter() const
{
    const int gaps = 2 * TruncInt(PixelDistance(textPoint_, {}));
    return GetPointOnRect(GetRectByCenterAndSize(*this, GetTextSize() + TSize(gaps, gaps)), GetTextAngle());
}

TRect TGePoint::GetTextRect() const
{
    return GetRectByCenterAndSize(GetTextRectCenter(), GetTextSize());
}

void TGePoint::DoShow(TDC& dc) const
{
    const TColor color = GetColor(true);
    if (pointVisible_) {
        const TColor inside = TColour::frg == TColor::White ? TColour::stdGreen : TColor::LtYellow;
        const TGeInk ink(dc, GetBehaviour() == TGeGeomFigureStyle::bhMarked ? color : inside);
        GetPlane()->NoteDrawn(dc, DrawThickPoint(dc, color, *this, GetPenWidth(TGePlane::ftPoint)));
    }
    if (GetName().empty())
        return;
    const TColor textColor = color == TColour::frg ? TColour::yellow : color;
    DrawTextWithHalo(dc, GetBoldText(GetName()), GetTextRectCenter(), textColor, geLabelAlign);
    GetPlane()->NoteDrawn(dc, GetTextRect());
}

bool TGePoint::IsNear(const TPoint& p, bool evenUnregistered) const
{
    return pointVisible_ ? TGeGeomFigureBase::IsNear(p, evenUnregistered) : GetTextRect().Contains(p);
}

bool TGePoint::IsDAPointInVicinity(const TDAPoint& p, double tolerance) const
{
    return LengthOf(p - GetRefPoint()) < tolerance;
}

bool TGePoint::IsDAPointInVicinityOfEnd(const TDAPoint& p, double tolerance) const
{
    return IsDAPointInVicinity(p, tolerance);
}

bool TGePoint::Contains(const TGeGeomFigureBase& figure) const
{
    return AsExactly<TGePoint>(figure) && Coincide(figure.GetRefPoint(), GetRefPoint());
}

bool TGePoint::Equals(const TGeGeomFigureBase& ofSameClass) const
{
    return TGeGeomFigureBase::Equals(ofSameClass) && GetName() == ofSameClass.GetName();
}

// The point lies at the angle 0 of it.
TGeGeomFigureBase* TGePoint::CreateSuperBase() const
{
    return new TGeCircle(GetRefPoint() - TDAPoint(1, 0), 1);
}

TGeAngularIntercept TGePoint::GetCIA(const TGeGeomFigureBase& figure) const
{
    return figure.CIAForPoint(*this);
}

TGeAngularIntercept TGePoint::CIAForLine(const TGeLine& line) const
{
    return TGeAngularIntercept::At(line.GetCIAAngle(GetRefPoint()));
}

TGeAngularIntercept TGePoint::CIAForCircle(const TGeCircle& circle) const
{
    return TGeAngularIntercept::At(AngleFromStart(circle.GetStartAngle(), circle.AngleTo(GetRefPoint())));
}

TGeAngularIntercept TGePoint::CIAForArc(const TGeArc& arc) const
{
    return TGeAngularIntercept::At(AngleFromStart(arc.GetBeginAngle(), arc.AngleTo(GetRefPoint())));
}

TGeSnappedPoint::TGeSnappedPoint(TGeSketchContext* sketch, const TDAPoint& p, TGeGeomFigureBase* figure)
    : TGePoint(p), figure_(figure)
{
    SetOwner(sketch);
}

void TGeSnappedPoint::MakeVisible(bool visible)
{
    if (std::exchange(visible_, visible) != visible)
        Changed();
}

void TGeSnappedPoint::ReturnDefaultSP(const TDAPoint& p)
{
    SetRefPoint(p);
    figure_ = nullptr;
}

// It follows every move of the mouse: unseen, that costs no drawing.
void TGeSnappedPoint::SetRefPoint(const TDAPoint& p)
{
    if (Coincide(p, GetRefPoint()))
        return;
    MoveQuietly(p);
    if (visible_)
        Changed();
}

void TGeSnappedPoint::SetStyle(const TGeGeomFigureStyle& style)
{
    if (figure_)
        figure_->SetStyle(style);
}

void TGeSnappedPoint::DoShow(TDC& dc) const
{
    if (!visible_)
        return;
    const TGeInk ink(dc, TColor::LtBlue);
    GetPlane()->NoteDrawn(dc, DrawThickPoint(dc, TColor::LtBlue, *this, GetPenWidth(TGePlane::ftPoint) + 1));
}
