#include "plugins/electrostatics/potentialmap/electric_probe.h"

#include "gliv/core/object_window.h"
#include "plugin_frame/dimensions.h"
#include "plugins/electrostatics/potentialmap/point_charges.h"
#include "plugins/electrostatics/potentialmap/resources.h"

bool TElePointCnvt::Accepts(const TPoint& p) const
{
    const auto isClearOf = [&](const TAxisCharge& charge) {
        return PointDistance(p, {size_.cx / 2 + charge.x, size_.cy / 2}) > 5;
    };
    return TRect(TPoint(), size_).InflatedBy(-2, -2).Contains(p) && isClearOf(charges_.first) &&
           (charges_.single || isClearOf(charges_.second));
}

TPoint TElePointCnvt::GetNearestPoint(const TPoint& p) const
{
    if (Accepts(p))
        lastAccepted_ = p;
    return lastAccepted_;
}

TElectricPNC::TElectricPNC(TObjWindow* picture, const TPointCharges& charges)
    : TElePointCnvt(picture->Size(), charges), TPointAndClick(picture, ID_PROBE, {10, 10}, *this)
{
}
