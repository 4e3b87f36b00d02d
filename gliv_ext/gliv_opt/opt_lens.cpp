#include "gliv_ext/gliv_opt/opt_lens.h"

#include "gliv/core/drawing.h"
#include "gliv/core/geometry.h"
#include "gliv/core/object_window.h"
#include "winlib/values/numbers.h"

TOptLens::TOptLens(TObj* parent, int id, const TPoint& vertex, double left, double right, int heightHalf,
                   int thicknessHalf, TColor glass)
    : TRgn(parent, id, vertex), color(glass), leftCurv(left), rightCurv(right), halfHeight(heightHalf),
      halfThickness(thicknessHalf)
{
}

// How far a surface lies from the middle plane, in pixels, with R = 1 / curvature:
//   convex    d + (h² − y²) / R
//   concave   d − y² / R
int TOptLens::Reach(double curvature, int y) const
{
    if (curvature == 0)
        return halfThickness;
    const double radius = 1 / curvature;
    const double ySquared = double(y) * y;
    const double reach = radius > 0 ? (double(halfHeight) * halfHeight - ySquared) / radius + halfThickness
                                    : double(halfThickness) - RoundInt(ySquared / radius);
    return TIntRange{-farAway, farAway}.Clamp(TruncInt(reach));
}

void TOptLens::Show(TDC& dc) const
{
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
    const TPenSaver saver(dc);
    dc.SelectObject(TPen(color));
    for (int y = -halfHeight; y <= halfHeight; ++y)
        DrawLine(dc, {GetLeftX(y), y}, {GetRightX(y) + 1, y});
}

TRect TOptLens::GetRoughRect() const
{
    return {GetLeftX(leftCurv > 0 ? 0 : halfHeight), -halfHeight,
            GetRightX(rightCurv > 0 ? 0 : halfHeight) + 1, halfHeight + 1};
}
