#include "plugins/kinematics/uniformmotion/uniformmotion_picture.h"

#include "gliv/core/axes.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/uniformmotion/resources.h"
#include "plugins/kinematics/uniformmotion/uniformmotion_host.h"
#include "plugins/kinematics/uniformmotion/uniformmotion_man.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

#include <cmath>

static constexpr double secondsPerStep = 1;

TUniformmotionPictureWindow::TUniformmotionPictureWindow(TObjWindow* parent)
    : TBufWindow(parent, ID_PICTURE, RectOf(ID_PICTURE), {})
{
    SetBkColor(TColor::Black);
    new TExternalRelief(this);
    facingLeft_ = new TUniformmotionMan(this, ID_MAN_LEFT, motion_);
    facingLeft_->EnableWork(false);
    man_ = facingRight_ = new TUniformmotionMan(this, ID_MAN_RIGHT, motion_);
    velocityHandle_ = AddHandle(ID_VELOCITY_HANDLE, man_->VelocityTail(),
                                velocityScale * motion_.initialVelocity, velocityScale * maxVelocity);
    accelerationHandle_ =
        AddHandle(ID_ACCELERATION_HANDLE, man_->AccelerationTail(), accelerationScale * motion_.acceleration,
                  accelerationScale * maxAcceleration);
    AddAxis();
}

TInLineDH* TUniformmotionPictureWindow::AddHandle(int id, const TPoint& tail, double length, double maxLength)
{
    const TPoint reach(RoundInt(maxLength), 0);
    auto* const handle =
        new TInLineDH(this, id, tail.OffsetBy(RoundInt(length), 0), tail - reach, tail + reach, 15);
    *handle >> modeChoice;
    return handle;
}

void TUniformmotionPictureWindow::AddAxis()
{
    const int reach = (Width() - 30) / 2;
    auto* const axis = new THAxisDecoration(this, {Width() / 2, Height() - 15}, TextOf(TEXT_AXIS_X), -reach,
                                            reach, 10, {10, 1}, 0);
    axis->SetArrow(5, 5);
    axis->SetColors(TColor::White, TColour::bkGray);
}

// A button asks for a mode that only comes at the end of the step: the man stops at once.
bool TUniformmotionPictureWindow::IsMoving() const
{
    return GetHost()->GetMode() == modeRun && GetHost()->GetRequestedMode() == modeRun;
}

void TUniformmotionPictureWindow::DoStep(TDC& dc)
{
    if (!IsMoving())
        return;
    if (std::abs(motion_.Coordinate()) > Width() / 2) {
        Restart();
        CompleteProcess("");
        return;
    }
    motion_.time += secondsPerStep;
    PlaceMan();
    man_->MoveLegs();
    ShowAll(dc);
    RaiseEvent(evTime);
}

void TUniformmotionPictureWindow::StartProcess(const TEvInfoBase*)
{
    GetHost()->SetMode(modeRun);
}

void TUniformmotionPictureWindow::StopProcess(const TEvInfoBase*)
{
    GetHost()->SetMode(modeStop);
}

void TUniformmotionPictureWindow::Restart()
{
    GetHost()->SetMode(modeChoice);
    motion_.time = 0;
    UpdatePicture();
    RaiseEvent(evRestart);
}

// He looks where he goes; at rest he doesn't turn.
void TUniformmotionPictureWindow::PlaceMan()
{
    if (const double velocity = motion_.Velocity(); velocity != 0)
        man_ = velocity > 0 ? facingRight_ : facingLeft_;
    for (TUniformmotionMan* man : {facingLeft_, facingRight_})
        man->EnableWork(man == man_);
    man_->FollowMotion();
}

void TUniformmotionPictureWindow::UpdatePicture()
{
    facingLeft_->Stand();
    facingRight_->Stand();
    PlaceMan();
    ShowAll();
}

// An even number of pixels: steps of 0.1 m/s and 0.002 m/s².
int TUniformmotionPictureWindow::DraggedLength(const TEvInfoBase* info) const
{
    return 2 * RoundInt((EvValue<TPoint>(info).x - Width() / 2) / 2.0);
}

void TUniformmotionPictureWindow::MoveHandle(TInLineDH& handle, double length) const
{
    handle.SetPosition({RoundInt(Width() / 2 + length), handle.refPoint.y}, evNothing);
}

void TUniformmotionPictureWindow::RfDragInitialVelocity(const TEvInfoBase* info)
{
    motion_.initialVelocity = DraggedLength(info) / velocityScale;
    RaiseEvent(evInitialVelocity, TEvInfo(motion_.initialVelocity));
    UpdatePicture();
}

void TUniformmotionPictureWindow::RfDragAcceleration(const TEvInfoBase* info)
{
    motion_.acceleration = DraggedLength(info) / accelerationScale;
    RaiseEvent(evAcceleration, TEvInfo(motion_.acceleration));
    UpdatePicture();
}

void TUniformmotionPictureWindow::RfSetInitialVelocity(const TEvInfoBase* info)
{
    motion_.initialVelocity = EvValue<double>(info);
    MoveHandle(*velocityHandle_, velocityScale * motion_.initialVelocity);
    UpdatePicture();
}

void TUniformmotionPictureWindow::RfSetAcceleration(const TEvInfoBase* info)
{
    motion_.acceleration = EvValue<double>(info);
    MoveHandle(*accelerationHandle_, accelerationScale * motion_.acceleration);
    UpdatePicture();
}
