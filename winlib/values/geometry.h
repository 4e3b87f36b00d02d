#pragma once

#include <algorithm>
#include <cstdint>

struct TSize {
    int cx = 0;
    int cy = 0;

    constexpr TSize() = default;
    constexpr TSize(int width, int height) : cx(width), cy(height) {}

    constexpr bool operator==(const TSize&) const = default;
    constexpr TSize operator+(const TSize& s) const { return {cx + s.cx, cy + s.cy}; }
    constexpr TSize operator-(const TSize& s) const { return {cx - s.cx, cy - s.cy}; }
    constexpr TSize operator-() const { return {-cx, -cy}; }
};

struct TPoint {
    int x = 0;
    int y = 0;

    constexpr TPoint() = default;
    constexpr TPoint(int left, int top) : x(left), y(top) {}
    explicit constexpr TPoint(const TSize& s) : x(s.cx), y(s.cy) {}

    constexpr bool operator==(const TPoint&) const = default;
    constexpr TPoint operator+(const TPoint& p) const { return {x + p.x, y + p.y}; }
    constexpr TPoint operator-(const TPoint& p) const { return {x - p.x, y - p.y}; }
    constexpr TPoint operator+(const TSize& s) const { return {x + s.cx, y + s.cy}; }
    constexpr TPoint operator-(const TSize& s) const { return {x - s.cx, y - s.cy}; }
    constexpr TPoint operator-() const { return {-x, -y}; }
    constexpr TPoint& operator+=(const TPoint& p) { return *this = *this + p; }
    constexpr TPoint& operator-=(const TPoint& p) { return *this = *this - p; }
    constexpr TPoint OffsetBy(int dx, int dy) const { return {x + dx, y + dy}; }
};

// The columns left … right − 1 and the rows top … bottom − 1.
struct TRect {
    int left = 0;
    int top = 0;
    int right = 0;
    int bottom = 0;

    constexpr TRect() = default;
    constexpr TRect(int l, int t, int r, int b) : left(l), top(t), right(r), bottom(b) {}
    constexpr TRect(const TPoint& topLeft, const TPoint& bottomRight)
        : left(topLeft.x), top(topLeft.y), right(bottomRight.x), bottom(bottomRight.y)
    {
    }
    constexpr TRect(const TPoint& topLeft, const TSize& size)
        : left(topLeft.x), top(topLeft.y), right(topLeft.x + size.cx), bottom(topLeft.y + size.cy)
    {
    }

    constexpr bool operator==(const TRect&) const = default;

    constexpr int Width() const { return right - left; }
    constexpr int Height() const { return bottom - top; }
    constexpr TSize Size() const { return {Width(), Height()}; }
    constexpr TPoint TopLeft() const { return {left, top}; }
    constexpr TPoint BottomRight() const { return {right, bottom}; }
    constexpr TPoint TopRight() const { return {right, top}; }
    constexpr TPoint BottomLeft() const { return {left, bottom}; }

    constexpr bool IsNull() const { return left == 0 && top == 0 && right == 0 && bottom == 0; }
    constexpr bool IsEmpty() const { return right <= left || bottom <= top; }
    constexpr bool Contains(const TPoint& p) const
    {
        return p.x >= left && p.x < right && p.y >= top && p.y < bottom;
    }
    constexpr bool Contains(const TRect& r) const
    {
        return r.left >= left && r.top >= top && r.right <= right && r.bottom <= bottom;
    }
    constexpr bool Touches(const TRect& r) const // an empty rectangle touches nothing
    {
        return std::max(left, r.left) < std::min(right, r.right) &&
               std::max(top, r.top) < std::min(bottom, r.bottom);
    }

    constexpr TRect OffsetBy(int dx, int dy) const { return {left + dx, top + dy, right + dx, bottom + dy}; }
    constexpr TRect OffsetBy(const TPoint& d) const { return OffsetBy(d.x, d.y); }
    constexpr TRect InflatedBy(int dx, int dy) const
    {
        return {left - dx, top - dy, right + dx, bottom + dy};
    }
    constexpr TRect Normalized() const
    {
        return {std::min(left, right), std::min(top, bottom), std::max(left, right), std::max(top, bottom)};
    }

    // The common part; all zero when there is none.
    constexpr TRect operator&(const TRect& r) const
    {
        TRect common{std::max(left, r.left), std::max(top, r.top), std::min(right, r.right),
                     std::min(bottom, r.bottom)};
        return common.IsEmpty() ? TRect() : common;
    }
    constexpr TRect& operator&=(const TRect& r) { return *this = *this & r; }

    // The rectangle around both. An all-zero rectangle counts as nothing, on either side.
    constexpr TRect operator|(const TRect& r) const
    {
        if (r.IsNull())
            return *this;
        if (IsNull())
            return r;
        return {std::min(left, r.left), std::min(top, r.top), std::max(right, r.right),
                std::max(bottom, r.bottom)};
    }
    constexpr TRect& operator|=(const TRect& r) { return *this = *this | r; }
};
