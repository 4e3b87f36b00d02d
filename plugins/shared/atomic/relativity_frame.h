#pragma once

#include "plugins/shared/atomic/clock_dial.h"
#include "plugins/shared/atomic/light_clock.h"
#include "plugins/shared/atomic/relativity_host.h"

// One half of an experiment on relativity: a light clock at rest or in motion, with its dials. A step erases
// and draws only what moves. The moving frame follows the band of γ, and ends the run.
class TRelativityFrame : public TRectRgn
{
public:
    enum TMotion { atRest, moving };

    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override;
    bool Contains(const TPoint& p) const override { return TRectRgn::Contains(p) && area_.Contains(p); }

    const TLightClock& Clock() const { return clock_; }

protected:
    static constexpr int headSize = 9;
    static constexpr TColor sourceColor{0, 128, 0};

    TRelativityFrame(TRelativityWindow* window, TMotion motion, double properPeriod, int readingHalfWidth);

    virtual bool IsRunning() const = 0;
    virtual void SetGamma(double gamma) = 0;
    virtual void DrawSummary(TDC& dc) const = 0;
    virtual void DrawRun(TDC& dc) const = 0;
    virtual void EraseRun(TDC& dc) const = 0; // with room for the next step

    bool IsMoving() const { return motion_ == moving; }
    void Erase(TDC& dc, const TRect& rect) const;
    void EraseClock(TDC& dc, const TPoint& centre) const { Erase(dc, dial_.GetBounds(centre)); }
    // Nothing while its switch hides the clock. Answers whether it was drawn.
    bool DrawClock(TDC& dc, int switchId, const TPoint& centre, double microseconds) const;
    void DrawPhotonMark(TDC& dc, const TPoint& at) const; // it blinks
    static void DrawEmitterDot(TDC& dc, const TPoint& at);
    static void DrawGhostFrame(TDC& dc, const TRect& rect); // where a part was, or will be

    TLightClock clock_;

private:
    bool IsSummary() const { return GetHost()->GetRequestedMode() == modeChoosing; }
    void RfGamma(const TEvInfoBase* info);
    void RfRewind(const TEvInfoBase*) { clock_.Rewind(); }

    const TRelativityWindow& window_;
    TMotion motion_;
    TRect area_; // its share of the window
    TClockDial dial_;
    int blinkCounter_ = 0;
};
