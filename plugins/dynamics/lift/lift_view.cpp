#include "plugins/dynamics/lift/lift_view.h"

#include "gliv/controls/band.h"
#include "gliv/core/arrows.h"
#include "plugin_frame/own_resources.h"
#include "plugins/dynamics/lift/lift_host.h"
#include "plugins/dynamics/lift/lift_movie.h"
#include "plugins/dynamics/lift/resources.h"
#include "plugins/shared/text/halo_label.h"
#include "winlib/values/numbers.h"

#include <algorithm>
#include <cmath>

namespace
{

constexpr int wallPeriod = 36;    // rows
constexpr int fastestScroll = 11; // rows in a step
constexpr int weightLength = 30;  // pixels
constexpr int headSize = 9;

// Around the letters, which stand on the wall and on the boy
constexpr TColor darkHalo(0, 60, 72);
constexpr TColor lightHalo(236, 238, 240);

// Where the forces start
constexpr TPoint onFloor{1, 46};
constexpr TPoint onCeiling{0, -51};
constexpr TPoint standingCentre{-3, 0};
constexpr TPoint squattingCentre{-5, 15};
constexpr TPoint floatingCentre{4, -10};

// Upwards for a positive length, and never shorter than its head.
TPoint ThinVector(double pixels)
{
    return {0, -TruncInt(std::copysign(std::max<double>(std::abs(pixels), headSize), pixels))};
}

// Its reference point is its middle.
TObj* AddLabel(TObj* arrow, int textId, TColor color, TColor halo)
{
    auto* const label = new THaloLabel(arrow, {}, TextOf(textId), color, TA_CENTER | TA_MIDDLE);
    label->SetHaloColor(halo);
    return label;
}

// Beside the tip, but between the ceiling and the floor.
TPoint LabelPlace(const TArrowDecorationBase& arrow, int aside)
{
    constexpr int reach = 40; // from the middle of the cabin
    const int tip = arrow.refPoint.y + arrow.GetVector().y;
    return {aside, std::clamp(tip, -reach, reach) - arrow.refPoint.y};
}

} // namespace

TLiftView::TLiftView(TObjWindow* parent, TCabinMotion& motion, TFloatingBand& accelerationBand)
    : TBufWindow(parent, ID_VIEW, RectOf(ID_VIEW), {}), motion_(motion), band_(accelerationBand)
{
    refPoint = {Width() / 2, Height() / 2};
    shaft_ = new TOpaqueObj(this, ID_SHAFT, RectOf(ID_SHAFT), modeNothing, 1);
    for (const auto& [color, width] : {std::pair{TColor::Black, 5}, {TColor::Gray, 3}, {TColor::LtGray, 1}})
        new TLineDecoration(this, {0, -refPoint.y}, {0, refPoint.y}, color, width); // the rope
    new TReliefDecoration(this, rsField, false);
    new TOpaqueObj(this, ID_CABIN, RectOf(ID_CABIN), modeNothing, 1);
    boy_ = new TLiftMovie(this, motion);
    AddArrows();
    UpdateArrows();
}

void TLiftView::AddArrows()
{
    weight_ = new TThickArrow(this, {}, {0, weightLength}, TColor::LtCyan, TColor::LtCyan, 3, 2, 60);
    normal_ = new TThickArrow(this, onFloor, {}, TColor::Black, TColor::Black, 3, 2, 60);
    acceleration_ = new TThinArrow(this, {-17, -15}, {}, TColor::LtRed, headSize);
    velocity_ = new TThinArrow(this, {18, 0}, {}, TColor::LtBlue, headSize);

    weightLabel_ = AddLabel(weight_, TEXT_WEIGHT, TColor::LtCyan, darkHalo);
    normalLabel_ = AddLabel(normal_, TEXT_NORMAL, TColor::Black, lightHalo);
    accelerationLabel_ = AddLabel(acceleration_, TEXT_ACCELERATION, TColor::LtRed, lightHalo);
    velocityLabel_ = AddLabel(velocity_, TEXT_VELOCITY, TColor::LtBlue, lightHalo);
}

