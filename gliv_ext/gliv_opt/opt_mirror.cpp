#include "gliv_ext/gliv_opt/opt_mirror.h"

#include "gliv/core/drawing.h"
#include "gliv/core/object_window.h"
#include "winlib/values/numbers.h"

#include <cmath>

constexpr int penWidth = 3;

TOptMirror::TOptMirror(TObj* parent, int id, const TPoint& vertex, double curv, int heightHalf)
    : TRgn(parent, id, vertex), curvature(curv), halfHeight(heightHalf)
{
}

void TOptMirror::SetRadius(double radius)
{
    halfHeight = TruncInt(radius);
    curvature = 0;
}

// The circle through the pole around (−R, 0), in a form that stays exact for a nearly flat mirror:
//   x = ±√(R² − y²) − R = −c·y² / (1 + √(1 − c²y²))      c = 1/R
double TOptMirror::GetCoordX(double y) const
{
    const double sine = curvature * y;
    if (std::abs(sine) >= 1)
        return -1 / curvature;
    return 0 - sine * y / (1 + std::sqrt(1 - sine * sine));
}

int TOptMirror::GetRimX() const
{
    return RoundInt(GetCoordX(halfHeight));
}

void TOptMirror::Show(TDC& dc) const
{
    GetObjWindow()->AddUpdatedRoughRect(dc, this);
    const TPenSaver saver(dc);
    dc.SelectObject(TPen(TColor::LtCyan, penWidth));
    const TPoint top(GetRimX(), -halfHeight), bottom(top.x, halfHeight);
    if (top.x == 0) // flat, or bent by less than a pixel
        return DrawLine(dc, top, bottom);
    const double radius = 1 / curvature;
    if (radius > 0)
        dc.Arc({TruncInt(-2 * radius), TruncInt(-radius), 1, TruncInt(radius + 1)}, bottom, top);
    else
        dc.Arc({0, TruncInt(-radius), TruncInt(1 - 2 * radius), TruncInt(radius + 1)}, top, bottom);
}

TRect TOptMirror::GetRoughRect() const
{
    if (curvature == 0)
        return {-2, -halfHeight - 2, 3, halfHeight + 3};
    return TRect(GetRimX(), -halfHeight, 0, halfHeight).Normalized().InflatedBy(penWidth, penWidth);
}
