#include "plugins/electrostatics/capacity/capacity_picture.h"

#include "gliv/core/arrows.h"
#include "gliv/core/save_restore.h"
#include "plugin_frame/own_resources.h"
#include "plugins/electrostatics/capacity/capacity_charge.h"
#include "plugins/electrostatics/capacity/capacity_host.h"
#include "plugins/electrostatics/capacity/plate_layout.h"
#include "plugins/electrostatics/capacity/resources.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

namespace
{

constexpr double arrowScale = 7e6; // pixels a newton

double InSiUnits(double bandValue, int order)
{
    return bandValue * std::pow(10, order - 8);
}

// The charges lie in the plates' innermost rows of pixels.
TPlateField::TPlates PlatesIn(const TSize& picture)
{
    constexpr double row = plateInnerFace - 1;
    return {plateEnd, double(picture.cx - plateEnd), row, picture.cy - row};
}

} // namespace

TCapacityPictWindow::TCapacityPictWindow(TObjWindow* parent)
    : TBufWindow(parent, ID_PICTURE, RectOf(ID_PICTURE), {}), field_(PlatesIn(Size())),
      lines_(field_, Size()), background_(new TSaveRestore(this, ID_BACKGROUND, GetRect())),
      probe_(new TCapacityCharge(this, {70, 70}))
{
    *probe_ >> modeFinished;
    UpdateProbe();
    lines_.Restart(Signs(), showForceLines_, showEquipotentials_);
    new TExternalRelief(this);
}

// On each plate. Whole for the band's own steps, whatever their rounding.
double TCapacityPictWindow::Signs() const
{
    return std::round(density_ * 1e12) / 1e6;
}

// F = qE
TVector TCapacityPictWindow::ForceVector() const
{
    const TVector place{double(probe_->refPoint.x), double(probe_->refPoint.y)};
    return InSiUnits(charge_, chargeOrder) * field_.FieldAt(place, InSiUnits(density_, densityOrder));
}

double TCapacityPictWindow::Force() const
{
    return std::copysign(ForceVector().Length(), charge_);
}

void TCapacityPictWindow::Show(TDC& dc) const
{
    TObjWindow::Show(dc);
    DrawPlates(dc);
    background_->Save(dc);
}

void TCapacityPictWindow::DrawPlates(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColour::frg));
    dc.SelectObject(TBrush(TColour::bkGray));
    dc.Rectangle(plateEnd, plateOuterFace, Width() - plateEnd, plateInnerFace);
    dc.Rectangle(plateEnd, Height() - plateInnerFace, Width() - plateEnd, Height() - plateOuterFace);
    const double signs = Signs();
    if (signs <= 0)
        return;
    for (int i = 1; i <= signs; ++i) {
        const int x = TruncInt(plateEnd + (Width() - 2 * plateEnd) * i / (signs + 1)) - 3;
        PrintText(dc, {x, plateInnerFace - 2}, TEXT_PLUS);
        PrintText(dc, {x, Height() - plateOuterFace - 2}, TEXT_MINUS);
    }
    PrintText(dc, {Width() / 2 - 7, 20}, TEXT_UPPER_PLATE);
    PrintText(dc, {Width() / 2 - 7, Height() - 10}, TEXT_LOWER_PLATE);
}

void TCapacityPictWindow::DoStep(TDC& dc)
{
    if (GetHost()->GetMode() == modeFinished || GetHost()->GetRequestedMode() == modeFinished || paused_)
        return;
    if (Signs() <= 0)
        return GetHost()->SetMode(modeFinished);
    lines_.Step(dc);
    SetWholeUpdatedRect(dc);
    if (!lines_.IsDone())
        return;
    background_->Save(dc);
    GetHost()->SetMode(modeFinished);
    CompleteProcess("");
}

// Only then the probe may be drawn: before, it would become a part of the background.
bool TCapacityPictWindow::IsFinished() const
{
    return GetHost()->GetMode() == modeFinished && GetHost()->GetRequestedMode() == modeFinished;
}

void TCapacityPictWindow::ChangeAppearance()
{
    if (IsFinished() && GetHost()->IsUserControlEnabled())
        probe_->ShowAll();
}

void TCapacityPictWindow::Restart()
{
    lines_.Restart(Signs(), showForceLines_, showEquipotentials_);
    GetHost()->SetMode(lines_.IsDone() ? modeFinished : modeDrawing);
    TObjDCPtr dc(this);
    Show(*dc);
    if (IsFinished())
        probe_->ShowAll();
}

void TCapacityPictWindow::UpdateProbe()
{
    const TVector arrow = arrowScale * ForceVector();
    probe_->SetCharge(charge_);
    probe_->Arrow().SetVector(TruncPoint(arrow));
    probe_->Arrow().EnableWork(charge_ != 0 && density_ != 0);
}

void TCapacityPictWindow::RedrawProbe()
{
    UpdateProbe();
    if (!IsFinished())
        return;
    TObjDCPtr dc(this);
    background_->SmartRestore(*dc);
    probe_->ShowAll();
}

void TCapacityPictWindow::RfMoveCharge(const TEvInfoBase*)
{
    RedrawProbe();
    RaiseEvent(evField);
}

void TCapacityPictWindow::RfSetProbeCharge(const TEvInfoBase* info)
{
    charge_ = EvValue<double>(info);
    RedrawProbe();
}

void TCapacityPictWindow::RfSetDensity(const TEvInfoBase* info)
{
    density_ = EvValue<double>(info);
    paused_ = false;
    UpdateProbe();
    Restart();
    RaiseEvent(evField);
}

void TCapacityPictWindow::RfPauseDrawing(const TEvInfoBase* info)
{
    if (info->event & evSet)
        return;
    paused_ = true;
    TObjDCPtr dc(this);
    Show(*dc);
}

void TCapacityPictWindow::RfShowForceLines(const TEvInfoBase* info)
{
    showForceLines_ = EvValue<bool>(info);
    Restart();
}

void TCapacityPictWindow::RfShowEquipotentials(const TEvInfoBase* info)
{
    showEquipotentials_ = EvValue<bool>(info);
    Restart();
}
