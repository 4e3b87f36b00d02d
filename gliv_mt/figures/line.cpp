#include "gliv_mt/figures/line.h"

#include "gliv_mt/figures/circle.h"
#include "gliv_mt/figures/intersection.h"
#include "gliv_mt/figures/plane.h"
#include "gliv_mt/figures/point.h"

// Near the origin one radian of the parameter is as long as this.
static constexpr double parameterScale = 1000;

TGeLine::TGeLine(const TDAPoint& first, const TDAPoint& second, TLineType type,
                 const TGeGeomFigureStyle& style, bool firstDeleted, bool secondDeleted, const string& name)
    : TGeGeomFigureBase(first, style, name), angle_(DirectionOf(second - first)), second_(second),
      type_(type), ends_{firstDeleted, secondDeleted}
{
}

TGeLine::TGeLine(const TDAPoint& first, double angle, double length, TLineType type,
                 const TGeGeomFigureStyle& style, bool firstDeleted, bool secondDeleted, const string& name)
    : TGeLine(first, first + PolarStep(length, angle), type, style, firstDeleted, secondDeleted, name)
{
    if (length >= 0)
        angle_ = angle;
}

TGeGeomFigureBase* TGeLine::AddCopyTo(TGeSketchContext* sketch) const
{
    return (new TGeLine(*this))->SelfAddingTo(sketch);
}

void TGeLine::SetRefPoint(const TDAPoint& p)
{
    second_ = second_ + (p - GetRefPoint());
    TGeGeomFigureBase::SetRefPoint(p);
}

void TGeLine::SetPoints(const TDAPoint& first, const TDAPoint& second)
{
    angle_ = DirectionOf(second - first);
    second_ = second;
    TGeGeomFigureBase::SetRefPoint(first);
}

void TGeLine::SetAngle(double angle)
{
    angle_ = angle;
    SetLength(GetLength());
}

void TGeLine::SetLength(double length)
{
    second_ = PointAt(length);
    if (length < 0)
        angle_ = DirectionOf(second_ - GetRefPoint());
    Changed();
}

void TGeLine::SetDeletedPoints(bool first, bool second)
{
    ends_ = {first, second};
    Changed();
}

void TGeLine::SetLineType(TLineType type, int indexInSketch)
{
    if (type == type_)
        return;
    if (GetPlane())
        GetPlane()->UpdateLineInfo(*this, type, indexInSketch);
    type_ = type;
    Changed();
}

TDAPoint TGeLine::GetNearestDAPointTo(const TPoint& p) const
{
    const double along = ToOwnFrame(GetPlane()->GetPosition(p)).x;
    if (type_ != ltInfinite && along < 0)
        return GetRefPoint();
    if (type_ == ltIntercept && along > GetLength())
        return second_;
    return PointAt(along);
}

TDAPoint TGeLine::GetFigureEnd(const TPoint& p) const
{
    return type_ == ltIntercept ? NearerOf(GetRefPoint(), second_, GetPlane()->GetPosition(p))
                                : GetRefPoint();
}

bool TGeLine::IsDAPointInVicinity(const TDAPoint& p, double tolerance) const
{
    return IsDAPointInVicinity(p, tolerance, type_);
}

bool TGeLine::IsDAPointInVicinity(const TDAPoint& p, double tolerance, TLineType type) const
{
    const TDAPoint own = ToOwnFrame(p);
    return std::abs(own.y) < tolerance && (type == ltInfinite || -own.x < ends_.Reach(1, tolerance)) &&
           (type != ltIntercept || own.x - GetLength() < ends_.Reach(2, tolerance));
}

bool TGeLine::IsDAPointInVicinityOfEnd(const TDAPoint& p, double tolerance) const
{
    return IsDAPointInVicinityOfEnd(p, tolerance, type_);
}

bool TGeLine::IsDAPointInVicinityOfEnd(const TDAPoint& p, double tolerance, TLineType type) const
{
    const TDAPoint own = ToOwnFrame(p);
    const auto isAt = [&](double along) { return std::abs(own.x - along) < tolerance; };
    return std::abs(own.y) < tolerance &&
           ((type != ltInfinite && isAt(0)) || (type == ltIntercept && isAt(GetLength())));
}

bool TGeLine::Contains(const TDAPoint& p, bool withEnds) const
{
    return Contains(p) || (withEnds && (Coincide(p, GetRefPoint()) || Coincide(p, second_)));
}

bool TGeLine::Contains(const TGeGeomFigureBase& figure) const
{
    if (AsExactly<TGePoint>(figure))
        return Contains(figure.GetRefPoint());
    const TGeLine* const line = AsExactly<TGeLine>(figure);
    if (!line || line->type_ < type_)
        return false;
    const bool areOpposedRays = type_ == ltRay && line->type_ == ltRay && std::cos(line->angle_ - angle_) < 0;
    return !areOpposedRays && Contains(line->GetRefPoint(), line->ends_.first) &&
           Contains(line->second_, line->ends_.second);
}

