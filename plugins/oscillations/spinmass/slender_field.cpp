#include "plugins/oscillations/spinmass/slender_field.h"

#include "gliv/controls/band.h"
#include "gliv/core/drawing.h"
#include "plugin_frame/dimensions.h"
#include "plugin_frame/own_resources.h"
#include "plugins/oscillations/spinmass/moments.h"
#include "plugins/oscillations/spinmass/resources.h"
#include "plugins/oscillations/spinmass/rod_end.h"
#include "plugins/oscillations/spinmass/shaded_cylinder.h"
#include "winlib/values/numbers.h"

#include <numbers>

TSLNSlenderField::TSLNSlenderField(TObjWindow* parent, const TFieldIds& ids, TFloatingBand& length)
    : TObjectField(parent, ids, throughEnd), length_(length), radius_(IntOf(INT_ROD_RADIUS))
{
    centre_ += {-3, -3};
    end_ = new TSLNRodEnd(this, ID_ROD_END, ID_ROD_END_DRAG, centre_,
                          {ShiftOf(length.Min()), ShiftOf(length.Max())});
    PlaceHandles();
}

double TSLNSlenderField::GetMoment() const
{
    return axis_ == throughEnd ? RodMomentAboutEnd(Mass(), Metres(length_))
                               : RodMoment(Mass(), Metres(length_));
}

double TSLNSlenderField::PixelsPerCentimetre() const
{
    return 0.7 * scale_ / length_.Max();
}

int TSLNSlenderField::ShiftOf(double length) const
{
    return WholePixels(length * PixelsPerCentimetre()) / 2;
}

void TSLNSlenderField::PlaceHandles()
{
    end_->Place(ShiftOf(length_.Get()), radius_);
}

void TSLNSlenderField::RfDrag(const TEvInfoBase* info)
{
    Resize(length_, 2 * (EvValue<TPoint>(info).y - centre_.y) / PixelsPerCentimetre());
}

void TSLNSlenderField::DrawBody(TDC& dc) const
{
    constexpr int axisBelow = 30;
    const int shift = ShiftOf(length_.Get());
    const TPoint nearEnd = centre_.OffsetBy(-shift, shift);
    DrawDimensionV2(dc, TextOf(TEXT_ROD_LENGTH), nearEnd.OffsetBy(0, radius_),
                    centre_.OffsetBy(shift, radius_ - shift), TColor::White, 30, 0);
    DrawShadedCylinder(dc, centre_, shift, radius_);
    if (axis_ == throughEnd) {
        DrawRotationAxis(dc, nearEnd.OffsetBy(0, -scale_ / 2), nearEnd.OffsetBy(0, axisBelow), axisColor_,
                         arrowColor_);
        return;
    }
    dc.SelectObject(TPen(axisColor_));
    DrawLine(dc, centre_.OffsetBy(0, TruncInt(radius_ * std::numbers::sqrt2)),
             centre_.OffsetBy(0, axisBelow));
    DrawRotationAxis(dc, centre_.OffsetBy(0, -scale_ / 2), centre_.OffsetBy(0, 1 - radius_), axisColor_,
                     arrowColor_);
}
