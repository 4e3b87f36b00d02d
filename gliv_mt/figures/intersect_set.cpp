#include "gliv_mt/figures/intersect_set.h"

#include "gliv_mt/figures/circle.h"

TGeIntersectItem::TGeIntersectItem(TGeIntersectSet* set, const TGeAngularIntercept& part)
    : TGeAngularIntercept(part), set_(set)
{
}

TGeIntersectItem::TGeIntersectItem(TGeIntersectSet* set, const TGeGeomFigureBase& figure)
    : TGeIntersectItem(set, set->GetBase().GetCIA(figure))
{
}

bool TGeIntersectItem::IsLast() const
{
    return next_ == set_->GetHead();
}

bool TGeIntersectItem::ShouldConnectArcs() const
{
    const TGeAngularIntercept& all = set_->GetFullRange();
    return AsExactly<TGeCircle>(set_->GetBase()) && this == set_->GetHead() && !IsLast() && !startOpen &&
           std::abs(start - all.start) < geAngleQuantum &&
           std::abs(previous_->end - all.end) < geAngleQuantum;
}

TGeAngularIntercept TGeIntersectItem::GetWholePart() const
{
    if (!ShouldConnectArcs())
        return *this;
    return {previous_->start, end + geTurn, previous_->startOpen, endOpen};
}

TCountingPtr<TGeGeomFigureBase> TGeIntersectItem::GetTheFigure() const
{
    TGeAngularIntercept part = GetWholePart();
    if (part.end - part.start < geQuantum) // rounding has parted the ends of a point
        part.end = part.start;
    return TCountingPtr(set_->GetBase().CreateAFigureByAI(part));
}

void TGeIntersectItem::MergeAfterMe(TGeIntersectItem* other)
{
    other->previous_ = this;
    other->next_ = next_;
    next_->previous_ = other;
    next_ = other;
    ++set_->count_;
}

void TGeIntersectItem::OnDetach()
{
    TGeIntersectItem* const heir = next_ == this ? nullptr : next_;
    for (TGeIntersectIterator* iterator : set_->iterators_) {
        if (iterator->current_ != this)
            continue;
        iterator->stopped_ |= IsLast();
        iterator->current_ = heir;
    }
    if (set_->head_ == this)
        set_->head_ = heir;
    previous_->next_ = next_;
    next_->previous_ = previous_;
    next_ = previous_ = this;
    --set_->count_;
}

TGeIntersectSet::TGeIntersectSet(const TGeGeomFigureBase* base, bool full)
    : base_(base->CreateCopy()), superBase_(base->CreateSuperBase()), fullRange_(base->GetCIA(*base))
{
    if (full)
        AddInOrder(fullRange_);
}

TGeIntersectSet* TGeIntersectSet::Clone() const
{
    auto* const copy = new TGeIntersectSet(base_.get(), false);
    for (const TGeAngularIntercept& part : GetParts())
        copy->AddAtTail(new TGeIntersectItem(copy, part));
    return copy;
}

std::vector<TGeAngularIntercept> TGeIntersectSet::GetParts() const
{
    std::vector<TGeAngularIntercept> parts;
    for (const TGeIntersectItem* item = head_; std::ssize(parts) < count_; item = item->next_)
        parts.push_back(*item);
    return parts;
}

bool TGeIntersectSet::IsFull() const
{
    TGeAngularIntercept rest = fullRange_;
    for (const TGeAngularIntercept& part : GetParts())
        rest = rest - part;
    return head_ && rest.IsEmpty();
}

void TGeIntersectSet::AddBefore(TGeIntersectItem* item, TGeIntersectItem* before)
{
    if (before == head_)
        AddAtHead(item);
    else
        AddAfter(item, before->previous_);
}

void TGeIntersectSet::AddAtHead(TGeIntersectItem* item)
{
    AddAtTail(item);
    head_ = item;
}

void TGeIntersectSet::AddAtTail(TGeIntersectItem* item)
{
    if (head_) {
        AddAfter(item, head_->previous_);
        return;
    }
    head_ = item;
    count_ = 1;
}

void TGeIntersectSet::AddInOrder(const TGeAngularIntercept& part)
{
    if (part.IsEmpty())
        return;
    auto* const item = new TGeIntersectItem(this, part);
    if (!head_ || part.EndsBefore(*head_)) {
        AddAtHead(item);
        return;
    }
    TGeIntersectItem* after = head_->previous_;
    while (part.EndsBefore(*after))
        after = after->previous_;
    AddAfter(item, after);
}

void TGeIntersectSet::Detach(TGeIntersectItem* item)
{
    item->OnDetach();
    delete item;
}

void TGeIntersectSet::SetEmpty()
{
    while (head_)
        DetachAtHead();
}

TGeIntersectIterator::TGeIntersectIterator(TGeIntersectItem* item)
    : set_(item ? item->GetSet() : nullptr), current_(item)
{
    OnComingIn();
}

void TGeIntersectIterator::OnComingIn()
{
    if (set_)
        set_->iterators_.push_back(this);
}

void TGeIntersectIterator::OnGoingAway()
{
    if (set_)
        std::erase(set_->iterators_, this);
}

TGeIntersectIterator& TGeIntersectIterator::operator+=(int steps)
{
    if (!current_)
        return *this;
    for (steps %= set_->GetCount(); steps > 0; --steps)
        current_ = current_->GetNext();
    for (; steps < 0; ++steps)
        current_ = current_->GetPrevious();
    return *this;
}

void TGeIntersectIterator::Advance()
{
    stopped_ |= current_->IsLast();
    current_ = current_->GetNext();
}
