#include "plugins/dynamics/impactlab/ball_table.h"

#include "gliv/controls/band.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/impactlab/ball.h"
#include "plugins/dynamics/impactlab/impactlab_host.h"
#include "plugins/dynamics/impactlab/resources.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"

#include <algorithm>

namespace
{

using TSetup = TBallCollision::TSetup;

constexpr double secondsPerTick = 0.05;
constexpr double fieldHeight = 12; // metres
constexpr TVector topLeft{-4, fieldHeight / 2};
constexpr int headSize = 9;
constexpr int gripShift = TBall::radius - 3; // the arrow starts at the rim, and is held by its head

double NearestStep(const TFloatingBand& band, double value)
{
    const double step = band.GetRuler().step;
    return std::clamp(RoundInt(value / step) * step, band.Min(), band.Max());
}

// The middle of an angle's label, in metres from the corner: inside the angle if there is room, else beside
// the ray.
TVector AngleLabelPlace(double angle, double arcRadius)
{
    constexpr double clearance = 0.75;
    constexpr double narrow = 0.6;   // radians
    constexpr double steepest = 0.4; // so that a slow ball doesn't cover it
    const double size = std::abs(angle);
    const bool isInside = size >= narrow;
    const double bearing = isInside ? std::min(size / 2, steepest) : size + std::asin(clearance / arcRadius);
    const double distance = isInside ? clearance / std::sin(bearing) : arcRadius;
    return distance * TVector{std::cos(bearing), std::copysign(std::sin(bearing), angle)};
}

} // namespace

TColBallTable::TColBallTable(TObjWindow* parent, TBallCollision& collision, TFloatingBand& speedBand,
                             TFloatingBand& impactBand)
    : TBufWindow(parent, ID_FIELD, RectOf(ID_FIELD).InflatedBy(-2, -2), {}), collision_(collision),
      speedBand_(speedBand), impactBand_(impactBand), mapping_(GetRect(), Height() / fieldHeight, topLeft)
{
    new TExternalRelief(this);

    // The handles reach a little beyond the bands' ends, so that rounding can't keep them from these.
    impactHandle_ = new TInLineDH(this, ID_IMPACT_HANDLE, mapping_.Point(collision.Red().position),
                                  mapping_.Point({0, impactBand.Max()}).OffsetBy(0, -1),
                                  mapping_.Point({0, impactBand.Min()}).OffsetBy(0, 1), 14);
    red_ = new TBall(this, ID_RED_BALL, collision.Red(), mapping_);
    blue_ = new TBall(this, ID_BLUE_BALL, collision.Blue(), mapping_);
    speedHandle_ = new TInLineDH(red_, ID_SPEED_HANDLE, SpeedGrip(collision.Setup().speed),
                                 SpeedGrip(speedBand.Max()).OffsetBy(2, 0),
                                 SpeedGrip(speedBand.Min()).OffsetBy(-2, 0), 10);
    *impactHandle_ >> modeChoosing;
    *speedHandle_ >> modeChoosing;
    PlaceBalls();
}

// Balls that were just put back to the start stay there, although the mode comes only after this step.
void TColBallTable::DoStep(TDC& dc)
{
    if (GetHost()->GetMode() != modeRunning || GetHost()->GetRequestedMode() == modeChoosing)
        return;
    if (collision_.Step(secondsPerTick))
        RaiseEvent(evMomenta);
    PlaceBalls();
    ShowAll(dc);
    if (collision_.IsOver())
        GetHost()->SetMode(modeFinished);
}

void TColBallTable::RfRun(const TEvInfoBase*)
{
    if (GetHost()->GetMode() == modeRunning)
        return;
    if (GetHost()->GetMode() == modeFinished) {
        collision_.Restart();
        ShowStart();
    }
    GetHost()->SetMode(modeRunning);
}

void TColBallTable::RfPause(const TEvInfoBase*)
{
    if (GetHost()->GetMode() == modeRunning)
        GetHost()->SetMode(modePaused);
}

void TColBallTable::RfReset(const TEvInfoBase*)
{
    if (GetHost()->GetMode() == modeChoosing)
        return;
    collision_.Restart();
    GetHost()->SetMode(modeChoosing);
    ShowStart();
}

void TColBallTable::RfSetMass1(const TEvInfoBase* info)
{
    Choose(&TSetup::redMass, EvValue<double>(info));
}

