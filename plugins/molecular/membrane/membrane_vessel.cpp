#include "plugins/molecular/membrane/membrane_vessel.h"

#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/molecular/membrane/resources.h"

TMembrContainer::TMembrContainer(TObj* parent, int id, const TRect& rect)
    : TTwoGasVessel(parent, id, rect, 50), walls_(rect.Size())
{
    new TMembrIdealGas(this, perKind);
}

void TMembrContainer::DrawMembrane(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::White, 2));
    for (int y = 0; y < Height(); y += Height() / 10)
        DrawLine(dc, {Width() / 2, y}, {Width() / 2, y + Height() / 20});
}

void TMembrContainer::Show(TDC& dc) const
{
    PaintGround(dc);
    DrawMembrane(dc);
}

void TMembrContainer::DoStep(TDC& dc)
{
    if (!IsRunning())
        return;
    PaintGround(dc);
    StepAndCount(dc);
    DrawMembrane(dc);
}

void TMembrContainer::RfSetPermeable(const TEvInfoBase* info)
{
    walls_.permeableKind = EvValue<int>(info) == 0 ? redKind : greenKind;
}

TMembrGasWindow::TMembrGasWindow(TObjWindow* parent)
    : TBufWindow(parent, ID_GAS_WINDOW, RectOf(ID_GAS_WINDOW), {}),
      vessel(new TMembrContainer(this, ID_VESSEL, GetRect().InflatedBy(-2, -2)))
{
    new TReliefDecoration(this, rsField, false);
}

TMembrDiagramWindow::TMembrDiagramWindow(TObjWindow* parent, const TMembrContainer& vessel)
    : TTwoGasDiagram(parent, ID_DIAGRAM, vessel, 2)
{
}

void TMembrDiagramWindow::Show(TDC& dc) const
{
    TTwoGasDiagram::Show(dc);
    DrawMiddleLine(dc);
}
