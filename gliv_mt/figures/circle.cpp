#include "gliv_mt/figures/circle.h"

#include "gliv_mt/figures/arc.h"
#include "gliv_mt/figures/figure_drawing.h"
#include "gliv_mt/figures/intersection.h"
#include "gliv_mt/figures/plane.h"
#include "gliv_mt/figures/point.h"

TGeRoundFigure::TGeRoundFigure(const TDAPoint& centre, double radius, const TGeGeomFigureStyle& style)
    : TGeGeomFigureBase(centre, style, ""), radius_(std::abs(radius))
{
}

void TGeRoundFigure::SetRadius(double radius)
{
    radius_ = std::abs(radius);
    Changed();
}

bool TGeRoundFigure::SharesCircleWith(const TGeGeomFigureBase& figure) const
{
    const auto* const round = dynamic_cast<const TGeRoundFigure*>(&figure);
    return round && Coincide(GetRefPoint(), round->GetRefPoint()) &&
           std::abs(radius_ - round->radius_) < geQuantum;
}

TGeGeomFigureBase* TGeRoundFigure::CreateAFigureByAI(const TGeAngularIntercept& part) const
{
    if (std::abs(part.end - part.start) < geAngleQuantum)
        return new TGePoint(PointAt(part.start));
    return new TGeArc(GetRefPoint(), radius_, part.start, part.end, TGeGeomFigureStyle::defStyle,
                      part.startOpen, part.endOpen);
}

bool TGeRoundFigure::IsNearCircle(const TDAPoint& p, double tolerance) const
{
    return std::abs(LengthOf(p - GetRefPoint()) - radius_) < tolerance;
}

double TGeRoundFigure::AngleOfLength(double length) const
{
    return length < radius_ * geHalfTurn ? length / radius_ : geHalfTurn;
}

bool TGeRoundFigure::AreSameAngle(double a, double b) const
{
    return std::abs(std::remainder(a - b, geTurn)) <= AngleOfLength(geQuantum);
}

TGeCircle::TGeCircle(const TDAPoint& centre, double radius, const TGeGeomFigureStyle& style,
                     double startAngle, bool startAngleFlag)
    : TGeRoundFigure(centre, radius, style), startAngleFlag_(startAngleFlag),
      startAngle_(ReduceAngle(-geHalfTurn, startAngle))
{
}

TGeGeomFigureBase* TGeCircle::AddCopyTo(TGeSketchContext* sketch) const
{
    return (new TGeCircle(*this))->SelfAddingTo(sketch);
}

void TGeCircle::DoShow(TDC& dc) const
{
    const TGePlane& plane = *GetPlane();
    const TGeInk ink(dc, GetColor(true), GetPenWidth(TGePlane::ftCircle), GetStyle().penStyle);
    plane.NoteDrawn(dc, DrawCircle(dc, plane.GetPoint(GetRefPoint()), GetRadius() * plane.GetScale()));
}

TDAPoint TGeCircle::GetNearestDAPointTo(const TPoint& p) const
{
    return PointAt(AngleTo(GetPlane()->GetPosition(p)));
}

bool TGeCircle::IsDAPointInVicinity(const TDAPoint& p, double tolerance) const
{
    return IsNearCircle(p, tolerance);
}

bool TGeCircle::Contains(const TGeGeomFigureBase& figure) const
{
    return AsExactly<TGePoint>(figure) ? Contains(figure.GetRefPoint()) : SharesCircleWith(figure);
}

bool TGeCircle::Equals(const TGeGeomFigureBase& ofSameClass) const
{
    const auto& other = static_cast<const TGeCircle&>(ofSameClass);
    return SharesCircleWith(other) && (!startAngleFlag_ || AreSameAngle(startAngle_, other.startAngle_));
}

TGeGeomFigureBase* TGeCircle::CreateSuperBase() const
{
    return new TGeCircle(GetRefPoint(), GetRadius(), TGeGeomFigureStyle::defStyle, startAngle_, true);
}

TGeIntersection TGeCircle::IntersectMeWithSuper(const TGeGeomFigureBase& otherSuper) const
{
    if (const auto* const line = AsExactly<TGeLine>(otherSuper))
        return TGeIntersection::OfCrossings(*this, line->GetCrossingsWith(*this));
    const auto* const circle = AsExactly<TGeCircle>(otherSuper);
    if (!circle)
        return TGeGeomFigureBase::IntersectMeWithSuper(otherSuper);
    if (SharesCircleWith(*circle))
        return {*this, true};
    return TGeIntersection::OfCrossings(*this, GetCrossingsWith(*circle));
}

// The radii and the distance d of the centres are the sides of a triangle. Its angle at this centre:
//   cos α = (r₁² + d² − r₂²) / (2·r₁·d)
std::vector<TDAPoint> TGeCircle::GetCrossingsWith(const TGeCircle& other) const
{
    const double r1 = GetRadius();
    const double r2 = other.GetRadius();
    const double d = LengthOf(other.GetRefPoint() - GetRefPoint());
    const double longest = std::max({d, r1, r2});
    const double spare = std::min({d + r1, d + r2, r1 + r2}) - longest;
    if (spare < -geQuantum)
        return {};
    const double toOther = AngleTo(other.GetRefPoint());
    if (spare < geQuantum) {
        const bool liesInside = r2 > d && r2 > r1;
        return {PointAt(liesInside ? toOther + geHalfTurn : toOther)};
    }
    const double alpha = std::acos(std::clamp((r1 * r1 + d * d - r2 * r2) / (2 * r1 * d), -1.0, 1.0));
    return {PointAt(toOther + alpha), PointAt(toOther - alpha)};
}

TGeAngularIntercept TGeCircle::GetCIA(const TGeGeomFigureBase& figure) const
{
    return figure.CIAForCircle(*this);
}

// A circle less one point comes out as an arc of length 0: arcs never hold a full turn.
TGeGeomFigureBase* TGeCircle::CreateAFigureByAI(const TGeAngularIntercept& part) const
{
    if (part.end - part.start < geTurn - geAngleQuantum || (part.startOpen && part.endOpen))
        return TGeRoundFigure::CreateAFigureByAI(part);
    return new TGeCircle(GetRefPoint(), GetRadius(), TGeGeomFigureStyle::defStyle, part.start);
}

TGeAngularIntercept TGeCircle::CIAForCircle(const TGeCircle&) const
{
    return {startAngle_, startAngle_ + geTurn, false, true};
}
