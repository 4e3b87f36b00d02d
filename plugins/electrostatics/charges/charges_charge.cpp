#include "plugins/electrostatics/charges/charges_charge.h"

#include "gliv/core/geometry.h"
#include "gliv/core/meta_text.h"
#include "gliv/core/object_window.h"
#include "plugin_frame/dimensions.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/electrostatics/charge_disc.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

// The others and the edges push the point about until it rests. Where it finds no rest the charge stays.
TPoint TChargesConvertor::GetNearestPoint(const TPoint& p) const
{
    constexpr double clearance = 10;
    constexpr double margin = 7;
    constexpr int mostPasses = 100;
    const TSize size = charge_.GetObjWindow()->Size();
    const TPoint wanted = CutFarPoint(p);
    TVector at{wanted.x + 0.1, wanted.y + 0.1}; // never on a charge, from where no way leads out
    const auto pixel = [&at] { return TPoint(RoundInt(at.x), RoundInt(at.y)); };

    for (int pass = 0; pass < mostPasses; ++pass) {
        bool isPushed = false;
        for (const TChargesCharge* other : others) {
            if (PointDistance(pixel(), other->refPoint) >= clearance)
                continue;
            const TVector centre{double(other->refPoint.x), double(other->refPoint.y)};
            at = centre + clearance * (at - centre).Direction();
            isPushed = true;
        }
        const TVector inside{std::clamp(at.x, margin, size.cx - margin),
                             std::clamp(at.y, margin, size.cy - margin)};
        if (!isPushed && inside == at)
            return pixel();
        at = inside;
    }
    return charge_.refPoint;
}

TChargesCharge::TChargesCharge(TObj* parent, int id, const TPoint& place, const double& value)
    : TRectRgn(parent, id, place, chargeDisc), label_(TextOf(id + 1)), value_(value)
{
    new TDragAndDrop(this, id + 2, convertor_);
}

void TChargesCharge::SetOthers(const TChargesCharge* first, const TChargesCharge* second)
{
    convertor_.others = {first, second};
}

void TChargesCharge::Show(TDC& dc) const
{
    DrawChargeDisc(dc, value_, TColour::frg);
    const TSize window = GetObjWindow()->Size();
    const bool fitsRight = refPoint.x + 25 <= window.cx;
    const bool fitsBelow = refPoint.y + 17 <= window.cy;
    TMetaTextEngine(label_).Draw(dc, {fitsRight ? 10 : -20, fitsBelow ? 10 : -6});
}
