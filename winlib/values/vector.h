#pragma once

#include "winlib/values/geometry.h"
#include "winlib/values/numbers.h"

#include <cmath>

// A vector of the plane in real units: metres, newtons, pixels. Which way y points is the user's affair.
struct TVector {
    double x = 0;
    double y = 0;

    constexpr bool operator==(const TVector&) const = default;
    constexpr TVector operator+(const TVector& v) const { return {x + v.x, y + v.y}; }
    constexpr TVector operator-(const TVector& v) const { return {x - v.x, y - v.y}; }
    constexpr TVector operator-() const { return {-x, -y}; }
    constexpr TVector operator*(double factor) const { return {x * factor, y * factor}; }
    constexpr TVector operator/(double divisor) const { return {x / divisor, y / divisor}; }
    constexpr TVector& operator+=(const TVector& v) { return *this = *this + v; }
    constexpr TVector& operator-=(const TVector& v) { return *this = *this - v; }

    double Length() const { return std::hypot(x, y); }
    // Of length 1; (0, 0) has no direction and stays.
    TVector Direction() const { return x == 0 && y == 0 ? *this : *this / Length(); }
};

constexpr TVector operator*(double factor, const TVector& v)
{
    return v * factor;
}
constexpr double Dot(const TVector& a, const TVector& b)
{
    return a.x * b.x + a.y * b.y;
}

// Of length 1, at an angle in radians from the x axis towards the y axis.
inline TVector Towards(double angle)
{
    return {std::cos(angle), std::sin(angle)};
}
// A quarter turn on in the same sense: to the left where y points up.
constexpr TVector Across(const TVector& v)
{
    return {-v.y, v.x};
}

// Between vectors in pixels and whole pixels.
constexpr TVector AsVector(const TPoint& p)
{
    return {double(p.x), double(p.y)};
}
inline TPoint RoundPoint(const TVector& v)
{
    return {RoundInt(v.x), RoundInt(v.y)};
}
inline TPoint TruncPoint(const TVector& v)
{
    return {TruncInt(v.x), TruncInt(v.y)};
}
// Rounded, from y upwards to the screen's y downwards.
inline TPoint ScreenOffset(const TVector& upwards)
{
    return {RoundInt(upwards.x), -RoundInt(upwards.y)};
}
