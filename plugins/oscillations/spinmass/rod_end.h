#pragma once

#include "gliv/core/geometry.h"
#include "gliv/core/region.h"
#include "plugins/shared/drawing/circles.h"

// The near end of a cylinder that lies along the diagonal, as a handle; the field draws it. Its reference
// point is its middle, which stands `shift` pixels to the left of the cylinder's centre and as many below.
class TSLNRodEnd : public TRgn
{
public:
    TSLNRodEnd(TObj* field, int id, int dragId, const TPoint& centre, const TIntRange& shifts);
    void Show(TDC&) const override {}
    bool Contains(const TPoint& p) const override;
    TRect GetRoughRect() const override { return SquareAround({}, radius_); }

    void Place(int shift, int radius);

private:
    TPoint centre_;
    int radius_ = 0;
};
