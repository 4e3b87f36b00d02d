#pragma once

#include "gliv/core/object_window.h"
#include "plugins/wave_optics/grating/grating.h"

inline constexpr TEvent evOrder = 0x20; // the chosen maximum may be another one, or elsewhere

// Keeps the grating, and draws it with the lens and the maxima on the screen. A click near the screen chooses
// one of them.
class TGratingPictWindow : public TBufWindow
{
public:
    explicit TGratingPictWindow(TObjWindow* parent);
    void Show(TDC& dc) const override;
    const TGrating& Grating() const { return grating_; }

    void RfSetPeriod(const TEvInfoBase* info);     // double
    void RfSetWavelength(const TEvInfoBase* info); // int
    void RfSetOrderPoint(const TEvInfoBase* info); // TPoint

private:
    void TellChange();
    int RowOf(double place) const;
    TPoint OnEnvelope(double place) const;

    void DrawGrating(TDC& dc) const;
    void DrawEnvelope(TDC& dc) const;
    void DrawMaxima(TDC& dc) const;
    void DrawRay(TDC& dc) const;

    TGrating grating_;
    const int screenX_;
    const int axisY_;
};
