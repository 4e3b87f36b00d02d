#pragma once

#include "gliv/core/region.h"
#include "gliv_ext/gliv_td/gas.h"

// A rectangular vessel that steps and draws its gas while it is visible. Molecules count from its top left
// corner.
class TRectGasContainer : public TGasContainer, public TRectRgn
{
public:
    TRectGasContainer(TObj* parent, int id, const TRect& rect);

    bool ContainsGas(const TPoint& p) const override { return Contains(p); }
    TRect GetRoughRectGas() const override { return GetRoughRect(); }
    void InteractWithWalls(TGasBase::TMolecule& molecule) override;
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

    TColor color = TColor::Black; // under the molecules

protected:
    void PaintGround(TDC& dc) const; // and tell the window that all of the vessel has changed
};
