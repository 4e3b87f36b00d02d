#pragma once

#include "gliv/core/arrows.h"
#include "gliv/core/property_objects.h"

// A ray of light: a line without a head, with a pointer along the way that shows where the light goes.
class TOptRay : public TThinArrow, public TAutoObjBase
{
public:
    TOptRay(TObj* parent, int id, const TPoint& start, const TPoint& vector, TColor color, bool showPointer,
            double pointerPos, int headSize);
    void Show(TDC& dc) const override;

    // Both turn the ray and keep its length. Points are in the parent's coordinates.
    void GoThruThePoint(double x, double y);
    void GoThruThePoints(double x1, double y1, double x2,
                         double y2); // the direction from the first to the second

    double pointerPos; // as a fraction of the vector
    bool showPointer;
};
