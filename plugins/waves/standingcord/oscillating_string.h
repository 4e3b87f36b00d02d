#pragma once

#include "gliv/core/counters.h"
#include "plugins/waves/standingcord/driven_string.h"

#include <array>

// A window that can repaint the ground under its objects.
class TRestorable
{
public:
    // The rectangle counts from the context's origin, which stays.
    void RestoreArea(TDC& dc, const TRect& area) const;

protected:
    explicit TRestorable(const TObjWindow& window) : window_(window) {}
    ~TRestorable() = default;
    virtual void Restore(TDC& dc, const TRect& area) const = 0; // in the window's coordinates

private:
    const TObjWindow& window_;
};

// Draws the string in black, and behind it its two former shapes in gray. It is the simulation's clock, and
// completes a process with each period of the vibrator.
class TOscillatingString : public TRgnDecoration
{
public:
    TOscillatingString(TObj* parent, const TPoint& leftEnd, int length, const TRestorable& restorer);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

    void RfSetFrequency(const TEvInfoBase* info);
    void RfSetFundamental(const TEvInfoBase* info);

private:
    using TFrame = std::vector<TPoint>;

    const TRestorable& restorer_;
    const int span_;
    const TStepCounter* const steps_;
    TDrivenString string_;
    std::array<TFrame, 3> frames_; // the oldest first
};
