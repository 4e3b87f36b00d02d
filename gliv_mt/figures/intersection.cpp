#include "gliv_mt/figures/intersection.h"

#include "gliv_mt/figures/circle.h"
#include "gliv_mt/figures/line.h"
#include "gliv_mt/figures/point.h"

namespace
{

bool IsPoint(const TGeGeomFigureBase& figure)
{
    return dynamic_cast<const TGePoint*>(&figure) != nullptr;
}

// Of two super bases. Two points close together tell little of a direction: each line is asked.
bool AreOneCarrier(const TGeGeomFigureBase& a, const TGeGeomFigureBase& b)
{
    const TGeLine* const first = AsExactly<TGeLine>(a);
    const TGeLine* const second = AsExactly<TGeLine>(b);
    if (!first || !second)
        return a.Contains(b);
    constexpr double mostTilt = 1e-6;
    return std::abs(std::sin(first->GetAngle() - second->GetAngle())) <= mostTilt &&
           (a.Contains(b) || b.Contains(a));
}

// Without the last item where the first one stands for it.
std::vector<const TGeIntersectItem*> WholePieces(const TGeIntersectSet& set)
{
    std::vector<const TGeIntersectItem*> items;
    for (TGeIntersectIterator item(set.GetHead()); !item.IsStopped(); item.Advance())
        if (!item->IsLast() || !set.GetHead()->ShouldConnectArcs())
            items.push_back(item.Current());
    return items;
}

// From the parameter of one line into that of another on the same carrier. It goes by way of the plane: far
// from the origin, the least tilt between the two shifts their parameters.
TGeAngularIntercept Carried(const TGeAngularIntercept& part, const TGeLine& from, const TGeLine& to)
{
    const bool runAlike = std::cos(from.GetCIADirection() - to.GetCIADirection()) > 0;
    const auto carried = [&](double value) {
        if (std::abs(value) > geHalfTurn - geAngleQuantum) // infinitely far
            return runAlike ? value : -value;
        return to.GetCIAAngle(from.GetCIAPoint(value));
    };
    if (runAlike)
        return {carried(part.start), carried(part.end), part.startOpen, part.endOpen};
    return {carried(part.end), carried(part.start), part.endOpen, part.startOpen};
}

} // namespace

TGeIntersection::TGeIntersection(const TGeGeomFigureBase& base, bool full)
    : set_(new TGeIntersectSet(&base, full))
{
}

TGeIntersection::TGeIntersection(const TGeGeomFigureBase& base, const TGeGeomFigureBase& figure)
    : TGeIntersection(base, true)
{
    *this *= figure;
}

TGeIntersection::TGeIntersection(const TGeGeomFigureBase& base, const TFigurePtr& figure)
    : TGeIntersection(base, *figure)
{
}

TGeIntersection::TGeIntersection(const TGeGeomFigureBase& base, const TGeIntersection& lyingOnBase)
    : TGeIntersection(base, false)
{
    for (const TFigurePtr& piece : lyingOnBase.GetPieces())
        InsertFirstOrLastFigure(*piece);
}

TGeIntersection TGeIntersection::OfCrossings(const TGeGeomFigureBase& carrier,
                                             const std::vector<TDAPoint>& points)
{
    TGeIntersection crossings(carrier, false);
    for (const TDAPoint& p : points)
        crossings.InsertFirstOrLastFigure(TGePoint(p));
    return crossings;
}

std::vector<TGeIntersection::TFigurePtr> TGeIntersection::GetPieces() const
{
    std::vector<TFigurePtr> pieces;
    for (const TGeIntersectItem* item : WholePieces(*set_))
        pieces.push_back(item->GetTheFigure());
    return pieces;
}

void TGeIntersection::MakePrivate()
{
    if (set_.IsShared())
        set_ = TCountingPtr(set_->Clone());
}

void TGeIntersection::InsertFirstOrLastFigure(const TGeGeomFigureBase& lyingOnBase)
{
    MakePrivate();
    Insert(set_->GetBase().GetCIA(lyingOnBase));
}

// On a circle the part is shifted into the turn that the set counts, and cut in two where it leaves it.
void TGeIntersection::Insert(const TGeAngularIntercept& part)
{
    if (part.IsEmpty() || !dynamic_cast<const TGeRoundFigure*>(&set_->GetBase())) {
        set_->AddInOrder(part);
        return;
    }
    const double first = set_->GetFullRange().start;
    const double last = first + geTurn;
    const double length = part.end - part.start;
    if (length > geTurn - geQuantum && !(part.startOpen && part.endOpen)) {
        set_->AddInOrder({first, last, false, true});
        return;
    }
    const double start = AngleFromStart(first, part.start);
    const double end = start + length;
    if (end < last - geQuantum) {
        set_->AddInOrder({start, end, part.startOpen, part.endOpen});
        return;
    }
    set_->AddInOrder({first, std::max(first, end - geTurn), false, part.endOpen});
    set_->AddInOrder({start, last, part.startOpen, true});
}

