#include "plugins/kinematics/vectors/net.h"

#include "gliv/core/drawing.h"
#include "gliv/core/geometry.h"
#include "qlmislib/colours.h"

TNet::TNet(TObj* parent, const TPoint& refPoint, const TRect& rect, const TSize& step)
    : TRectRgn(parent, parent->GetId(), refPoint, rect), step_(step)
{
}

void TNet::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::bkGray));
    const TPoint first(RoundUpToMultiple(left, step_.cx), RoundUpToMultiple(top, step_.cy));
    const TPoint last(RoundDownToMultiple(right, step_.cx), RoundDownToMultiple(bottom, step_.cy));
    for (int x = first.x; x <= last.x; x += step_.cx) {
        dc.MoveTo(x, first.y);
        dc.LineTo(x, last.y);
    }
    for (int y = first.y; y <= last.y; y += step_.cy) {
        dc.MoveTo(first.x, y);
        dc.LineTo(last.x + 1, y);
    }
}
