#pragma once

#include "gliv/core/object_window.h"
#include "plugins/waves/standingcord/oscillating_string.h"

// Hangs from the reel; its volume grows with the tension.
class TWeight : public TRectRgn
{
public:
    TWeight(TObj* parent, const TPoint& centre, int ropeLength);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override;
    void RfSetTension(const TEvInfoBase* info);

private:
    void SetSize(double tension);
    int HalfSide() const { return -left; }

    const int ropeLength_;
};

// The wall with the vibrator, the string, the reel and the weight.
class TNSMSimulation : public TBufWindow, private TRestorable
{
public:
    explicit TNSMSimulation(TObjWindow* parent);
    void Show(TDC& dc) const override;

private:
    void Restore(TDC& dc, const TRect& area) const override;
    void DrawReel(TDC& dc) const;
    void DrawWall(TDC& dc) const;
    void DrawLength(TDC& dc) const;

    const TPoint leftEnd_;
    const TPoint rightEnd_;
    const int reelRadius_;
    const TRgn* coil_;
};
