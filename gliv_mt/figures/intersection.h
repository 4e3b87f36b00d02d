#pragma once

#include "gliv_mt/figures/intersect_set.h"

// A set of points of one figure, the base: single points and stretches. Of the other operand only what lies
// on the base counts, so the result is a set on the same base. Copies share their pieces until one changes.
//
//     for (const auto& crossing : (line * circle).GetPieces()) …
//
// A sum joins pieces that have a point in common: [0, 1] and (1, 2] stay two.
// Along a line the tolerance is 1e-6 units near the origin, and grows with the distance.
class TGeIntersection
{
public:
    using TFigurePtr = TCountingPtr<TGeGeomFigureBase>;

    TGeIntersection(const TGeGeomFigureBase& base, bool full);
    TGeIntersection(const TGeGeomFigureBase& base, const TGeGeomFigureBase& figure); // what they share
    TGeIntersection(const TGeGeomFigureBase& base, const TFigurePtr& figure);
    TGeIntersection(const TGeGeomFigureBase& base, const TGeIntersection& lyingOnBase);
    virtual ~TGeIntersection() = default;
    // Points that were computed to lie on the carrier: they aren't tested again.
    static TGeIntersection OfCrossings(const TGeGeomFigureBase& carrier, const std::vector<TDAPoint>& points);

    const TGeIntersectSet& GetSet() const { return *set_; }
    bool IsEmpty() const { return set_->GetCount() == 0; }
    std::vector<TFigurePtr> GetPieces() const; // in the order of the parameter

    void InsertFirstOrLastFigure(const TGeGeomFigureBase& lyingOnBase); // nothing is merged

    TGeIntersection& operator+=(const TGeIntersection& other);
    TGeIntersection& operator-=(const TGeIntersection& other);
    TGeIntersection& operator*=(const TGeIntersection& other);
    TGeIntersection& operator+=(const TGeGeomFigureBase& figure) { return *this += {figure, true}; }
    TGeIntersection& operator-=(const TGeGeomFigureBase& figure) { return *this -= {figure, true}; }
    TGeIntersection& operator*=(const TGeGeomFigureBase& figure) { return *this *= {figure, true}; }
    TGeIntersection operator!() const; // the rest of the base

    virtual bool Contains(const TDAPoint& p) const;
    virtual bool Contains(const TGeGeomFigureBase& figure) const { return Contains({figure, true}); }
    virtual bool Contains(const TGeIntersection& other) const;

    // The walks of the operators, over this set and one with the same parameter.
    void PlusEqual(TGeIntersectIterator& own, TGeIntersectIterator& other);
    void PlusEqualWhenStopped(TGeIntersectIterator& own, TGeIntersectIterator& other);
    void MinusEqual(TGeIntersectIterator& own, TGeIntersectIterator& other);

private:
    void MakePrivate();
    void Insert(const TGeAngularIntercept& part);
    void KeepOnly(const TGeIntersection& withSameParameter);
    TGeIntersection InOwnParameter(const TGeIntersection& other) const; // what of it lies on the carrier

    TCountingPtr<TGeIntersectSet> set_;
};

// Either operand is a set or a figure, which stands for all its points.
template <class T>
concept GePoints = std::derived_from<T, TGeIntersection> || std::derived_from<T, TGeGeomFigureBase>;

template <GePoints T>
TGeIntersection PointsOf(const T& operand)
{
    if constexpr (std::derived_from<T, TGeIntersection>)
        return operand;
    else
        return {operand, true};
}

TGeIntersection operator+(const GePoints auto& a, const GePoints auto& b)
{
    return PointsOf(a) += b;
}

TGeIntersection operator-(const GePoints auto& a, const GePoints auto& b)
{
    return PointsOf(a) -= b;
}

TGeIntersection operator*(const GePoints auto& a, const GePoints auto& b)
{
    return PointsOf(a) *= b;
}
