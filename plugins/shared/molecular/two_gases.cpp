#include "plugins/shared/molecular/two_gases.h"

#include "gliv/controls/buttons.h"
#include "gliv/core/decorations.h"
#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

static constexpr int moleculeSpeed = 64; // fine units per step

TTwoKindGas::TTwoKindGas(TGasContainer* vessel, int perKind)
    : TIdealGas(vessel, 2 * perKind, moleculeSpeed, collisionCell)
{
    TTwoKindGas::Reset();
}

// Nobody starts on the middle line or next to it.
void TTwoKindGas::Reset()
{
    ForgetCollisions();
    const TSize size = container->GetRoughRectGas().Size();
    const int half = size.cx / 2;
    for (int i = 0; i < count; ++i) {
        TMolecule& molecule = molecules[i];
        molecule = RandomlyMoving();
        molecule.kind = i < count / 2 ? redKind : greenKind;
        do {
            molecule.x = Fine(molecule.kind == redKind ? Rand() % (half - 1) : Rand() % half + half + 1);
            molecule.y = Fine(Rand() % size.cy);
        } while (!container->ContainsGas(molecule.Pixel()));
    }
}

void TTwoKindGas::Draw(TDC& dc) const
{
    const TBrush red(TColor::LtRed);
    const TBrush green(TColor::LtGreen);
    for (const TMolecule& molecule : All())
        dc.FillRect(SquareOf(molecule), molecule.kind == redKind ? red : green);
}

TTwoGasVessel::TTwoGasVessel(TObj* parent, int id, const TRect& rect, int moleculesPerKind)
    : TRectGasContainer(parent, id, rect), perKind(moleculesPerKind), redLeft_(perKind), greenRight_(perKind)
{
}

void TTwoGasVessel::RfRun(const TEvInfoBase*)
{
    ResetGas();
    gasOn = true;
    GetHost()->SetMode(modeRun);
}

void TTwoGasVessel::RfStop(const TEvInfoBase*)
{
    gasOn = false;
    GetHost()->SetMode(modeSetup);
    redLeft_ = greenRight_ = perKind;
}

// Nothing moves in the step that brings a new mode.
bool TTwoGasVessel::IsRunning() const
{
    return GetHost()->GetMode() == modeRun && GetHost()->GetRequestedMode() == modeRun;
}

void TTwoGasVessel::StepAndCount(TDC& dc)
{
    DoStepGas(dc);
    const int middle = Fine(Width() / 2);
    int redLeft = 0;
    int greenRight = 0;
    for (const TMolecule& molecule : static_cast<const TIdealGas&>(*gas).All()) {
        redLeft += molecule.kind == redKind && molecule.x <= middle;
        greenRight += molecule.kind == greenKind && molecule.x >= middle;
    }
    Tell(redLeft_, redLeft, evLeftCountChanged);
    Tell(greenRight_, greenRight, evRightCountChanged);
}

void TTwoGasVessel::Tell(int& told, int count, TEvent event)
{
    if (count == told)
        return;
    told = count;
    RaiseEvent(event, TEvInfo<int>(count));
    if (count == perKind / 2)
        CompleteProcess("");
}

TTwoGasDiagram::TTwoGasDiagram(TObjWindow* parent, int id, const TTwoGasVessel& vessel, int pixelsPerMolecule)
    : TBufWindow(parent, id, RectOf(id), {}), vessel_(vessel), pixelsPerMolecule_(pixelsPerMolecule)
{
    new TReliefDecoration(this, rsField, false);
    Bind(this, vessel.GetId(), evLeftCountChanged | evRightCountChanged, &TTwoGasDiagram::RfDrawBars);
}

void TTwoGasDiagram::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    if (GetHost()->GetMode() == modeRun)
        DrawBars(dc);
}

void TTwoGasDiagram::DrawBars(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    const TRect inside = GetRect().InflatedBy(-2, -2);
    dc.FillRect(inside, TBrush(TColour::bkg));
    AddUpdatedRect(dc, inside);
    dc.SelectObject(TPen(TColour::frg));

    // Answers where the next bar starts: two of them share an edge.
    const auto draw = [&](int kind, int count, int barLeft, int textLeft) {
        const int barRight = barLeft + count * pixelsPerMolecule_;
        dc.SelectObject(TBrush(kind == redKind ? TColor::LtRed : TColour::stdGreen));
        dc.Rectangle(barLeft, 40, barRight, 65);
        PrintValue(dc, {textLeft, 20}, GetId() + kind, count);
        return barRight - 1;
    };
    const int redLeft = vessel_.RedLeft();
    const int greenRight = vessel_.GreenRight();
    draw(greenKind, vessel_.perKind - greenRight, draw(redKind, redLeft, 10, 25), 115);
    draw(redKind, vessel_.perKind - redLeft, draw(greenKind, greenRight, 210, 225), 315);
    DrawMiddleLine(dc);
}

void TTwoGasDiagram::DrawMiddleLine(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::frg, 2));
    DrawLine(dc, {Width() / 2, 2}, {Width() / 2, Height() - 3});
}

void AddTwoGasButtons(TTwoGasVessel* vessel, int runId, int stopId)
{
    THostWindow* const host = vessel->GetHost();
    (new TRunButton(host, runId, RectOf(runId)))->SetGrayMode(modeRun);
    (new TInitButton(host, stopId, RectOf(stopId)))->SetGrayMode(modeSetup);
    Bind(vessel, runId, evDefault, &TTwoGasVessel::RfRun);
    Bind(vessel, stopId, evDefault, &TTwoGasVessel::RfStop);
    host->SetMode(modeRun);
}
