#pragma once

#include "gliv/core/object_window.h"
#include "plugins/dynamics/impactlab/ball_collision.h"
#include "plugins/shared/graphs/world_mapping.h"

class TBall;
class TFloatingBand;
class TInLineDH;

// What the field tells: masses or velocities have changed.
inline constexpr TEvent evMomenta = 4;

// Moves the balls with the clock, and draws them with their paths and flight angles. The red ball and the tip
// of its arrow can be dragged; the two bands follow.
class TColBallTable : public TBufWindow
{
public:
    TColBallTable(TObjWindow* parent, TBallCollision& collision, TFloatingBand& speedBand,
                  TFloatingBand& impactBand);
    void Show(TDC& dc) const override;
    void DoStep(TDC& dc) override;

    void RfSetMass1(const TEvInfoBase* info); // double, these four
    void RfSetMass2(const TEvInfoBase* info);
    void RfSetSpeedBand(const TEvInfoBase* info);
    void RfSetImpactBand(const TEvInfoBase* info);
    void RfSpeedHandle(const TEvInfoBase* info); // TPoint, these two
    void RfImpactHandle(const TEvInfoBase* info);

    void RfRun(const TEvInfoBase*);
    void RfPause(const TEvInfoBase*);
    void RfReset(const TEvInfoBase*);

private:
    void Choose(double TBallCollision::TSetup::*parameter, double value);
    void ShowStart();
    void PlaceBalls();
    TPoint SpeedGrip(double speed) const;
    void DrawAxes(TDC& dc) const;
    void DrawAngleMark(TDC& dc, const TVector& from, const TVector& velocity, int labelId) const;

    TBallCollision& collision_;
    TFloatingBand& speedBand_;
    TFloatingBand& impactBand_;
    TWCoorder mapping_;
    TInLineDH* impactHandle_;
    TBall* red_;
    TBall* blue_;
    TInLineDH* speedHandle_;
};
