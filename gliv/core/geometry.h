#pragma once

#include "winlib/values/geometry.h"

#include <span>

struct TIntRange {
    int first = 0;
    int second = 0;
    constexpr int Clamp(int v) const { return v > second ? second : v < first ? first : v; }
    constexpr bool operator==(const TIntRange&) const = default;
};

// What RfSetRange of bands and number boxes takes.
struct TSetRangeStruct {
    double low = 0;
    double high = 0;
};

struct TFraction {
    int numerator = 1;
    int denominator = 1;
};

// Angles count counter-clockwise, although the screen's y axis points down.

// The direction of a vector, brought into the turn that starts at `from`. That of (0, 0) is 0.
double Angle(const TPoint& vector, double from);
TPoint PointFrom(double length, double angle);

// The nearest point of the segment a–b.
TPoint GetNearestPoint(const TPoint& p, const TPoint& a, const TPoint& b);

// Drawing contexts cut coordinates here. It lies far outside every window, and sums of a few stay in range.
inline constexpr int farAway = 1 << 29;
TPoint CutFarPoint(const TPoint& p);
// Around the points' pixels, cut likewise.
TRect BoundingBox(std::span<const TPoint> points);

int GetTwoDigitNumber(const char* digits);
int RoundUpToMultiple(int a, int b); // b > 0
int RoundDownToMultiple(int a, int b);
