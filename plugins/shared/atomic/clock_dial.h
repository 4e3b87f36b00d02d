#pragma once

#include "gliv/core/ruler.h"

// A yellow dial on black with twelve divisions of a microsecond, and its reading in a box above it.
class TClockDial
{
public:
    TClockDial(const string& format, int boxHalfWidth);
    void Draw(TDC& dc, const TPoint& centre, double microseconds) const;
    TRect GetBounds(const TPoint& centre) const;

private:
    string format_;
    int boxHalfWidth_;
    TRRuler marks_;
};
