#include "plugins/oscillations/spinmass/sphere_field.h"

#include "gliv/controls/band.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/dimensions.h"
#include "plugin_frame/own_resources.h"
#include "plugins/oscillations/spinmass/moments.h"
#include "plugins/oscillations/spinmass/resources.h"
#include "winlib/values/numbers.h"

namespace
{

// Keeps inside a circle. Only the distance from the centre counts, so all points outside lead to the same
// one.
class TSPHPointCnvt : public TMouseOperatingRgn::TPointConvertor
{
public:
    TSPHPointCnvt(const TPoint& centre, int radius) : centre_(centre), radius_(radius) {}
    TPoint GetNearestPoint(const TPoint& p) const override
    {
        return PointDistance(CutFarPoint(p), centre_) < radius_ ? p : centre_.OffsetBy(radius_ - 1, 0);
    }

private:
    TPoint centre_;
    int radius_;
};

struct TSPHPNC : TSPHPointCnvt, TPointAndClick {
    TSPHPNC(TObj* field, const TPoint& centre, int radius)
        : TSPHPointCnvt(centre, radius), TPointAndClick(field, ID_SPHERE_DRAG, centre, *this)
    {
    }
};

// The label of the diameter keeps clear of a vertical axis, and stands outside a narrow dimension.
int LabelShift(int radius, int axis)
{
    constexpr int halfLabel = 10;
    const int shift = axis == TSPHSphereField::vertical ? halfLabel : 0;
    return radius <= shift + halfLabel ? radius + halfLabel : shift;
}

} // namespace

TSPHSphereField::TSPHSphereField(TObjWindow* parent, const TFieldIds& ids, TFloatingBand& radius)
    : TObjectField(parent, ids, oblique), radius_(radius)
{
    new TSPHPNC(this, centre_, WholePixels(radius.Max() * PixelsPerCentimetre()) + 3);
}

double TSPHSphereField::GetMoment() const
{
    return kind_ == hollow ? HollowSphereMoment(Mass(), Metres(radius_))
                           : SolidBallMoment(Mass(), Metres(radius_));
}

double TSPHSphereField::PixelsPerCentimetre() const
{
    return scale_ / (3 * radius_.Max());
}

void TSPHSphereField::RfSetKind(const TEvInfoBase* info)
{
    kind_ = EvValue<int>(info);
    Update();
}

void TSPHSphereField::RfDrag(const TEvInfoBase* info)
{
    Resize(radius_, PointDistance(EvValue<TPoint>(info), centre_) / PixelsPerCentimetre());
}

void TSPHSphereField::DrawBody(TDC& dc) const
{
    const int radius = WholePixels(radius_.Get() * PixelsPerCentimetre());
    DrawRearAxis(dc, axis_ == oblique ? ObliqueAxisRear() : centre_.OffsetBy(0, scale_ / 2));
    DrawSphere(dc, centre_, radius);
    DrawDimensionH1(dc, TextOf(TEXT_SPHERE_DIAMETER), centre_.OffsetBy(-radius, 0),
                    centre_.OffsetBy(radius - 1, 0), TColor::White, radius + 15, LabelShift(radius, axis_));
    if (axis_ == oblique)
        DrawRotationAxis3(dc, ObliqueAxisFront(), centre_.OffsetBy(-radius / 2, radius / 2), axisColor_,
                          arrowColor_);
    else
        DrawRotationAxis(dc, centre_.OffsetBy(-1, -scale_ / 2),
                         {centre_.x - 1, TruncInt(centre_.y - 0.9 * radius)}, axisColor_, arrowColor_);
}
