#include "gliv_mt/figures/vector.h"

#include "gliv/core/arrows.h"
#include "gliv_mt/figures/figure_drawing.h"
#include "gliv_mt/figures/plane.h"

TGeVector::TGeVector(const TDAPoint& tail, const TDAPoint& components, const string& name,
                     double textDistance, double textAngle, int width, const TGeGeomFigureStyle& style,
                     bool tailDeleted, bool headDeleted)
    : TDAPoint(components), TGeGeomFigureBase(tail, style, name),
      width_(width), ends_{tailDeleted, headDeleted}, angle_(DirectionOf(components)),
      textDistance_(textDistance), textAngle_(textAngle)
{
}

TGeVector::TGeVector(const TDAPoint& tail, double length, double angle, const string& name,
                     double textDistance, double textAngle, int width, const TGeGeomFigureStyle& style,
                     bool tailDeleted, bool headDeleted)
    : TGeVector(tail, PolarStep(length, angle), name, textDistance, textAngle, width, style, tailDeleted,
                headDeleted)
{
    angle_ = angle;
}

TGeVector::TGeVector(const TDAPoint& tail, const TDAPoint& components, int width,
                     const TGeGeomFigureStyle& style, bool tailDeleted, bool headDeleted)
    : TGeVector(tail, components, "", usualTextDistance, usualTextAngle, width, style, tailDeleted,
                headDeleted)
{
}

TGeVector::TGeVector(const TDAPoint& tail, double length, double angle, int width,
                     const TGeGeomFigureStyle& style, bool tailDeleted, bool headDeleted)
    : TGeVector(tail, length, angle, "", usualTextDistance, usualTextAngle, width, style, tailDeleted,
                headDeleted)
{
}

TGeGeomFigureBase* TGeVector::AddCopyTo(TGeSketchContext* sketch) const
{
    return (new TGeVector(*this))->SelfAddingTo(sketch);
}

void TGeVector::SetComponents(const TDAPoint& components)
{
    TDAPoint::operator=(components);
    Changed();
}

void TGeVector::SetPoints(const TDAPoint& tail, const TDAPoint& head)
{
    angle_ = DirectionOf(head - tail);
    SetComponents(head - tail);
    SetRefPoint(tail);
}

void TGeVector::SetAngle(double angle)
{
    angle_ = angle;
    SetLength(LengthOf(GetComponents()));
}

void TGeVector::SetLength(double length)
{
    SetComponents(PolarStep(length, angle_));
}

void TGeVector::SetDeletedPoints(bool tail, bool head)
{
    ends_ = {tail, head};
    Changed();
}

void TGeVector::SetWidth(int width)
{
    width_ = width;
    Changed();
}

void TGeVector::SetTextPoint(double distance, double angle)
{
    textDistance_ = distance;
    textAngle_ = angle;
    Changed();
}

void TGeVector::DoShow(TDC& dc) const
{
    const TPoint tail = GetPlane()->GetPoint(GetRefPoint());
    const TPoint head = GetPlane()->GetPoint(GetHead());
    if (width_ == 1)
        ShowThin(dc, tail, head);
    else
        ShowThick(dc, tail, head);
    const int margin = width_ + 3;
    const TPoint ends[] = {tail, head};
    GetPlane()->NoteDrawn(dc, BoundingBox(ends).InflatedBy(margin, margin));
    if (!GetName().empty())
        ShowName(dc);
}

void TGeVector::ShowThin(TDC& dc, const TPoint& tail, const TPoint& head) const
{
    constexpr int headSize = 9;
    const TGeInk ink(dc, GetColor(true), 1, GetStyle().penStyle);
    DrawArrow(dc, tail, head, headSize);
    if (!ends_.first)
        DrawThickPoint(dc, GetColor(true), tail, 1);
    if (!ends_.second)
        DrawThickPoint(dc, GetColor(true), head, 1);
}

void TGeVector::ShowThick(TDC& dc, const TPoint& tail, const TPoint& head) const
{
    TThickArrow& arrow = GetPlane()->GetThickArrow();
    const bool isPreview = GetBehaviour() == TGeGeomFigureStyle::bhTemporary;
    arrow.SetFrameColor(isPreview ? TColor::Black : GetColor(true));
    arrow.SetFillColor(GetColor(true));
    arrow.refPoint = tail;
    arrow.SetVector(CutFarPoint(head - tail));
    arrow.SetSizes(width_, 2, 60);
    arrow.ShowInPlace(dc);
}

void TGeVector::ShowName(TDC& dc) const
{
    const TGePlane& plane = *GetPlane();
    const TPoint at =
        plane.GetPoint(GetHead() + PolarStep(textDistance_ / plane.GetScale(), angle_ + textAngle_));
    TMetaTextEngine text(GetBoldText(GetName()));
    text.SetMetaTextUniformColor(GetColor(true));
    text.Draw(dc, at, geLabelAlign);
    plane.NoteDrawn(dc, GetRectByCenterAndSize(at, GetTextSize()));
}

bool TGeVector::IsDAPointInVicinity(const TDAPoint& p, double tolerance) const
{
    const TGeLine shaft(GetRefPoint(), GetHead(), TGeLine::ltIntercept, GetStyle(), ends_.first,
                        ends_.second);
    return shaft.IsDAPointInVicinity(p, tolerance);
}

bool TGeVector::Equals(const TGeGeomFigureBase& ofSameClass) const
{
    return TGeGeomFigureBase::Equals(ofSameClass) &&
           Coincide(GetComponents(), static_cast<const TGeVector&>(ofSameClass).GetComponents());
}
