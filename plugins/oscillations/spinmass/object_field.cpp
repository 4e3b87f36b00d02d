#include "plugins/oscillations/spinmass/object_field.h"

#include "gliv/controls/band.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/value_boxes.h"
#include "plugins/oscillations/spinmass/resources.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <cmath>

static constexpr double obliqueReach = 0.405; // of the scale, to either side

TObjectField::TObjectField(TObjWindow* parent, const TFieldIds& ids, int axis)
    : TBufWindow(parent, ids.field, RectOf(ids.field), {}), scale_(IntOf(ids.field)),
      axisColor_(ColorOf(ids.axisColor)), arrowColor_(ColorOf(ids.arrowColor)), centre_(PointOf(ids.centre)),
      axis_(axis), mass_(IntOf(ids.mass))
{
    if (TColour::bkg != TColor::Black)
        SetBkColor(ColorOf(COLOR_FIELD));
    new TReliefDecoration(this, rsField, false);
}

void TObjectField::Show(TDC& dc) const
{
    TObjWindow::Show(dc);
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    DrawBody(dc);
    SetWholeUpdatedRect(dc);
}

void TObjectField::RfSetAxis(const TEvInfoBase* info)
{
    axis_ = EvValue<int>(info);
    Update();
}

void TObjectField::Update()
{
    PlaceHandles();
    ShowAll();
    RaiseEvent(evMomentChanged, TEvInfo<TMultiValueBox::TMultiState>({0, GetMoment()}));
}

void TObjectField::Resize(TFloatingBand& band, double centimetres)
{
    band.SetPosition(std::clamp(centimetres, band.Min(), band.Max()), evNothing);
    Update();
}

void TObjectField::DrawRearAxis(TDC& dc, const TPoint& end) const
{
    dc.SelectObject(TPen(axisColor_));
    DrawLine(dc, centre_, end);
}

TPoint TObjectField::ObliqueAxisFront() const
{
    return {TruncInt(centre_.x - scale_ * obliqueReach - 4), TruncInt(centre_.y + scale_ * obliqueReach + 5)};
}

TPoint TObjectField::ObliqueAxisRear() const
{
    return {TruncInt(centre_.x + scale_ * obliqueReach + 6), TruncInt(centre_.y - scale_ * obliqueReach - 5)};
}

void TObjectField::SelectColor(TDC& dc, TColor color)
{
    dc.SelectObject(TPen(color));
    dc.SelectObject(TBrush(color));
}

double TObjectField::Metres(const TFloatingBand& band)
{
    return band.Get() / 100;
}

// A size that was taken from a pixel leads back to that pixel, whatever its last digits are.
int TObjectField::WholePixels(double pixels)
{
    return TruncInt(pixels + std::copysign(1e-9, pixels));
}
