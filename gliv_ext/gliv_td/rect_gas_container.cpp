#include "gliv_ext/gliv_td/rect_gas_container.h"

#include "gliv/core/object_window.h"

TRectGasContainer::TRectGasContainer(TObj* parent, int id, const TRect& rect) : TRectRgn(parent, id, rect) {}

void TRectGasContainer::InteractWithWalls(TGasBase::TMolecule& molecule)
{
    molecule.TurnInwards(Size());
}

void TRectGasContainer::PaintGround(TDC& dc) const
{
    dc.FillRect(*this, TBrush(color));
    GetObjWindow()->AddUpdatedRect(dc, *this);
}

void TRectGasContainer::Show(TDC& dc) const
{
    PaintGround(dc);
    ShowGas(dc);
}

void TRectGasContainer::DoStep(TDC& dc)
{
    PaintGround(dc);
    DoStepGas(dc);
}