bool TGeLine::Equals(const TGeGeomFigureBase& ofSameClass) const
{
    const auto& other = static_cast<const TGeLine&>(ofSameClass);
    if (type_ != other.type_)
        return false;
    const auto isAt = [this](const TDAPoint& first, const TDAPoint& second) {
        return Coincide(GetRefPoint(), first) && Coincide(second_, second);
    };
    if (type_ == ltIntercept)
        return ends_ == other.ends_ &&
               (isAt(other.GetRefPoint(), other.second_) || isAt(other.second_, other.GetRefPoint()));
    if (!Contains(other.GetRefPoint(), ltInfinite) || !Contains(other.second_, ltInfinite))
        return false;
    return type_ == ltInfinite || (Coincide(GetRefPoint(), other.GetRefPoint()) &&
                                   std::cos(other.angle_ - angle_) > 0 && ends_.first == other.ends_.first);
}

bool TGeLine::IsDirectionStandart() const
{
    constexpr double margin = 5e-11;
    return ReduceAngle(-margin, angle_) < geHalfTurn - margin;
}

double TGeLine::GetCIAOrdinate() const
{
    return Rotated(GetRefPoint(), -GetCIADirection()).y;
}

// A point t along the carrier from the foot of the origin has the parameter θ:  t = 2K·tan(θ/2)
double TGeLine::GetCIAAngle(const TDAPoint& p) const
{
    return 2 * std::atan(Rotated(p, -GetCIADirection()).x / (2 * parameterScale));
}

TDAPoint TGeLine::GetCIAPoint(double parameter) const
{
    return Rotated({2 * parameterScale * std::tan(parameter / 2), GetCIAOrdinate()}, GetCIADirection());
}

TGeGeomFigureBase* TGeLine::CreateSuperBase() const
{
    auto* const carrier = new TGeLine(*this);
    carrier->SetLineType(ltInfinite);
    carrier->SetStyle(TGeGeomFigureStyle::stUsual);
    return carrier;
}

TGeIntersection TGeLine::IntersectMeWithSuper(const TGeGeomFigureBase& otherSuper) const
{
    if (const auto* const circle = AsExactly<TGeCircle>(otherSuper))
        return TGeIntersection::OfCrossings(*this, GetCrossingsWith(*circle));
    const auto* const line = AsExactly<TGeLine>(otherSuper);
    if (!line)
        return TGeGeomFigureBase::IntersectMeWithSuper(otherSuper);
    const double between = line->angle_ - angle_;
    if (std::abs(std::sin(between)) < geAngleQuantum)
        return {*this, false};
    // In this line's frame the other one runs through (X, Y):  x = X − Y / tan(angle between them)
    const TDAPoint through = ToOwnFrame(line->GetRefPoint());
    return TGeIntersection::OfCrossings(*this, {PointAt(through.x - through.y / std::tan(between))});
}

// With the centre at (u, v) in this line's frame:  x = u ± √(r² − v²)
std::vector<TDAPoint> TGeLine::GetCrossingsWith(const TGeCircle& circle) const
{
    const TDAPoint centre = ToOwnFrame(circle.GetRefPoint());
    const double depth = circle.GetRadius() - std::abs(centre.y);
    if (depth < -geQuantum)
        return {};
    if (depth < geQuantum)
        return {PointAt(centre.x)};
    const double halfChord = std::sqrt(depth * (circle.GetRadius() + std::abs(centre.y)));
    return {PointAt(centre.x - halfChord), PointAt(centre.x + halfChord)};
}

TGeAngularIntercept TGeLine::GetCIA(const TGeGeomFigureBase& figure) const
{
    return figure.CIAForLine(*this);
}

TGeAngularIntercept TGeLine::CIAForLine(const TGeLine& base) const
{
    if (type_ == ltInfinite)
        return {-geHalfTurn, geHalfTurn, true, true};
    const bool runsForward = std::cos(angle_ - base.GetCIADirection()) > 0;
    const double infinity = runsForward ? geHalfTurn : -geHalfTurn;
    const double first = base.GetCIAAngle(GetRefPoint());
    const double second = type_ == ltRay ? infinity : base.GetCIAAngle(second_);
    const bool secondOpen = type_ == ltRay || ends_.second;
    if (runsForward)
        return {first, second, ends_.first, secondOpen};
    return {second, first, secondOpen, ends_.first};
}

TGeGeomFigureBase* TGeLine::CreateAFigureByAI(const TGeAngularIntercept& part) const
{
    // For an infinite end stands a point on the way to it.
    const bool isStartInfinite = std::abs(part.start + geHalfTurn) < geAngleQuantum;
    const bool isEndInfinite = std::abs(part.end - geHalfTurn) < geAngleQuantum;
    const TDAPoint start = GetCIAPoint(isStartInfinite ? 0.33 * part.end - 0.66 * geHalfTurn : part.start);
    const TDAPoint end = GetCIAPoint(isEndInfinite ? 0.33 * part.start + 0.66 * geHalfTurn : part.end);
    if (Coincide(start, end))
        return new TGePoint(start);
    const auto type = static_cast<TLineType>(ltIntercept - isStartInfinite - isEndInfinite);
    if (isStartInfinite)
        return new TGeLine(end, start, type, TGeGeomFigureStyle::defStyle, part.endOpen, part.startOpen);
    return new TGeLine(start, end, type, TGeGeomFigureStyle::defStyle, part.startOpen, part.endOpen);
}
