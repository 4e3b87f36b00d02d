#include "plugins/molecular/kinetic/kinetic_gas.h"

#include "gliv/core/decorations.h"
#include "gliv/core/save_restore.h"
#include "plugin_frame/own_resources.h"
#include "plugins/molecular/kinetic/mirror_walls.h"
#include "plugins/molecular/kinetic/resources.h"
#include "winlib/values/numbers.h"

#include <utility>

static constexpr TColor moleculeColors[] = {TColor::LtYellow, TColor::LtCyan, TColor::LtGreen, TColor::LtRed};
static constexpr int moleculeCount = 150;
static constexpr int headSize = 9;

void TKineticIdealGas::Draw(TDC& dc) const
{
    const TBrush gray(TColor::Gray);
    for (const TMolecule& molecule : All().subspan(1))
        dc.FillRect(SquareOf(molecule), gray);

    const TPoint at = Selected().Pixel();
    dc.FillRect({at.OffsetBy(-1, -1), TSize(3, 3)}, TBrush(color));
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(color));
    DrawArrow(dc, at, at.OffsetBy(Selected().vx / 2, Selected().vy / 2), headSize);
}

TKineticContainer::TKineticContainer(TObj* parent, const TRect& rect)
    : TRectGasContainer(parent, ID_VESSEL, rect),
      gas_(new TKineticIdealGas(this, moleculeCount, FineSpeedAt(firstTemperature), collisionCell))
{
    gas_->color = moleculeColors[colorIndex_];
}

void TKineticContainer::InteractWithWalls(TMolecule& molecule)
{
    const TWallHits hits = MirrorAtWalls(molecule, Size());
    if (&molecule != &Selected())
        return;
    for (const std::optional<TPoint>& hit : {hits.side, hits.floorOrCeiling})
        if (hit)
            RaiseEvent(evPathPoint, TEvInfo<TPoint>(*hit));
}

void TKineticContainer::StepGas(TDC& dc)
{
    const TRefPointSaver origin(dc);
    ConvertDC(dc);
    TRectGasContainer::DoStep(dc);
}

void TKineticContainer::RfRestart(const TEvInfoBase*)
{
    colorIndex_ = (colorIndex_ + 1) % std::ssize(moleculeColors);
    gas_->color = moleculeColors[colorIndex_];
    ResetGas();
}

void TKineticContainer::RfSetTemperature(const TEvInfoBase* info)
{
    gas_->speed = FineSpeedAt(EvValue<double>(info));
    RfRestart(info);
}

TKineticGasWindow::TKineticGasWindow(TObjWindow* parent)
    : TBufWindow(parent, ID_GAS_WINDOW, RectOf(ID_GAS_WINDOW), {}),
      vessel(new TKineticContainer(this, GetRect().InflatedBy(-vesselInset, -vesselInset))),
      relief_(new TReliefDecoration(this, rsField, false))
{
}

void TKineticGasWindow::DoStep(TDC& dc)
{
    vessel->StepGas(dc);
    relief_->Show(dc); // the arrow reaches over it

    const TMolecule& selected = vessel->Selected();
    RaiseEvent(evPathPoint, TEvInfo<TPoint>(selected.Pixel()));
    const std::optional<TPoint> before = std::exchange(lastVelocity_, TPoint(selected.vx, selected.vy));
    if (before == lastVelocity_)
        return;
    RaiseEvent(evSpeedChanged, TEvInfo<int>(TruncInt(selected.Speed()) * metresPerFineSpeed));
    if (before)
        RaiseEvent(evVelocityChanged);
}
