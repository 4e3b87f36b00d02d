#include "gliv_ext/gliv_opt/opt_ray.h"

#include "gliv/core/object_window.h"
#include "winlib/values/numbers.h"

#include <cmath>

TOptRay::TOptRay(TObj* parent, int id, const TPoint& start, const TPoint& vector, TColor color,
                 bool withPointer, double pointerFraction, int headSize)
    : TThinArrow(parent, start, vector, color, headSize), TAutoObjBase(this, id, nullptr),
      pointerPos(pointerFraction), showPointer(withPointer)
{
}

void TOptRay::Show(TDC& dc) const
{
    if (!AreDataShown())
        return;
    const TPenSaver saver(dc);
    dc.SelectObject(*arrowPen_);
    DrawLine(dc, {}, vector_);
    if (showPointer)
        DrawPointer(dc, {}, {TruncInt(vector_.x * pointerPos), TruncInt(vector_.y * pointerPos)}, headSize_);
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
}

void TOptRay::GoThruThePoint(double x, double y)
{
    GoThruThePoints(refPoint.x, refPoint.y, x, y);
}

void TOptRay::GoThruThePoints(double x1, double y1, double x2, double y2)
{
    SetVector(length_, static_cast<float>(std::atan2(y1 - y2, x2 - x1)));
}
