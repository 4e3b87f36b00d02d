#pragma once

#include "winlib/values/geometry.h"
#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

// From the units of a model to the pixels of what draws it.
struct TOCoorder {
    TPoint origin; // the pixel of (0, 0)
    TVector scale; // pixels per unit; y is negative where the model's y points up

    TPoint Point(const TVector& p) const
    {
        return {RoundInt(p.x * scale.x + origin.x), RoundInt(p.y * scale.y + origin.y)};
    }
    TPoint Offset(const TVector& v, double factor = 1) const
    {
        return {RoundInt(v.x * scale.x * factor), RoundInt(v.y * scale.y * factor)};
    }
    TVector World(const TPoint& p) const { return {(p.x - origin.x) / scale.x, (p.y - origin.y) / scale.y}; }
};

// The same for a whole window, with y upwards: `corner` is what its top left corner shows.
struct TWCoorder : TOCoorder {
    TWCoorder(const TRect& window, double pixelsPerUnit, const TVector& corner)
        : TOCoorder{
              {Whole(window.left - corner.x * pixelsPerUnit), Whole(window.top + corner.y * pixelsPerUnit)},
              {pixelsPerUnit, -pixelsPerUnit}}
    {
    }

private:
    static int Whole(double pixels) { return TruncInt(pixels + 1e-9); } // 87.999… is 88
};
