#include "plugins/molecular/diffuse/diffuse_vessels.h"

#include "gliv/core/drawing.h"
#include "gliv/core/mouse_regions.h"
#include "plugin_frame/own_resources.h"
#include "plugins/molecular/diffuse/resources.h"
#include "qlmislib/colours.h"

static constexpr int stepsPerSecond = 20;

TDiffuseGasWindow::TDiffuseGasWindow(TObjWindow* parent)
    : TBufWindow(parent, ID_GAS_WINDOW, RectOf(ID_GAS_WINDOW), {}),
      vessels(new TDiffuseContainer(this, ID_VESSELS, GetRect()))
{
    SetBkColor(TColour::host);
}

TDiffuseContainer::TDiffuseContainer(TObj* parent, int id, const TRect& rect)
    : TTwoGasVessel(parent, id, rect, 100), walls_(rect.Size())
{
    new TDiffuseIdealGas(this, perKind);
    const TRect column(walls_.Tube().left - 5, 0, walls_.Tube().right, Height() + 1);
    *new TRectPNC(this, ID_WIDTH_PICK, {Width() / 2, Height() / 2}, column) >> modeSetup;
}

int TDiffuseContainer::Seconds() const
{
    return stepCount_ / stepsPerSecond;
}

void TDiffuseContainer::DrawWalls(TDC& dc) const
{
    const TRect& tube = walls_.Tube();
    const TBrush ground(color);
    GetObjWindow()->AddUpdatedRect(dc, *this);
    dc.FillRect({tube.left, top, tube.right, bottom}, TBrush(TColour::host));
    for (const TRect& vessel : {TRect(left, top, tube.left, bottom), TRect(tube.right, top, right, bottom)}) {
        DrawRelief(dc, vessel, rsField, false);
        dc.FillRect(vessel.InflatedBy(-2, -2), ground);
    }
    DrawRelief(dc, tube, rsField, false);

    // The tube's frame joins those of the vessels, and it is open at both ends.
    dc.FillRect({tube.left - 1, tube.top, tube.right, tube.top + 1}, TBrush(TColor::Gray));
    dc.FillRect({tube.left - 1, tube.bottom - 2, tube.right + 1, tube.bottom - 1}, TBrush(TColor::LtGray));
    dc.FillRect({tube.left - 4, tube.top + 1, tube.right + 4, tube.bottom - 2}, ground);
}

void TDiffuseContainer::Show(TDC& dc) const
{
    DrawWalls(dc);
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::host, 2));
    DrawLine(dc, {Width() / 2, walls_.Tube().top + 2}, {Width() / 2, walls_.Tube().bottom - 3});
}

void TDiffuseContainer::DoStep(TDC& dc)
{
    if (!IsRunning())
        return;
    DrawWalls(dc);
    StepAndCount(dc);
    if (++stepCount_ % stepsPerSecond == 0)
        RaiseEvent(evTime);
}

void TDiffuseContainer::RfStop(const TEvInfoBase* info)
{
    TTwoGasVessel::RfStop(info);
    stepCount_ = 0;
    RaiseEvent(evTime);
}

void TDiffuseContainer::RfSetTubeWidth(const TEvInfoBase* info)
{
    walls_.SetTubeWidth(EvValue<double>(info));
    if (gasOn) // the run was asked for in this very tick: no molecule may stay in the new walls
        ResetGas();
    ShowAll();
}

void TDiffuseContainer::RfPickTubeWidth(const TEvInfoBase* info)
{
    RaiseEvent(evWidthPicked, TEvInfo<double>(walls_.TubeWidthThrough(EvValue<TPoint>(info).y)));
}
