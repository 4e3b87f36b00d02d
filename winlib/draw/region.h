#pragma once

#include "winlib/values/geometry.h"

#include <span>
#include <vector>

// A set of pixels, kept as rectangles that don't overlap. One rectangle, nearly every region, takes no memory
// of its own.
class TRegion
{
public:
    TRegion() = default;
    explicit TRegion(const TRect& r) : box_(r.IsEmpty() ? TRect() : r) {}

    bool IsEmpty() const { return box_.IsEmpty(); }
    const TRect& Box() const { return box_; }
    bool IsBox() const { return parts_.empty(); }
    std::span<const TRect> Parts() const
    {
        if (!parts_.empty())
            return parts_;
        return {&box_, IsEmpty() ? 0u : 1u};
    }

    void Intersect(const TRect& r);
    void Exclude(const TRect& r);
    void Offset(const TPoint& d);

private:
    void Take(std::vector<TRect> parts);

    TRect box_;
    std::vector<TRect> parts_; // empty: the box is all
};
