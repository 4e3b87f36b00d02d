#pragma once

#include "winlib/draw/dc.h"

// Twice the radius wide: the centre is the top left corner of its pixel.
constexpr TRect SquareAround(const TPoint& centre, int radius)
{
    return TRect(centre, centre).InflatedBy(radius, radius);
}

// One pixel wider, so that the pixel lies in the very middle.
constexpr TRect SquareAroundPixel(const TPoint& pixel, int radius)
{
    return TRect(pixel, TSize(1, 1)).InflatedBy(radius, radius);
}

// The line alone, with the context's pen.
inline void DrawCircle(TDC& dc, const TRect& square)
{
    const TPoint start(square.right, (square.top + square.bottom) / 2);
    dc.Arc(square, start, start);
}
