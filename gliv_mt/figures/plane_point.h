#pragma once

#include "gliv/core/graph_context.h"

#include <cmath>
#include <numbers>

// A point of the drawing plane, or the step between two. y points upwards; angles are radians,
// counter-clockwise from the x axis.
struct TDAPoint {
    // The tolerance of the whole kit: what differs by less is the same.
    static constexpr double DAPOINT_QUANTUM = 1e-9;

    double x = 0;
    double y = 0;

    constexpr TDAPoint() = default;
    constexpr TDAPoint(double abscissa, double ordinate) : x(abscissa), y(ordinate) {}
    constexpr TDAPoint(const TGraphPosition& p) : x(p.argument), y(p.value) {}
    constexpr operator TGraphPosition() const { return {x, y}; }

    constexpr TDAPoint operator+(const TDAPoint& p) const { return {x + p.x, y + p.y}; }
    constexpr TDAPoint operator-(const TDAPoint& p) const { return {x - p.x, y - p.y}; }
    constexpr TDAPoint operator*(double factor) const { return {x * factor, y * factor}; }
};

inline constexpr double geQuantum = TDAPoint::DAPOINT_QUANTUM;
inline constexpr double geAngleQuantum = 1e-11; // between directions
inline constexpr double geHalfTurn = std::numbers::pi;
inline constexpr double geTurn = 2 * geHalfTurn;

inline bool Coincide(const TDAPoint& a, const TDAPoint& b)
{
    return std::abs(a.x - b.x) < geQuantum && std::abs(a.y - b.y) < geQuantum;
}

inline double LengthOf(const TDAPoint& step)
{
    return std::hypot(step.x, step.y);
}

// That of no step at all is 0.
inline double DirectionOf(const TDAPoint& step)
{
    return Coincide(step, {}) ? 0 : std::atan2(step.y, step.x);
}

inline TDAPoint PolarStep(double length, double angle)
{
    return {length * std::cos(angle), length * std::sin(angle)};
}

inline TDAPoint Rotated(const TDAPoint& p, double angle)
{
    const TDAPoint unit = PolarStep(1, angle);
    return {p.x * unit.x - p.y * unit.y, p.x * unit.y + p.y * unit.x};
}

// The second one when both are equally far.
inline TDAPoint NearerOf(const TDAPoint& first, const TDAPoint& second, const TDAPoint& to)
{
    return LengthOf(first - to) < LengthOf(second - to) ? first : second;
}

// The angle, shifted by whole turns into [from, from + 2π).
inline double ReduceAngle(double from, double angle)
{
    const double beyond = std::fmod(angle - from, geTurn);
    const double reduced = from + (beyond < 0 ? beyond + geTurn : beyond);
    return reduced < from + geTurn ? reduced : from;
}

// The same for places on a circle: what rounding has put just before `from` counts as `from`.
inline double AngleFromStart(double from, double angle)
{
    const double reduced = ReduceAngle(from, angle);
    return reduced > from + geTurn - 2 * geQuantum ? from : reduced;
}
