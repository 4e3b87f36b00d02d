#pragma once

#include "gliv/core/region.h"

// A spherical or flat mirror whose pole is its reference point, with the optical axis along y = 0. With a
// positive curvature its centre lies to the left.
class TOptMirror : public TRgn
{
public:
    TOptMirror(TObj* parent, int id, const TPoint& vertex, double curvature, int halfHeight);
    void Show(TDC& dc) const override;
    bool Contains(const TPoint& p) const override { return GetRoughRect().Contains(p); }
    TRect GetRoughRect() const override;

    void SetCurv(double value) { curvature = value; }
    void SetRadius(double radius);    // of its rim: it becomes a flat mirror of this half height
    double GetCoordX(double y) const; // of the surface; beyond the sphere, of its centre

    double curvature; // 1 / R, in 1/pixel
    int halfHeight;

private:
    int GetRimX() const;
};
