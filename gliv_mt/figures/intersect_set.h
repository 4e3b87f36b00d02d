#pragma once

#include "gliv_mt/figures/figure.h"
#include "qlmislib/pointers.h"

#include <vector>

class TGeIntersectIterator;
class TGeIntersectSet;

// One piece of a set. The pieces of a set form a ring, in the order of their parameter.
class TGeIntersectItem : public TGeAngularIntercept
{
public:
    TGeIntersectItem(TGeIntersectSet* set, const TGeAngularIntercept& part);
    TGeIntersectItem(TGeIntersectSet* set, const TGeGeomFigureBase& figure); // which lies on the set's base
    TGeIntersectItem(TGeIntersectSet* set, const TGeGeomFigureBase* figure) : TGeIntersectItem(set, *figure)
    {
    }
    TGeIntersectItem(const TGeIntersectItem&) = delete;

    void SetPart(const TGeAngularIntercept& part) { TGeAngularIntercept::operator=(part); }
    TGeIntersectSet* GetSet() const { return set_; }
    TGeIntersectItem* GetNext() const { return next_; }
    TGeIntersectItem* GetPrevious() const { return previous_; }
    bool IsLast() const;

    // This is the first piece of a circle, and the last one runs on into it across the start angle.
    bool ShouldConnectArcs() const;
    TGeAngularIntercept GetWholePart() const; // of both pieces then
    TCountingPtr<TGeGeomFigureBase> GetTheFigure() const;

    void MergeAfterMe(TGeIntersectItem* other); // the set counts and owns it from now on
    void OnDetach(); // leaves the set, and is the caller's; iterators on it go on to the next one

private:
    friend class TGeIntersectSet;

    TGeIntersectItem* next_ = this;
    TGeIntersectItem* previous_ = this;
    TGeIntersectSet* set_;
};

// Pieces of one figure, the base. It owns its items, and deletes those that are detached.
class TGeIntersectSet
{
public:
    TGeIntersectSet(const TGeGeomFigureBase* base, bool full);
    virtual ~TGeIntersectSet() { SetEmpty(); }
    virtual TGeIntersectSet* Clone() const;

    const TGeGeomFigureBase& GetBase() const { return *base_; }
    const TGeGeomFigureBase& GetSuperBase() const { return *superBase_; }
    const TGeAngularIntercept& GetFullRange() const { return fullRange_; }
    TGeIntersectItem* GetHead() const { return head_; } // null when it is empty
    int GetCount() const { return count_; }
    std::vector<TGeAngularIntercept> GetParts() const;
    bool IsFull() const;

    void AddAfter(TGeIntersectItem* item, TGeIntersectItem* after) { after->MergeAfterMe(item); }
    void AddBefore(TGeIntersectItem* item, TGeIntersectItem* before);
    void AddAtHead(TGeIntersectItem* item);
    void AddAtTail(TGeIntersectItem* item);
    void AddInOrder(const TGeAngularIntercept& part); // nothing is merged
    void Detach(TGeIntersectItem* item);
    void DetachAtHead() { Detach(head_); }
    void DetachAtTail() { Detach(head_->previous_); }
    void SetEmpty();

private:
    friend class TGeIntersectItem;
    friend class TGeIntersectIterator;

    std::unique_ptr<TGeGeomFigureBase> base_;
    std::unique_ptr<TGeGeomFigureBase> superBase_;
    TGeAngularIntercept fullRange_;
    TGeIntersectItem* head_ = nullptr;
    int count_ = 0;
    std::vector<TGeIntersectIterator*> iterators_;
};

// Goes round the ring. It must not outlive its set.
class TGeIntersectIterator
{
public:
    explicit TGeIntersectIterator(TGeIntersectItem* item); // stopped at once without one
    ~TGeIntersectIterator() { OnGoingAway(); }
    TGeIntersectIterator(const TGeIntersectIterator&) = delete;

    // Between these two it is moved on when its item is detached.
    void OnComingIn();
    void OnGoingAway();

    TGeIntersectItem* Current() const { return current_; }
    TGeIntersectItem& operator*() const { return *current_; }
    TGeIntersectItem* operator->() const { return current_; }

    TGeIntersectIterator& operator++() { return *this += 1; }
    TGeIntersectIterator& operator--() { return *this -= 1; }
    TGeIntersectIterator& operator+=(int steps);
    TGeIntersectIterator& operator-=(int steps) { return *this += -steps; }

    // For a walk from the first item to the last one.
    void Advance();
    bool IsStopped() const { return stopped_ || !current_; }

private:
    friend class TGeIntersectItem;

    TGeIntersectSet* set_;
    TGeIntersectItem* current_;
    bool stopped_ = false;
};