void TColBallTable::RfSetMass2(const TEvInfoBase* info)
{
    Choose(&TSetup::blueMass, EvValue<double>(info));
}

void TColBallTable::RfSetSpeedBand(const TEvInfoBase* info)
{
    Choose(&TSetup::speed, EvValue<double>(info));
    speedHandle_->MoveSelfTo(SpeedGrip(collision_.Setup().speed));
}

void TColBallTable::RfSetImpactBand(const TEvInfoBase* info)
{
    Choose(&TSetup::impactParameter, EvValue<double>(info));
    impactHandle_->MoveSelfTo(mapping_.Point(collision_.Red().position));
}

void TColBallTable::RfSpeedHandle(const TEvInfoBase* info)
{
    const TPoint tip = EvValue<TPoint>(info).OffsetBy(-gripShift, 0);
    const double speed = NearestStep(speedBand_, red_->VelocityMapping().World(tip).x);
    Choose(&TSetup::speed, speed);
    speedBand_.SetPosition(speed, evNothing);
}

void TColBallTable::RfImpactHandle(const TEvInfoBase* info)
{
    const double d = NearestStep(impactBand_, mapping_.World(EvValue<TPoint>(info)).y);
    Choose(&TSetup::impactParameter, d);
    impactBand_.SetPosition(d, evNothing);
}

void TColBallTable::Choose(double TSetup::*parameter, double value)
{
    TSetup setup = collision_.Setup();
    setup.*parameter = value;
    collision_.Choose(setup);
    ShowStart();
}

void TColBallTable::ShowStart()
{
    PlaceBalls();
    ShowAll();
    RaiseEvent(evMomenta);
}

void TColBallTable::PlaceBalls()
{
    red_->Place(collision_.HasCollided() ? TColor::LtRed : TColor::LtGreen);
    blue_->Place(TColor::LtBlue);
}

TPoint TColBallTable::SpeedGrip(double speed) const
{
    return red_->VelocityMapping().Point({speed, 0}).OffsetBy(gripShift, 0);
}

void TColBallTable::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::frg));
    DrawAxes(dc);
    if (!collision_.HasCollided())
        return;
    DrawAngleMark(dc, collision_.RedAtContact(), collision_.Red().velocity, TEXT_RED_ANGLE);
    DrawAngleMark(dc, collision_.blueAtContact, collision_.Blue().velocity, TEXT_BLUE_ANGLE);
}

// A line through each ball's start, and the dimension d between them. In metres.
void TColBallTable::DrawAxes(TDC& dc) const
{
    const double d = collision_.Setup().impactParameter;
    const auto [low, high] = std::minmax({0.0, d});
    for (const double y : {low, high})
        DrawLine(dc, mapping_.Point({-3, y}), mapping_.Point({12, y}));
    DrawArrow(dc, mapping_.Point({-2, high + 1.5}), mapping_.Point({-2, high}), headSize);
    DrawArrow(dc, mapping_.Point({-2, low - 1.5}), mapping_.Point({-2, low}), headSize);
    PrintText(dc, mapping_.Point({-2.7, high + 0.2}), TEXT_D);
}

// The ray on which a ball flies off, and its angle with the x axis: the smaller, the wider the arc. In
// metres.
void TColBallTable::DrawAngleMark(TDC& dc, const TVector& from, const TVector& velocity, int labelId) const
{
    if (velocity.y == 0)
        return;
    constexpr double rayLength = 5;
    const TVector direction = velocity.Direction();
    const bool isUpwards = direction.y > 0;
    const double angle = std::atan2(direction.y, direction.x);
    const double arcRadius = std::min(0.9 / std::abs(angle), 3.0);

    const TPoint ray = mapping_.Point(from + rayLength * direction);
    const TPoint axis = mapping_.Point(from + TVector{rayLength, 0});
    DrawLine(dc, mapping_.Point(from), ray);
    const TVector toCorner{arcRadius, -arcRadius};
    const TRect circle(mapping_.Point(from - toCorner), mapping_.Point(from + toCorner));
    if (ray != axis) // else it would be the whole circle
        dc.Arc(circle, isUpwards ? axis : ray, isUpwards ? ray : axis);

    const TVector label = AngleLabelPlace(angle, arcRadius);
    PrintText(dc, mapping_.Point(from + label), labelId, TA_CENTER | TA_MIDDLE);
}
