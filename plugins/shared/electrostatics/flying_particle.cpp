#include "plugins/shared/electrostatics/flying_particle.h"

#include "gliv/core/drawing.h"
#include "gliv/core/object_window.h"
#include "qlmislib/colours.h"

TFlyingParticle::TFlyingParticle(TObj* parent, TColor color, int radius)
    : TSaveRestore(parent, parent->GetId(), {}, {-radius, -radius, radius + 1, radius + 1}), color_(color)
{
}

void TFlyingParticle::Show(TDC& dc) const
{
    Save(dc);
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColour::frg));
    dc.SelectObject(TBrush(color_));
    dc.Ellipse(*this);
    GetObjWindow()->AddUpdatedRect(dc, *this);
}

void TFlyingParticle::DrawTrace(TDC& dc, const TPoint& from, const TPoint& to) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(color_));
    DrawLine(dc, from, to);
    GetObjWindow()->AddUpdatedRect(dc, TRect(from, to).Normalized().InflatedBy(1, 1));
}