TGeIntersection TGeIntersection::InOwnParameter(const TGeIntersection& other) const
{
    const TGeGeomFigureBase& base = set_->GetBase();
    if (IsPoint(base))
        return {base, other.Contains(base.GetRefPoint())};

    const TGeGeomFigureBase& carrier = set_->GetSuperBase();
    const TGeGeomFigureBase& otherBase = other.set_->GetBase();
    const TGeGeomFigureBase& otherCarrier = other.set_->GetSuperBase();
    TGeIntersection common(carrier, false);
    if (other.IsEmpty())
        return common;
    if (IsPoint(otherBase)) {
        if (carrier.Contains(otherBase.GetRefPoint()))
            common.InsertFirstOrLastFigure(otherBase);
        return common;
    }
    if (AreOneCarrier(carrier, otherCarrier)) {
        const TGeLine* const line = AsExactly<TGeLine>(carrier);
        for (const TGeIntersectItem* item : WholePieces(*other.set_))
            common.Insert(line ? Carried(*item, static_cast<const TGeLine&>(otherCarrier), *line)
                               : item->GetWholePart());
        return common;
    }
    TGeIntersection crossings = otherCarrier.IntersectMeWithSuper(carrier);
    crossings.KeepOnly(other);
    return {carrier, crossings};
}

void TGeIntersection::KeepOnly(const TGeIntersection& withSameParameter)
{
    const std::vector<TGeAngularIntercept> own = set_->GetParts();
    const std::vector<TGeAngularIntercept> others = withSameParameter.set_->GetParts();
    MakePrivate();
    set_->SetEmpty();
    for (const TGeAngularIntercept& part : own)
        for (const TGeAngularIntercept& other : others)
            set_->AddInOrder(part * other);
}

TGeIntersection& TGeIntersection::operator+=(const TGeIntersection& other)
{
    const TGeIntersection added = InOwnParameter(other);
    MakePrivate();
    TGeIntersectIterator own(set_->GetHead());
    TGeIntersectIterator others(added.set_->GetHead());
    PlusEqual(own, others);
    return *this;
}

TGeIntersection& TGeIntersection::operator-=(const TGeIntersection& other)
{
    const TGeIntersection taken = InOwnParameter(other);
    MakePrivate();
    TGeIntersectIterator own(set_->GetHead());
    TGeIntersectIterator others(taken.set_->GetHead());
    MinusEqual(own, others);
    return *this;
}

TGeIntersection& TGeIntersection::operator*=(const TGeIntersection& other)
{
    KeepOnly(InOwnParameter(other));
    return *this;
}

TGeIntersection TGeIntersection::operator!() const
{
    return set_->GetBase() - *this;
}

bool TGeIntersection::Contains(const TDAPoint& p) const
{
    const TGeGeomFigureBase& base = set_->GetBase();
    return std::ranges::any_of(set_->GetParts(), [&](const TGeAngularIntercept& part) {
        const std::unique_ptr<TGeGeomFigureBase> piece(base.CreateAFigureByAI(part));
        if (piece->IsValid() || IsPoint(base))
            return piece->Contains(p);
        return base.Contains(p) && part.Holds(base.GetCIA(TGePoint(p))); // a circle less one point
    });
}

bool TGeIntersection::Contains(const TGeIntersection& other) const
{
    return (other - *this).IsEmpty();
}

void TGeIntersection::PlusEqual(TGeIntersectIterator& own, TGeIntersectIterator& other)
{
    while (!own.IsStopped() && !other.IsStopped()) {
        const TGeAngularIntercept added = set_->GetFullRange() * *other;
        if (added.IsEmpty() || own->Holds(added)) {
            other.Advance();
        } else if (own->EndsBefore(added)) {
            own.Advance();
        } else if (added.EndsBefore(*own)) {
            set_->AddBefore(new TGeIntersectItem(set_.Get(), added), own.Current());
            other.Advance();
        } else {
            own->SetPart(*own + added);
            while (!own->IsLast() && !own->EndsBefore(*own->GetNext())) {
                own->SetPart(*own + *own->GetNext());
                set_->Detach(own->GetNext());
            }
            other.Advance();
        }
    }
    PlusEqualWhenStopped(own, other);
}

void TGeIntersection::PlusEqualWhenStopped(TGeIntersectIterator& own, TGeIntersectIterator& other)
{
    for (; own.IsStopped() && !other.IsStopped(); other.Advance())
        set_->AddInOrder(set_->GetFullRange() * *other);
}

void TGeIntersection::MinusEqual(TGeIntersectIterator& own, TGeIntersectIterator& other)
{
    while (!own.IsStopped() && !other.IsStopped()) {
        if (other->EndsBefore(*own)) {
            other.Advance();
        } else if (own->EndsBefore(*other)) {
            own.Advance();
        } else if (own->HoldsWellInside(*other)) {
            const TGeAngularIntercept behind = own->Behind(*other);
            own->SetPart(own->Before(*other));
            if (!behind.IsEmpty())
                set_->AddAfter(new TGeIntersectItem(set_.Get(), behind), own.Current());
            other.Advance();
        } else {
            own->SetPart(*own - *other);
            if (own->IsEmpty())
                set_->Detach(own.Current());
            else if (!own->EndsBefore(*other))
                other.Advance();
        }
    }
}
