#pragma once

#include "gliv/core/decorations.h"
#include "plugins/atomic/nuclei/nucleus.h"

// Writes the name of the chosen nucleus, starts its life, moves it with the clock and draws it.
class TNuAtomIllus : public TRectRgn
{
public:
    TNuAtomIllus(TObj* parent, TNucleus& nucleus, TTextDecoration* name);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

    void RfChooseN(const TEvInfoBase* info); // double
    void RfChooseZ(const TEvInfoBase* info);
    void RfStart(const TEvInfoBase*);
    void RfPause(const TEvInfoBase*);
    void RfChoose(const TEvInfoBase*);

private:
    void Choose(int z, int n);

    TNucleus& nucleus_;
    TTextDecoration* name_;
    TNuclide chosen_;
};
