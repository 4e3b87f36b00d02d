#pragma once

#include "gliv/core/region.h"

// A lens around its reference point, with the optical axis along y = 0. Its surfaces are parabolas.
class TOptLens : public TRgn
{
public:
    TOptLens(TObj* parent, int id, const TPoint& vertex, double leftCurv, double rightCurv, int halfHeight,
             int halfThickness, TColor color);
    void Show(TDC& dc) const override;
    bool Contains(const TPoint& p) const override { return GetRoughRect().Contains(p); }
    TRect GetRoughRect() const override;

    // Where the surfaces are at a height.
    int GetLeftX(int y) const { return -Reach(leftCurv, y); }
    int GetRightX(int y) const { return Reach(rightCurv, y); }

    TColor color;
    double leftCurv, rightCurv; // in 1/pixel: positive is convex, negative concave
    int halfHeight;
    int halfThickness; // where the lens is thinnest

private:
    int Reach(double curvature, int y) const;
};
