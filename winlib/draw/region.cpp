#include "winlib/draw/region.h"

void TRegion::Take(std::vector<TRect> parts)
{
    box_ = TRect();
    if (!parts.empty())
        box_ = parts.front();
    for (const TRect& part : parts)
        box_ = {std::min(box_.left, part.left), std::min(box_.top, part.top),
                std::max(box_.right, part.right), std::max(box_.bottom, part.bottom)};
    if (parts.size() < 2)
        parts.clear();
    parts_ = std::move(parts);
}

void TRegion::Intersect(const TRect& r)
{
    if (parts_.empty()) {
        box_ &= r;
        return;
    }
    std::vector<TRect> left;
    for (const TRect& part : parts_)
        if (const TRect common = part & r; !common.IsEmpty())
            left.push_back(common);
    Take(std::move(left));
}

void TRegion::Exclude(const TRect& r)
{
    if (r.IsEmpty() || !box_.Touches(r))
        return;
    std::vector<TRect> left;
    const auto add = [&](const TRect& part) {
        if (!part.IsEmpty())
            left.push_back(part);
    };
    for (const TRect& part : Parts()) {
        const TRect hole = part & r;
        if (hole.IsEmpty()) {
            left.push_back(part);
            continue;
        }
        add({part.left, part.top, part.right, hole.top});
        add({part.left, hole.top, hole.left, hole.bottom});
        add({hole.right, hole.top, part.right, hole.bottom});
        add({part.left, hole.bottom, part.right, part.bottom});
    }
    Take(std::move(left));
}

void TRegion::Offset(const TPoint& d)
{
    box_ = IsEmpty() ? TRect() : box_.OffsetBy(d);
    for (TRect& part : parts_)
        part = part.OffsetBy(d);
}
