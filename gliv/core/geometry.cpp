#include "gliv/core/geometry.h"

#include "winlib/values/numbers.h"

#include <algorithm>
#include <cmath>
#include <numbers>

double Angle(const TPoint& vector, double from)
{
    constexpr double turn = 2 * std::numbers::pi;
    const double angle = vector == TPoint() ? 0 : std::atan2(0.0 - vector.y, vector.x);
    return from + std::fmod(angle - from + turn, turn);
}

TPoint PointFrom(double length, double angle)
{
    return {RoundInt(length * std::cos(angle)), -RoundInt(length * std::sin(angle))};
}

// The foot of the perpendicular lies at a + t·d:  t = d·(p − a) / d²
TPoint GetNearestPoint(const TPoint& p, const TPoint& a, const TPoint& b)
{
    if (a == b)
        return a;
    const double dx = static_cast<double>(b.x) - a.x;
    const double dy = static_cast<double>(b.y) - a.y;
    const double t =
        (dx * (static_cast<double>(p.x) - a.x) + dy * (static_cast<double>(p.y) - a.y)) / (dx * dx + dy * dy);
    if (t < 0)
        return a;
    if (t > 1)
        return b;
    return {a.x + RoundInt(t * dx), a.y + RoundInt(t * dy)};
}

TPoint CutFarPoint(const TPoint& p)
{
    return {std::clamp(p.x, -farAway, farAway), std::clamp(p.y, -farAway, farAway)};
}

TRect BoundingBox(std::span<const TPoint> points)
{
    if (points.empty())
        return {};
    TRect box(points[0], points[0]);
    for (const TPoint& p : points) {
        box.left = std::min(box.left, p.x);
        box.top = std::min(box.top, p.y);
        box.right = std::max(box.right, p.x);
        box.bottom = std::max(box.bottom, p.y);
    }
    return {CutFarPoint(box.TopLeft()), CutFarPoint(box.BottomRight()).OffsetBy(1, 1)};
}

int GetTwoDigitNumber(const char* digits)
{
    return (digits[0] - '0') * 10 + (digits[1] - '0');
}

int RoundUpToMultiple(int a, int b)
{
    return -RoundDownToMultiple(-a, b);
}

int RoundDownToMultiple(int a, int b)
{
    const int rest = a % b;
    return rest < 0 ? a - rest - b : a - rest;
}
