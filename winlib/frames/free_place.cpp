#include "winlib/frames/free_place.h"

#include <algorithm>
#include <limits>
#include <set>

void TFreePlace::Take(const std::vector<TRect>& shape, const TPoint& corner)
{
    for (const TRect& part : shape)
        taken_.push_back({part.OffsetBy(corner), 1});
}

void TFreePlace::Avoid(const TRect& inFront)
{
    taken_.push_back({inFront, 1e6});
}

// Along one direction. At its best place the shape touches a wall or something else.
std::vector<int> TFreePlace::Candidates(const std::vector<TRect>& shape, int TRect::*low,
                                        int TRect::*high) const
{
    TRect around;
    for (const TRect& part : shape)
        around |= part;
    const int first = room_.*low - around.*low;
    const int last = std::max(first, room_.*high - around.*high);
    std::set<int> places{first, last};
    for (const TTaken& taken : taken_) {
        for (const TRect& part : shape) {
            places.insert(std::clamp(taken.rect.*high - part.*low, first, last));
            places.insert(std::clamp(taken.rect.*low - part.*high, first, last));
        }
    }
    return {places.begin(), places.end()};
}

double TFreePlace::Covered(const std::vector<TRect>& shape, const TPoint& corner, double enough) const
{
    double covered = 0;
    for (const TTaken& taken : taken_) {
        for (const TRect& part : shape)
            if (const TRect both = part.OffsetBy(corner) & taken.rect; !both.IsEmpty())
                covered += taken.weight * both.Width() * both.Height();
        if (covered >= enough)
            break;
    }
    return covered;
}

TPoint TFreePlace::Find(const std::vector<TRect>& shape, TPrefer prefer) const
{
    const bool leftFirst = prefer == TPrefer::Left;
    const std::vector<int> xs = Candidates(shape, &TRect::left, &TRect::right);
    const std::vector<int> ys = Candidates(shape, &TRect::top, &TRect::bottom);
    TPoint best;
    double least = std::numeric_limits<double>::infinity();
    for (const int outer : leftFirst ? xs : ys) {
        for (const int inner : leftFirst ? ys : xs) {
            const TPoint corner = leftFirst ? TPoint(outer, inner) : TPoint(inner, outer);
            if (const double covered = Covered(shape, corner, least); covered < least) {
                least = covered;
                best = corner;
            }
        }
    }
    return best;
}
