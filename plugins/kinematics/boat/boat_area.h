#pragma once

#include "gliv/core/object_window.h"
#include "plugins/kinematics/boat/crossing.h"

class TBoatObj;
class TBoatTraces;

inline constexpr TEvent evBoatState = 0x400; // with a TBoatValues::TBoatState

// The river between its banks. Moves the boat with the clock and keeps the tracks of finished crossings.
class TBoatArea : public TBufWindow
{
public:
    explicit TBoatArea(TObjWindow* parent);
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override {} // whoever asks for a mode has drawn already

    const TCrossing& Crossing() const { return crossing_; }
    const TBoatObj& Boat() const { return *boat_; }

    void RfRun(const TEvInfoBase*);
    void RfStop(const TEvInfoBase*);
    void RfInit(const TEvInfoBase*);
    void RfClear(const TEvInfoBase*);

    // A double each
    void RfSetAngle(const TEvInfoBase* info) { Change(crossing_.heading, info); }
    void RfSetStartX(const TEvInfoBase* info) { Change(crossing_.startX, info); }
    void RfSetBoatSpeed(const TEvInfoBase* info) { Change(crossing_.boatSpeed, info); }
    void RfSetRiverSpeed(const TEvInfoBase* info) { Change(crossing_.currentSpeed, info); }

private:
    void AddAxes();
    void Change(double& parameter, const TEvInfoBase* info);
    void ReturnToStart();
    void Tell(const TVector& place, int steps);
    void Draw();

    TCrossing crossing_;
    TBoatTraces* traces_;
    TBoatObj* boat_;
};