void TLiftView::DoStep(TDC&)
{
    if (GetHost()->GetRequestedMode() != modeRunning)
        return;
    if (motion_.IsOver()) {
        RfInit(nullptr);
        CompleteProcess("");
        return;
    }
    if (!motion_.Step())
        RaiseEvent(evSet, TEvInfo<double>(0.0)); // the band follows, and then calls RfSetAccel
    LimitBand();
    const TLiftData now{motion_.Time(), motion_.Velocity()};
    RaiseEvent(evValues | evNewPoint, TEvInfo<TLiftData>(now));
    ScrollShaft();
    Redraw();
}

// The band counts downwards, the velocity upwards.
void TLiftView::LimitBand()
{
    const double low = motion_.Velocity() >= motion_.maxSpeed ? 0 : -maxFall;
    const double high = motion_.Velocity() <= -motion_.maxSpeed ? 0 : maxFall;
    if (std::abs(band_.Min() - low) + std::abs(band_.Max() - high) > 1e-9)
        band_.SetRange(low, high, evSet);
}

void TLiftView::ScrollShaft()
{
    const int next = TruncInt(scroll_ + motion_.Velocity() * fastestScroll / motion_.maxSpeed) % wallPeriod;
    shaft_->refPoint.y += next - scroll_;
    scroll_ = next;
}

void TLiftView::RfSetAccel(const TEvInfoBase* info)
{
    motion_.SetFall(EvValue<double>(info));
    Redraw();
}

void TLiftView::RfSetV0(const TEvInfoBase* info)
{
    motion_.SetStartVelocity(EvValue<double>(info));
    LimitBand();
    Redraw();
}

void TLiftView::RfRun(const TEvInfoBase*)
{
    if (motion_.Time() == 0)
        RaiseEvent(evNewRide);
    GetHost()->SetMode(modeRunning);
}

void TLiftView::RfStop(const TEvInfoBase*)
{
    GetHost()->SetMode(modePaused);
}

// Until the next start the cabin stands.
void TLiftView::RfInit(const TEvInfoBase*)
{
    GetHost()->SetMode(modeReady);
    motion_.Restart();
    LimitBand();
    RaiseEvent(evValues, TEvInfo<TLiftData>(TLiftData()));
    boy_->Stand();
    Redraw();
}

void TLiftView::Redraw()
{
    UpdateArrows();
    ShowAll();
}

// A pause freezes them.
void TLiftView::UpdateArrows()
{
    const TMode mode = GetHost()->GetRequestedMode();
    if (mode == modePaused)
        return;
    acceleration_->EnableWork(mode == modeRunning && motion_.Acceleration() != 0);
    acceleration_->SetVector(ThinVector(2 * motion_.Acceleration()));
    velocity_->EnableWork(mode == modeRunning && std::abs(motion_.Velocity()) >= 0.02);
    velocity_->SetVector(ThinVector(10 * motion_.Velocity()));
    accelerationLabel_->refPoint = LabelPlace(*acceleration_, -8);
    velocityLabel_->refPoint = LabelPlace(*velocity_, 9);
    UpdateForces();
}

// Before the start the cabin stands, whatever the band says.
void TLiftView::UpdateForces()
{
    TCabinMotion cabin = motion_;
    if (GetHost()->GetRequestedMode() == modeReady)
        cabin.SetFall(0);
    const double support = cabin.Support();
    normal_->EnableWork(!cabin.IsWeightless());
    normal_->refPoint = support < 0 ? onCeiling : onFloor;
    normal_->SetVector({0, TruncInt(-weightLength * (support / cabin.gravity))});
    normalLabel_->refPoint = LabelPlace(*normal_, support < 0 ? -10 : 10);
    weight_->refPoint = support <= 0               ? floatingCentre
                        : cabin.Acceleration() > 0 ? squattingCentre
                                                   : standingCentre;
    constexpr int belowAcceleration = 36; // the row from which on its longest arrow leaves room
    weightLabel_->refPoint = {-15, std::max(weightLength + 3, belowAcceleration - weight_->refPoint.y)};
}
