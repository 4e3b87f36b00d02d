#pragma once

#include "plugins/shared/electrostatics/field_region.h"

// The magnetic field: crosses where it points into the screen, dots where it comes out.
class TSpeedfilterFluxlines : public TFieldRegion
{
public:
    TSpeedfilterFluxlines(TObj* parent, const TPoint& centre, const TSize& size, double induction);
    void Show(TDC& dc) const override;

private:
    uint crossHalf_;
};

// A screen with a slit on the axis. Its reference point is the middle of its left face.
class TSpeedfilterCollimator : public TRectRgn
{
public:
    TSpeedfilterCollimator(TObj* parent, int x);
    void Show(TDC& dc) const override;

private:
    int slit_;
};
