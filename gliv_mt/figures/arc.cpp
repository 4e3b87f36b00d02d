#include "gliv_mt/figures/arc.h"

#include "gliv_mt/figures/figure_drawing.h"
#include "gliv_mt/figures/plane.h"
#include "gliv_mt/figures/point.h"

TGeArc::TGeArc(const TDAPoint& centre, double radius, double begin, double end,
               const TGeGeomFigureStyle& style, bool beginDeleted, bool endDeleted)
    : TGeRoundFigure(centre, radius, style), ends_{beginDeleted, endDeleted}
{
    SetBeginEndAngles(begin, end);
}

TGeGeomFigureBase* TGeArc::AddCopyTo(TGeSketchContext* sketch) const
{
    return (new TGeArc(*this))->SelfAddingTo(sketch);
}

void TGeArc::SetBeginEndAngles(double begin, double end)
{
    const double sweep = ReduceAngle(0, end - begin);
    begin_ = ReduceAngle(-geHalfTurn, begin);
    end_ = sweep < geTurn - geAngleQuantum ? begin_ + sweep : begin_;
    Changed();
}

void TGeArc::SetDeletedPoints(bool begin, bool end)
{
    ends_ = {begin, end};
    Changed();
}

bool TGeArc::IsValid() const
{
    constexpr double shortest = 1e-10;
    return end_ - begin_ > shortest || !ends_.first || !ends_.second;
}

void TGeArc::DoShow(TDC& dc) const
{
    const TGePlane& plane = *GetPlane();
    const int width = GetPenWidth(TGePlane::ftArc);
    const TGeInk ink(dc, GetColor(true), width, GetStyle().penStyle);
    const double turned = plane.GetTurnAngle();
    const TRect covered = DrawArc(dc, plane.GetPoint(GetRefPoint()), GetRadius() * plane.GetScale(),
                                  begin_ + turned, end_ + turned);
    for (const int n : {1, 2})
        if (!ends_.IsDeleted(n))
            DrawThickPoint(dc, GetColor(true), plane.GetPoint(PointAt(n == 1 ? begin_ : end_)), width);
    plane.NoteDrawn(dc, covered.InflatedBy(width, width));
}

TDAPoint TGeArc::GetNearestDAPointTo(const TPoint& p) const
{
    const double angle = AngleTo(GetPlane()->GetPosition(p));
    return ReduceAngle(begin_, angle) <= end_ ? PointAt(angle) : GetFigureEnd(p);
}

TDAPoint TGeArc::GetFigureEnd(const TPoint& p) const
{
    return NearerOf(PointAt(begin_), PointAt(end_), GetPlane()->GetPosition(p));
}

bool TGeArc::IsDAPointInVicinity(const TDAPoint& p, double tolerance) const
{
    tolerance = std::abs(tolerance);
    if (!IsNearCircle(p, tolerance))
        return false;
    const double margin = AngleOfLength(tolerance);
    return Coincide(p, GetRefPoint()) ||
           ReduceAngle(begin_ - ends_.Reach(1, margin), AngleTo(p)) <= end_ + ends_.Reach(2, margin);
}

bool TGeArc::IsDAPointInVicinityOfEnd(const TDAPoint& p, double tolerance) const
{
    tolerance = std::abs(tolerance);
    const auto isAt = [&](double angle) {
        return std::abs(std::remainder(AngleTo(p) - angle, geTurn)) < AngleOfLength(tolerance);
    };
    return IsNearCircle(p, tolerance) && (Coincide(p, GetRefPoint()) || isAt(begin_) || isAt(end_));
}

bool TGeArc::Contains(const TGeGeomFigureBase& figure) const
{
    if (AsExactly<TGePoint>(figure))
        return Contains(figure.GetRefPoint());
    const TGeArc* const arc = AsExactly<TGeArc>(figure);
    if (!arc || !SharesCircleWith(*arc))
        return false;
    // An end that the other arc has must not fall on one that this arc lacks.
    const auto margin = [&](int n) {
        return AngleOfLength(geQuantum) * (ends_.IsDeleted(n) && !arc->ends_.IsDeleted(n) ? -1 : 1);
    };
    return ReduceAngle(begin_ - margin(1), arc->begin_) + (arc->end_ - arc->begin_) <= end_ + margin(2);
}

bool TGeArc::Equals(const TGeGeomFigureBase& ofSameClass) const
{
    const auto& other = static_cast<const TGeArc&>(ofSameClass);
    return SharesCircleWith(other) && AreSameAngle(begin_, other.begin_) && AreSameAngle(end_, other.end_) &&
           ends_ == other.ends_;
}

TGeGeomFigureBase* TGeArc::CreateSuperBase() const
{
    return new TGeCircle(GetRefPoint(), GetRadius(), TGeGeomFigureStyle::defStyle, begin_, true);
}

TGeAngularIntercept TGeArc::GetCIA(const TGeGeomFigureBase& figure) const
{
    return figure.CIAForArc(*this);
}
