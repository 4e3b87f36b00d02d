#include "plugins/electrostatics/charges/charges_charge.h"

#include "gliv/core/geometry.h"
#include "gliv/core/meta_text.h"
#include "gliv/core/object_window.h"
#include "plugin_frame/dimensions.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/electrostatics/charge_disc.h"
#include "plugins/shared/text/halo_label.h"
#include "qlmislib/colours.h"
#include "winlib/values/vector.h"

static TVector DirectionOf(const TPoint& p)
{
    return AsVector(p).Direction();
}

// The others and the edges push the point about until it rests. Where it finds no rest the charge stays.
TPoint TChargesConvertor::GetNearestPoint(const TPoint& p) const
{
    constexpr double clearance = 10;
    constexpr double margin = 7;
    constexpr int mostPasses = 100;
    const TSize size = charge_.GetObjWindow()->Size();
    const TPoint wanted = CutFarPoint(p);
    TVector at{wanted.x + 0.1, wanted.y + 0.1}; // never on a charge, from where no way leads out
    const auto pixel = [&at] { return RoundPoint(at); };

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
    DrawHaloText(dc, label_, LabelPlace(), TColour::frg, TA_CENTER | TA_MIDDLE);
}

// Lines and arrows all lie on the straight lines through the other charges: the answer is the cosine of the
// angle to the nearer one, but no less than what is clear enough. It is greater still where the label would
// be cut, or would cover another charge or the label of an earlier one.
double TChargesCharge::Crowding(const TPoint& labelPlace) const
{
    constexpr double clearEnough = 0.8;
    constexpr double taken = 2;
    constexpr int room = 8; // around the middle of a label
    const TPoint middle = refPoint + labelPlace;
    if (!TRect(TPoint(), GetObjWindow()->Size()).InflatedBy(-room, -room).Contains(middle))
        return 2 * taken;
    double crowding = clearEnough;
    for (const TChargesCharge* other : convertor_.others) {
        const bool coversLabel = other->GetId() < GetId() &&
                                 PointDistance(middle, other->refPoint + other->LabelPlace()) < 2 * room;
        if (coversLabel || PointDistance(middle, other->refPoint) < room + chargeDisc.right)
            return taken;
        crowding = std::max(crowding,
                            std::abs(Dot(DirectionOf(labelPlace), DirectionOf(other->refPoint - refPoint))));
    }
    return crowding;
}

// The first place around the disc that is clear, else the best.
TPoint TChargesCharge::LabelPlace() const
{
    constexpr TPoint places[] = {{14, 9}, {14, -11}, {-13, 9}, {-13, -11},
                                 {0, 14}, {0, -16},  {16, 0},  {-15, 0}};
    return std::ranges::min(places, {}, [this](const TPoint& place) { return Crowding(place); });
}
