#pragma once

#include "winlib/values/geometry.h"
#include "winlib/values/numbers.h"

// Where a line from inside ends: at `to`, or before it on one of the four sides.
inline TPoint CutLine(const TPoint& from, const TPoint& to, const TRect& sides)
{
    const auto partWithin = [](int start, int end, int low, int high) {
        const int side = std::clamp(end, std::min(low, start), std::max(high, start));
        return side == end ? 1 : double(side - start) / (end - start);
    };
    const double part = std::min(partWithin(from.x, to.x, sides.left, sides.right),
                                 partWithin(from.y, to.y, sides.top, sides.bottom));
    return from.OffsetBy(RoundInt(part * (to.x - from.x)), RoundInt(part * (to.y - from.y)));
}
