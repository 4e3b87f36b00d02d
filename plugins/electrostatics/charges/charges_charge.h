#pragma once

#include "gliv/core/mouse_regions.h"

class TChargesCharge;

// Keeps a charge inside its window and clear of the two others.
class TChargesConvertor : public TMouseOperatingRgn::TPointConvertor
{
public:
    explicit TChargesConvertor(const TChargesCharge& charge) : charge_(charge) {}
    TPoint GetNearestPoint(const TPoint& p) const override;

    std::vector<const TChargesCharge*> others;

private:
    const TChargesCharge& charge_;
};

// A disc in the colour of its sign, with a label. It can be dragged.
class TChargesCharge : public TRectRgn
{
public:
    TChargesCharge(TObj* parent, int id, const TPoint& place, const double& value);
    void Show(TDC& dc) const override;
    void SetOthers(const TChargesCharge* first, const TChargesCharge* second);

private:
    double Crowding(const TPoint& labelPlace) const;
    TPoint LabelPlace() const; // of its middle, from the disc

    string label_;
    TChargesConvertor convertor_{*this};
    const double& value_;
};
