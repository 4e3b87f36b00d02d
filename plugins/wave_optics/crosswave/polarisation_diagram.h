#pragma once

#include "gliv/core/object_window.h"

class TPolarisedWave;

// The field at the origin, seen along the beam, and the figure that its tip traces.
class TPolPictur2 : public TBufWindow
{
public:
    TPolPictur2(TObjWindow* parent, const TPolarisedWave& wave);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override { Show(dc); }

private:
    const TPolarisedWave& wave_;
};
