#pragma once

#include "gliv/core/axes.h"
#include "gliv/core/mouse_regions.h"
#include "gliv/core/object_window.h"
#include "plugins/waves/standingcord/driven_string.h"

#include <set>

// The number of the mode over the frequency, N = f / f₁, for this string and in gray for former ones. The
// marker of the vibrator's frequency can be dragged along the line. Raises evSet with f₁ whenever mass or
// tension is set. Scripts can hide all that tells the resonances.
class TNSMFreqGraf : public TBufWindow, public TShowHideBase
{
public:
    static constexpr int pixelsPerHertz = 15;

    explicit TNSMFreqGraf(TObjWindow* parent);
    void Show(TDC& dc) const override;
    void ChangeState() override;

    void RfSetMass(const TEvInfoBase* info);
    void RfSetTension(const TEvInfoBase* info);
    void RfSetFrequency(const TEvInfoBase* info);
    void RfClear(const TEvInfoBase*);

private:
    void Recalculate();
    void PlaceMarker();
    TPoint OnLine(double frequency) const;
    std::vector<int> ResonanceColumns() const;
    void DrawGrid(TDC& dc) const;
    void DrawData(TDC& dc) const;

    double mass_ = TDrivenString::firstMass;
    double tension_ = TDrivenString::firstTension;
    double frequency_ = TDrivenString::firstFrequency;
    double fundamental_ = FundamentalFrequency(mass_, tension_);
    std::set<double> history_; // former fundamental frequencies
    TRuler* modeRuler_;
    TRgn* marker_;
    TInLineDH* handle_;
};
