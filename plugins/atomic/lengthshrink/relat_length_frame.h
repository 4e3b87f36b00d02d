#pragma once

#include "plugins/atomic/lengthshrink/light_rod.h"
#include "plugins/shared/atomic/relativity_frame.h"

inline constexpr TEvent evLength = 0x10; // the rod has another length; double, in metres

// The rod with a dial at each end, and under it the dials of the ground. Only the rod between source and
// mirror is contracted.
class TRelatLengthRgn : public TRelativityFrame
{
public:
    TRelatLengthRgn(TRelativityWindow* window, TMotion motion);
    const TLightRod& Rod() const { return rod_; }

private:
    bool IsRunning() const override { return GetHost()->GetRequestedMode() == modeRunning; }
    void SetGamma(double gamma) final;
    void DrawSummary(TDC& dc) const override;
    void DrawRun(TDC& dc) const override;
    void EraseRun(TDC& dc) const override;

    TRect ApparatusAt(double progress) const; // rod, source and mirror
    struct TGroundClock {
        int switchId;
        TPoint centre;
    };
    std::vector<TGroundClock> GroundClocks() const; // at the events of a run
    TPoint UnderSource(double progress) const;
    TPoint UnderMirror(double progress) const;

    void DrawLightClock(TDC& dc, double progress) const;
    void DrawLightPath(TDC& dc, double progress) const;

    TLightRod rod_{clock_};
    int bottom_; // of the rod
};
