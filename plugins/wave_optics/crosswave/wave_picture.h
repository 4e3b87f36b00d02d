#pragma once

#include "gliv/core/object_window.h"

class TPolarisedWave;

// Moves the wave with the clock, and draws it in space: its two components, and beside them their sum.
class TPolPictur1 : public TBufWindow
{
public:
    TPolPictur1(TObjWindow* parent, TPolarisedWave& wave);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

private:
    TPolarisedWave& wave_;
};
