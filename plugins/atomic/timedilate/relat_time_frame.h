#pragma once

#include "plugins/shared/atomic/relativity_frame.h"

// A light clock that stands across the motion: the source below, the mirror 1000 m above it. Under it stands
// its own dial, and at the bottom those of the ground. Light makes a pixel in a step.
class TRelatTimeRgn : public TRelativityFrame
{
public:
    TRelatTimeRgn(TRelativityWindow* window, TMotion motion);

private:
    bool IsRunning() const override;
    void SetGamma(double gamma) final;
    void DrawSummary(TDC& dc) const override;
    void DrawRun(TDC& dc) const override;
    void EraseRun(TDC& dc) const override;

    int StartX() const { return middleX_ - halfTravel_; }
    int EndX() const { return middleX_ + halfTravel_; }
    int ClockX() const;
    struct TLeg { // of the light's way
        TPoint from;
        TPoint to;
        TPoint At(double share) const;
    };
    TLeg UpLeg() const;
    TLeg DownLeg() const;

    void DrawDistance(TDC& dc) const;
    void DrawSummaryClocks(TDC& dc) const;
    void DrawLightPath(TDC& dc, double progress) const;
    static void DrawLeg(TDC& dc, const TLeg& leg, double share);
    static void DrawLightClock(TDC& dc, int x);

    int middleX_;        // where the light is reflected
    int legOffset_;      // at rest the two legs are drawn apart
    int halfTravel_ = 0; // of the clock in a period
};
