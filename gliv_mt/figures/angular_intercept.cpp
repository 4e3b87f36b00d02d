#include "gliv_mt/figures/angular_intercept.h"

#include "gliv_mt/figures/plane_point.h"

using TIntercept = TGeAngularIntercept;

static TIntercept Spanning(const TIntercept& from, const TIntercept& to)
{
    return {from.start, to.end, from.startOpen, to.endOpen};
}

double TIntercept::First() const
{
    return startOpen ? start + 2 * geQuantum : start;
}

double TIntercept::Last() const
{
    return endOpen ? end - 2 * geQuantum : end;
}

bool TIntercept::IsEmpty() const
{
    const double length = end - start;
    return std::isnan(length) || (length < geQuantum && (startOpen || endOpen));
}

bool TIntercept::Holds(double value) const
{
    return First() - geQuantum <= value && value <= Last() + geQuantum;
}

bool TIntercept::Holds(const TIntercept& other) const
{
    return Holds(other.First()) && Holds(other.Last());
}

bool TIntercept::HoldsWellInside(const TIntercept& other) const
{
    return First() + geQuantum < other.First() && other.Last() < Last() - geQuantum;
}

bool TIntercept::EndsBefore(const TIntercept& other) const
{
    return Last() + geQuantum < other.First();
}

TIntercept TIntercept::operator*(const TIntercept& other) const
{
    if (IsEmpty() || other.IsEmpty() || EndsBefore(other) || other.EndsBefore(*this))
        return {};
    return Spanning(First() < other.First() - geQuantum ? other : *this,
                    Last() > other.Last() + geQuantum ? other : *this);
}

TIntercept TIntercept::operator+(const TIntercept& other) const
{
    return Spanning(First() < other.First() - geQuantum ? *this : other,
                    Last() > other.Last() + geQuantum ? *this : other);
}

TIntercept TIntercept::operator-(const TIntercept& other) const
{
    if ((*this * other).IsEmpty())
        return *this;
    if (other.Holds(*this))
        return {};
    return other.Holds(First()) ? Behind(other) : Before(other);
}

TIntercept TIntercept::Before(const TIntercept& other) const
{
    return {start, other.start, startOpen, !other.startOpen};
}

TIntercept TIntercept::Behind(const TIntercept& other) const
{
    return {other.end, end, !other.endOpen, endOpen};
}
