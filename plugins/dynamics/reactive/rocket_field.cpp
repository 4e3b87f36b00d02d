#include "plugins/dynamics/reactive/rocket_field.h"

#include "gliv/core/films.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/value_boxes.h"
#include "plugins/dynamics/reactive/fuel_can.h"
#include "plugins/dynamics/reactive/reactive_host.h"
#include "plugins/dynamics/reactive/resources.h"
#include "plugins/shared/arrows/thin_arrow.h"
#include "plugins/shared/text/print_value.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr double secondsPerTick = 5;

// Pixels for 1 km/s: of the arrows, and what the nearest star and the tower cover in a step
constexpr double arrowScale = 7;
constexpr double starScale = 1.5;
constexpr double towerScale = 4.5;

} // namespace

// The films don't draw by themselves: every step draws the whole field.
TReactiveControl::TReactiveControl(TObjWindow* parent, TRocketFlight& flight)
    : TBufWindow(parent, ID_FIELD, RectOf(ID_FIELD), {}), flight_(flight), lastTime_(IntOf(INT_LAST_TIME)),
      skyHeight_(TruncInt(Height() * 1.2))
{
    SetBkColor(TColor::Black);
    for (TPoint& star : stars_) {
        star.y = Rand() % skyHeight_;
        star.x = Rand() % Width();
    }

    const TRect rocket = RectOf(ID_ROCKET);
    const TPoint speedFrom = rocket.BottomLeft().OffsetBy(-3, -30);
    const TPoint exhaustFrom = rocket.BottomLeft().OffsetBy(6, 5);
    const TPoint exhaustTo = exhaustFrom.OffsetBy(0, TruncInt(arrowScale * flight.exhaustSpeed));
    towerStart_ = rocket.TopRight().OffsetBy(-5, 45);

    tower_ = new TTranMovie(this, ID_TOWER, {towerStart_, SizeOf(ID_TOWER)}, modeNothing);
    speedArrow_ = new TThinArrowDec(this, speedFrom, speedFrom, ColorOf(COLOR_SPEED));
    exhaustArrow_ = new TThinArrowDec(this, exhaustFrom, exhaustTo, TColor::LtRed);
    flame_ =
        new TTranMovie(this, ID_FLAME, {rocket.BottomLeft().OffsetBy(9, -4), SizeOf(ID_FLAME)}, modeNothing);
    new TTranMovie(this, ID_ROCKET, rocket, modeNothing);
    gauge_ = new TFuelCan(this, TRect(8, 28, 21, 63).OffsetBy(rocket.TopLeft()), IntOf(INT_MOST_FUEL),
                          flight.fuel, TColor::LtBlue);
    new TReliefDecoration(this, rsField, false);
    *exhaustArrow_ >> modeBurning;
    *flame_ >> modeBurning;
}

double TReactiveControl::Speed() const
{
    return flight_.SpeedAt(time_);
}

// When the graph is full time stands, and only the sky moves on.
void TReactiveControl::DoStep(TDC& dc)
{
    if (GetHost()->GetRequestedMode() == modeChoosing)
        return;
    if (time_ + secondsPerTick <= lastTime_)
        SetTime(time_ + secondsPerTick);
    if (flight_.FuelAt(time_) == 0)
        GetHost()->SetMode(modeCoasting);
    MoveSky();
    flame_->Next();
    ShowAll(dc);
}

void TReactiveControl::SetTime(double time)
{
    time_ = time;
    speedArrow_->PointTo({speedArrow_->refPoint.x, TruncInt(speedArrow_->refPoint.y - arrowScale * Speed())});
    gauge_->SetLevel(flight_.FuelAt(time));
    SendValue(massLine, flight_.MassAt(time));
    SendValue(speedLine, Speed());
    RaiseEvent(evTime, TEvInfo<double>(time));
}

void TReactiveControl::SendValue(TValueLine line, double value)
{
    RaiseEvent(evValue, TEvInfo<TMultiValueBox::TMultiState>({line, value}));
}

void TReactiveControl::MoveSky()
{
    const double speed = Speed();
    for (size_t i = 0; i < stars_.size(); ++i) {
        const double nearness = (i + 1.0) / stars_.size();
        stars_[i].y = TruncInt(stars_[i].y + starScale * speed * nearness) % skyHeight_;
    }
    if (tower_->refPoint.y <= Height())
        tower_->refPoint.y += TruncInt(towerScale * speed);
}

void TReactiveControl::RfStart(const TEvInfoBase*)
{
    GetHost()->SetMode(flight_.fuel > 0 ? modeBurning : modeCoasting);
}

void TReactiveControl::RfChoice(const TEvInfoBase*)
{
    GetHost()->SetMode(modeChoosing);
    SetTime(0);
    tower_->refPoint = towerStart_;
    ShowAll();
}

void TReactiveControl::RfSetFuelMass(const TEvInfoBase* info)
{
    flight_.fuel = EvValue<double>(info);
    SetTime(time_);
    ShowAll();
}

void TReactiveControl::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    for (const TPoint& star : stars_)
        dc.SetPixel(star, TColor::White);

    constexpr int labelShift = -13;
    const TPoint& tail = speedArrow_->refPoint;
    if (Speed() != 0)
        PrintText(dc, {tail.x + labelShift, TruncInt(tail.y - arrowScale / 2 * Speed())}, TEXT_SPEED,
                  startOfBaseline, ColorOf(COLOR_SPEED));
    if (GetHost()->GetRequestedMode() == modeBurning)
        PrintText(dc, exhaustArrow_->refPoint.OffsetBy(labelShift, 16), TEXT_EXHAUST, startOfBaseline,
                  TColor::LtRed);
}
