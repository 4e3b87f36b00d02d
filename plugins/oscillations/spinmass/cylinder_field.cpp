#include "plugins/oscillations/spinmass/cylinder_field.h"

#include "gliv/controls/band.h"
#include "gliv/core/mouse_regions.h"
#include "plugin_frame/dimensions.h"
#include "plugin_frame/own_resources.h"
#include "plugins/oscillations/spinmass/moments.h"
#include "plugins/oscillations/spinmass/resources.h"
#include "plugins/oscillations/spinmass/rod_end.h"
#include "plugins/oscillations/spinmass/shaded_cylinder.h"
#include "winlib/values/numbers.h"

#include <numbers>

// Keeps beyond the line that crosses the cylinder at its far base.
struct TSLNPointCnvt : TMouseOperatingRgn::TPointConvertor {
    TPoint GetNearestPoint(const TPoint& point) const override
    {
        const TPoint p = CutFarPoint(point);
        const int line = farBase.x - farBase.y;
        if (p.x - p.y >= line)
            return p;
        return {(p.x + p.y + line) / 2 + 1, (p.x + p.y - line) / 2 - 1};
    }
    TPoint farBase;
};

class TSLNSurface : public TSLNPointCnvt, public TPointAndClick
{
public:
    TSLNSurface(TObj* field, const TPoint& start) : TPointAndClick(field, ID_SURFACE_DRAG, start, *this) {}
};

TSLNCylinderField::TSLNCylinderField(TObjWindow* parent, const TFieldIds& ids, TFloatingBand& length,
                                     TFloatingBand& radius)
    : TObjectField(parent, ids, vertical), length_(length), radius_(radius)
{
    centre_ += {5, 0};
    const double reach = Pixels(radius.Get()) / std::numbers::sqrt2;
    surface_ = new TSLNSurface(this, {TruncInt(centre_.x + reach), TruncInt(centre_.y - reach)});
    base_ = new TSLNRodEnd(this, ID_BASE, ID_BASE_DRAG, centre_,
                           {Pixels(length.Min()) / 2, Pixels(length.Max()) / 2});
    PlaceHandles();
}

double TSLNCylinderField::GetMoment() const
{
    return axis_ == ofSymmetry ? CylinderMomentAlong(Mass(), Metres(radius_))
                               : CylinderMomentAcross(Mass(), Metres(radius_), Metres(length_));
}

double TSLNCylinderField::PixelsPerCentimetre() const
{
    return scale_ / (3 * radius_.Max());
}

int TSLNCylinderField::Shift() const
{
    return Pixels(length_.Get()) / 2;
}

void TSLNCylinderField::PlaceHandles()
{
    base_->Place(Shift(), Pixels(radius_.Get()));
    surface_->farBase = FarBase();
}

void TSLNCylinderField::RfDragBase(const TEvInfoBase* info)
{
    Resize(length_, 2 * (EvValue<TPoint>(info).y - centre_.y) / PixelsPerCentimetre());
}

void TSLNCylinderField::RfDragSurface(const TEvInfoBase* info)
{
    Resize(radius_, PointDistance(EvValue<TPoint>(info), FarBase()) / PixelsPerCentimetre());
}

void TSLNCylinderField::DrawBody(TDC& dc) const
{
    const int radius = Pixels(radius_.Get());
    const TPoint nearBase = centre_.OffsetBy(-Shift(), Shift());
    DrawDimensionV2(dc, TextOf(TEXT_CYLINDER_LENGTH), nearBase.OffsetBy(-1, radius),
                    FarBase().OffsetBy(-1, radius), TColor::White, radius / 2 + 20, 4);
    DrawRearAxis(dc, AxisRear());
    DrawShadedCylinder(dc, centre_, Shift(), radius);
    DrawDimensionV1(dc, TextOf(TEXT_CYLINDER_DIAMETER), nearBase.OffsetBy(0, -radius),
                    nearBase.OffsetBy(0, radius), TColor::White, -radius - 15, 0);
    DrawFrontAxis(dc, radius);
}

TPoint TSLNCylinderField::AxisRear() const
{
    const int reach = scale_ / 2;
    if (axis_ == ofSymmetry)
        return centre_.OffsetBy(reach - 10, 10 - reach);
    return axis_ == horizontal ? centre_.OffsetBy(-reach - 5, 0) : centre_.OffsetBy(0, reach);
}

void TSLNCylinderField::DrawFrontAxis(TDC& dc, int radius) const
{
    const int reach = scale_ / 2;
    const double toSurface = 0.97 * radius;
    const double toBase = 1.03 * Shift();
    if (axis_ == ofSymmetry)
        DrawRotationAxis3(dc, centre_.OffsetBy(9 - reach, reach - 10),
                          {TruncInt(centre_.x - toBase), TruncInt(centre_.y + toBase)}, axisColor_,
                          arrowColor_);
    else if (axis_ == horizontal)
        DrawRotationAxis2(dc, centre_.OffsetBy(reach, 0), {TruncInt(centre_.x + toSurface), centre_.y},
                          axisColor_, arrowColor_);
    else
        DrawRotationAxis(dc, centre_.OffsetBy(0, -reach), {centre_.x, TruncInt(centre_.y - toSurface)},
                         axisColor_, arrowColor_);
}
