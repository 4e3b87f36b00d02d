#pragma once

#include "gliv/core/object_window.h"

class TArrowDecorationBase;
class TCabinMotion;
class TFloatingBand;
class TLiftMovie;

// What the view tells. With evSet it asks for another acceleration, a double in units of g.
inline constexpr TEvent evValues = 16;   // a TLiftData to be shown
inline constexpr TEvent evNewPoint = 32; // a TLiftData for the graph
inline constexpr TEvent evNewRide = 64;

struct TLiftData {
    double time = 0;
    double velocity = 0;
};

// Moves the cabin with the clock, and draws it in its shaft with the boy and the arrows. The cabin stands in
// the middle, which is the reference point, and the shaft runs past. At the greatest speed the band of the
// acceleration is narrowed to what brakes.
class TLiftView : public TBufWindow
{
public:
    static constexpr double maxFall = 2; // the band's range to either side, in units of g

    TLiftView(TObjWindow* parent, TCabinMotion& motion, TFloatingBand& accelerationBand);
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override {}

    void RfSetAccel(const TEvInfoBase* info); // double
    void RfSetV0(const TEvInfoBase* info);    // double
    void RfRun(const TEvInfoBase*);
    void RfStop(const TEvInfoBase*);
    void RfInit(const TEvInfoBase*);

private:
    void AddArrows();
    void LimitBand();
    void ScrollShaft();
    void UpdateArrows();
    void UpdateForces();
    void Redraw();

    TCabinMotion& motion_;
    TFloatingBand& band_;
    TObj* shaft_;
    int scroll_ = 0; // of the shaft, in pixels
    TLiftMovie* boy_;
    TArrowDecorationBase* weight_;
    TArrowDecorationBase* normal_;
    TArrowDecorationBase* acceleration_;
    TArrowDecorationBase* velocity_;
    TObj* weightLabel_;
    TObj* normalLabel_;
    TObj* accelerationLabel_;
    TObj* velocityLabel_;
};
