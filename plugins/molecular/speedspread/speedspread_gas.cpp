#include "plugins/molecular/speedspread/speedspread_gas.h"

#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"
#include "plugins/molecular/speedspread/resources.h"
#include "plugins/molecular/speedspread/speedspread_host.h"
#include "plugins/shared/molecular/molecules.h"
#include "winlib/values/numbers.h"

#include <cmath>

static constexpr double fineSpeedOfOneMetre = 0.04; // fine units per step for 1 m/s

static int FineRmsSpeed(const TMaxwellGas& law)
{
    return TruncInt(law.RmsSpeed() * fineSpeedOfOneMetre);
}

TMX_Gas::TMX_Gas(TGasContainer* vessel, const TMaxwellGas& law)
    : TIdealGas(vessel, law.moleculeCount, FineRmsSpeed(law), collisionCell), markedSpeed(law.chosenSpeed),
      law_(law)
{
}

void TMX_Gas::TakeTemperature()
{
    speed = FineRmsSpeed(law_);
    Reset();
}

void TMX_Gas::Draw(TDC& dc) const
{
    const TBrush gray(TColor::Gray);
    const TBrush green(TColor::LtGreen);
    int greensLeft = law_.ExpectedCount();
    for (const TMolecule& molecule : All()) {
        const bool isNear =
            std::abs(molecule.Speed() / fineSpeedOfOneMetre - markedSpeed) < law_.intervalWidth;
        dc.FillRect(SquareOf(molecule), isNear && greensLeft > 0 ? green : gray);
        greensLeft -= isNear;
    }
}

TMX_Container::TMX_Container(TObj* parent, const TMaxwellGas& law)
    : TRectGasContainer(parent, ID_VESSEL, RectOf(ID_VESSEL)), gas_(new TMX_Gas(this, law))
{
}

// The far walls leave room for a molecule's square.
void TMX_Container::InteractWithWalls(TMolecule& molecule)
{
    BounceBetween(molecule.x, molecule.vx, nearWall, FarWall(Width() - 2));
    BounceBetween(molecule.y, molecule.vy, nearWall, FarWall(Height() - 2));
}

// The gas is off from the click on the choice on, a step before the mode comes.
bool TMX_Container::IsRunning() const
{
    return gasOn && GetHost()->GetMode() == modeRun;
}

void TMX_Container::DoStep(TDC& dc)
{
    if (IsRunning())
        DoStepGas(dc);
}

void TMX_Container::RfRun(const TEvInfoBase*)
{
    gasOn = true;
    GetHost()->SetMode(modeRun);
}

void TMX_Container::RfChoose(const TEvInfoBase*)
{
    gasOn = false;
    GetHost()->SetMode(modeSetup);
}

TMX_GasWindow::TMX_GasWindow(TObjWindow* parent, const TMaxwellGas& law)
    : TBufWindow(parent, ID_GAS_WINDOW, RectOf(ID_GAS_WINDOW), {}), vessel(new TMX_Container(this, law))
{
    SetBkColor(TColor::Black);
}

void TMX_GasWindow::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    DrawRelief(dc, GetRect(), rsField, false);
}

void TMX_GasWindow::DoStep(TDC& dc)
{
    if (vessel->IsRunning())
        Show(dc);
}
