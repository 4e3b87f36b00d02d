#pragma once

#include "gliv/controls/output_box.h"
#include "gliv/core/curves.h"
#include "plugins/atomic/lightemission/photocell.h"

// The energy of a photon, and the current.
class TPETable : public TOutputBox
{
public:
    TPETable(TObjWindow* parent, const TPhotocell& cell);
    void DrawOutputText(TDC& dc) const override;

private:
    const TPhotocell& cell_;
};

// The working point, which can be hidden.
class TPEStateMarker : public TStateMarker, public TAutoObjBase
{
public:
    TPEStateMarker(TObj* parent, const TPoint& at);
    void Show(TDC& dc) const override;
};

// The current against the voltage. Hiding it hides the curve alone.
class TPEIGraph : public TBufWindow, public TAutoObjBase
{
public:
    TPEIGraph(TObjWindow* parent, const TPhotocell& cell);
    void Show(TDC& dc) const override;
    void RfUpdate(const TEvInfoBase*);

private:
    TPoint PointAt(double volts) const;

    const TPhotocell& cell_;
    TPEStateMarker* marker_;
};
