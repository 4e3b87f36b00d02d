#pragma once

#include "gliv/core/object_window.h"

class TFreeOscillator;

// The pendulum with the forces on its bob, and faint lines that mark the angle at the start.
class TPendWindow : public TBufWindow
{
public:
    TPendWindow(TObjWindow* parent, const TFreeOscillator& pendulum);
    void Show(TDC& dc) const override;

private:
    void DrawStartAngle(TDC& dc) const;
    void DrawForces(TDC& dc, const TPoint& bob) const;

    const TFreeOscillator& pendulum_;
};
