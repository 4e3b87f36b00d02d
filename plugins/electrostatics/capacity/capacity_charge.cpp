#include "plugins/electrostatics/capacity/capacity_charge.h"

#include "gliv/core/arrows.h"
#include "gliv/core/meta_text.h"
#include "gliv/core/object_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/capacity/plate_layout.h"
#include "plugins/electrostatics/capacity/resources.h"
#include "plugins/shared/electrostatics/charge_disc.h"
#include "plugins/shared/text/halo_label.h"
#include "qlmislib/colours.h"

// From a plate the disc is pushed to the nearer face.
TPoint TCapacityConvertor::GetNearestPoint(const TPoint& p) const
{
    constexpr int radius = 5;
    constexpr int middle = (plateOuterFace + plateInnerFace) / 2;
    constexpr int reach = plateInnerFace - middle + radius;
    TPoint place(std::clamp(p.x, radius, size_.cx - radius), std::clamp(p.y, radius, size_.cy - radius));
    if (place.x <= plateEnd - radius || place.x >= size_.cx - plateEnd + radius)
        return place;
    for (const int plate : {middle, size_.cy - middle})
        if (std::abs(place.y - plate) < reach)
            place.y = place.y <= plate ? plate - reach : plate + reach;
    return place;
}

TCapacityCharge::TCapacityCharge(TObjWindow* picture, const TPoint& place)
    : TRectRgn(picture, ID_PROBE, place, chargeDisc), convertor_(picture->Size())
{
    new TDragAndDrop(this, ID_PROBE_DRAG, convertor_);
    arrow_ = AddForceArrow(this);
    arrowLabel_ = new THaloArrowLabel(arrow_, TextOf(TEXT_FORCE));
}

void TCapacityCharge::Show(TDC& dc) const
{
    GetObjWindow()->AddUpdatedRect(dc, InflatedBy(15, 15));
    DrawChargeDisc(dc, charge_, TColour::bkGray);
    const string label = TextOf(TEXT_PROBE);
    const int y = refPoint.y + 12 > GetObjWindow()->Height() ? -5 : 4;
    const TPoint onTheRight{8, y};
    const TPoint onTheLeft{-14, y};
    constexpr uint align = TA_LEFT | TA_MIDDLE;
    const bool isTaken =
        TMetaTextEngine(label).GetBox(dc, onTheRight, align).Touches(arrowLabel_->GetRoughRect());
    const bool isCut = refPoint.x + 17 > GetObjWindow()->Width();
    DrawHaloText(dc, label, isTaken || isCut ? onTheLeft : onTheRight, TColour::frg, align);
}
