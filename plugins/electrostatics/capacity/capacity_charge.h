#pragma once

#include "gliv/core/mouse_regions.h"

class TThickArrow;

// Keeps the probe inside the picture and off the plates.
class TCapacityConvertor : public TMouseOperatingRgn::TPointConvertor
{
public:
    explicit TCapacityConvertor(const TSize& picture) : size_(picture) {}
    TPoint GetNearestPoint(const TPoint& p) const override;

private:
    TSize size_;
};

// The probe: a disc that can be dragged, with the arrow of the force on it.
class TCapacityCharge : public TRectRgn
{
public:
    TCapacityCharge(TObjWindow* picture, const TPoint& place);
    void Show(TDC& dc) const override;

    void SetCharge(double charge) { charge_ = charge; } // its sign gives the colour
    TThickArrow& Arrow() const { return *arrow_; }

private:
    TCapacityConvertor convertor_;
    TThickArrow* arrow_;
    const TRgn* arrowLabel_;
    double charge_ = 0;
};
