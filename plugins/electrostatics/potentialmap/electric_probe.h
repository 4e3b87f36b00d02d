#pragma once

#include "gliv/core/mouse_regions.h"

struct TPointCharges;

// Accepts the points of the picture that are clear of its frame and of the charges; for any other it answers
// the last accepted one.
class TElePointCnvt : public TMouseOperatingRgn::TPointConvertor
{
public:
    TElePointCnvt(const TSize& picture, const TPointCharges& charges) : size_(picture), charges_(charges) {}
    TPoint GetNearestPoint(const TPoint& p) const override;
    bool Accepts(const TPoint& p) const;

private:
    TSize size_;
    const TPointCharges& charges_; // around the middle of the picture
    mutable TPoint lastAccepted_;
};

// The point where field and potential are read. It is not drawn.
class TElectricPNC : public TElePointCnvt, public TPointAndClick
{
public:
    TElectricPNC(TObjWindow* picture, const TPointCharges& charges);
    bool Contains(const TPoint& p) const override { return Accepts(p); }
};
