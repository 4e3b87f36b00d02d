#include "plugins/oscillations/spinmass/rod_end.h"

#include "gliv/core/mouse_regions.h"
#include "plugin_frame/dimensions.h"

TSLNRodEnd::TSLNRodEnd(TObj* field, int id, int dragId, const TPoint& centre, const TIntRange& shifts)
    : TRgn(field, id, {}), centre_(centre)
{
    constexpr int play = 10;
    const TRect room(-shifts.second, shifts.first, -shifts.first, shifts.second);
    new TInRectDND(this, dragId, room.InflatedBy(play, play).OffsetBy(centre));
}

bool TSLNRodEnd::Contains(const TPoint& p) const
{
    return PointDistance(p, {}) <= radius_;
}

void TSLNRodEnd::Place(int shift, int radius)
{
    refPoint = centre_.OffsetBy(-shift, shift);
    radius_ = radius;
}
