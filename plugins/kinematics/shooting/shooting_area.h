#pragma once

#include "gliv/core/object_window.h"
#include "plugins/kinematics/shooting/shot.h"
#include "plugins/shared/drawing/color_ring.h"

class TDraggableHandle;
class TSHOOTINGBody;

// What the field tells. The last three ask a band for a value, a double, and come together with the bits of
// the gesture: evChoice meanwhile, evSet at its end.
inline constexpr TEvent evLanded = 0x100;
inline constexpr TEvent evShotState = 0x200; // with a TFlightState
inline constexpr TEvent evSetHeight = 0x400;
inline constexpr TEvent evSetSpeed = 0x800;
inline constexpr TEvent evSetAngle = 0x1000;

// Moves the body with the clock. Tracks, flags and the stroboscope's images exist only as pixels.
class TSHOOTINGArea : public TBufWindow
{
public:
    explicit TSHOOTINGArea(TObjWindow* parent);
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override {} // the tracks stay

    const TShot& Shot() const { return shot_; }

    void RfClear(const TEvInfoBase*) { ShowAll(); }
    void RfTrace(const TEvInfoBase* info) { trace_ = EvValue<bool>(info); }
    void RfStroboscope(const TEvInfoBase* info) { stroboscope_ = EvValue<bool>(info); }

    // A double each
    void RfSetV0(const TEvInfoBase* info);
    void RfSetAngle(const TEvInfoBase* info);
    void RfSetHeight(const TEvInfoBase* info);

    // A TPoint each
    void RfHeightClick(const TEvInfoBase* info);
    void RfSpeedDrag(const TEvInfoBase* info);

private:
    TPoint ToPixels(const TVector& place) const;
    void PlaceAtStart();
    void ShowAtStart();
    void DrawTrace(TDC& dc, const TPoint& to) const;
    void Land(TDC& dc, const TVector& place);

    TShot shot_;
    int steps_ = 0; // of this flight
    bool trace_ = true;
    bool stroboscope_ = false;
    TPoint origin_;
    TColorRing colors_;
    TSHOOTINGBody* body_;
    TDraggableHandle* handle_;
};
