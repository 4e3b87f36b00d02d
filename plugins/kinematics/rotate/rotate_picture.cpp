#include "plugins/kinematics/rotate/rotate_picture.h"

#include "gliv/core/decorations.h"
#include "gliv/core/host_window.h"
#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/rotate/plain_axes.h"
#include "plugins/kinematics/rotate/resources.h"
#include "plugins/kinematics/rotate/rotate_host.h"
#include "plugins/shared/drawing/circles.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr double secondsPerTick = 0.3;
constexpr double secondsPerGraph = 150;

constexpr double velocityScale = 2;      // metres of arrow for 1 m/s
constexpr double accelerationScale = 15; // and for 1 m/s²
constexpr int headSize = 7;
constexpr int pointRadius = 5;

// From an arrow's tip to the middle of its label, in metres
constexpr double velocityGap = 12 / pixelsPerMetre;
constexpr double normalGap = 7.5 / pixelsPerMetre;
constexpr double tangentialGap = 12 / pixelsPerMetre;
constexpr double totalGap = 4.5 / pixelsPerMetre;

} // namespace

TRotatePictureWindow::TRotatePictureWindow(TObjWindow* parent)
    : TBufWindow(parent, ID_PICTURE, RectOf(ID_PICTURE), {})
{
    new TReliefDecoration(this, rsField, false);
    axes_[0] = AddHorizontalAxis(this, {20, Height() / 2}, Width() - 30, TextOf(TEXT_AXIS_X));
    axes_[1] = AddVerticalAxis(this, {Width() / 2, Height() - 10}, Height() - 20, TextOf(TEXT_AXIS_Y));
}

// A button asks for a mode that only comes at the end of the step: the point obeys at once.
bool TRotatePictureWindow::IsMoving() const
{
    return GetHost()->GetMode() == modeRun && GetHost()->GetRequestedMode() == modeRun;
}

void TRotatePictureWindow::DoStep(TDC& dc)
{
    if (!IsMoving())
        return;
    time_ += secondsPerTick;
    if (time_ > secondsPerGraph)
        time_ = secondsPerTick;
    if (!motion_.Step(secondsPerTick)) {
        LetGo();
        CompleteProcess("");
    }
    RaiseEvent(evSpeed);
    Draw(dc);
}

void TRotatePictureWindow::RfSetForce(const TEvInfoBase* info)
{
    if (motion_.Push(static_cast<TCircularMotion::TForce>(EvValue<int>(info)), secondsPerTick))
        RaiseEvent(evEpsilon);
    else
        LetGo();
}

// The choice of forces follows, and then calls RfSetForce.
void TRotatePictureWindow::LetGo()
{
    RaiseEvent(evSet, TEvInfo<int>(TCircularMotion::noForce));
}

void TRotatePictureWindow::RfInit(const TEvInfoBase*)
{
    motion_.Restart();
    time_ = 0;
    RaiseEvent(evSpeed);
    LetGo();
    ShowAll();
}

void TRotatePictureWindow::RfShowVectors(const TEvInfoBase*)
{
    TObjDCPtr dc(this);
    Draw(*dc);
    if (motion_.HasForce())
        DrawTotalAcceleration(*dc);
}

// The model's origin is the middle of the window, and its y points up.
TPoint TRotatePictureWindow::ToPixels(const TVector& metres) const
{
    return {RoundInt(Width() / 2 + metres.x * pixelsPerMetre),
            RoundInt(Height() / 2 - metres.y * pixelsPerMetre)};
}

void TRotatePictureWindow::Draw(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    const TRect inside = GetRect().InflatedBy(-2, -2);
    dc.FillRect(inside, TBrush(TColour::bkg));
    for (const TRgn* axis : axes_)
        axis->ShowInPlace(dc);
    DrawPoint(dc);
    dc.SelectObject(TPen(TColour::blue, 2));
    DrawVector(dc, velocityScale * motion_.Velocity(), TextOf(TEXT_V),
               velocityGap * motion_.Velocity().Direction());
    DrawAccelerations(dc);
    AddUpdatedRect(dc, inside);
}

void TRotatePictureWindow::DrawPoint(TDC& dc) const
{
    const TPoint centre = ToPixels({0, 0});
    const TPoint point = ToPixels(motion_.Position());
    dc.SelectObject(TPen(TColour::green));
    dc.SelectObject(TBrush(TColour::bkGray));
    dc.MoveTo(centre);
    dc.LineTo(point);
    dc.Ellipse(SquareAround(point, pointRadius));
}

// An arrow from the point, with a label beyond its tip; lengths in metres of the picture.
void TRotatePictureWindow::DrawVector(TDC& dc, const TVector& vector, const string& label,
                                      const TVector& gap) const
{
    const TVector tip = motion_.Position() + vector;
    DrawArrow(dc, ToPixels(motion_.Position()), ToPixels(tip), headSize);
    TMetaTextEngine(label).Draw(dc, ToPixels(tip + gap), TA_CENTER | TA_MIDDLE);
}

void TRotatePictureWindow::DrawAccelerations(TDC& dc) const
{
    dc.SelectObject(TPen(TColor::LtRed, 2));
    const TVector normal = motion_.NormalAcceleration();
    const TVector tangential = motion_.TangentialAcceleration();
    DrawVector(dc, accelerationScale * normal, TextOf(TEXT_AN), normalGap * normal.Direction());
    if (motion_.HasForce()) // its label stands beside the tip: beyond it lies the one of the velocity
        DrawVector(dc, accelerationScale * tangential, TextOf(TEXT_AT),
                   tangentialGap * motion_.Position().Direction());
}

// a = a_n + a_τ
void TRotatePictureWindow::DrawTotalAcceleration(TDC& dc) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::LtRed, 2));
    const TVector normal = motion_.NormalAcceleration();
    const TVector tangential = motion_.TangentialAcceleration();
    DrawVector(dc, accelerationScale * (normal + tangential), TextOf(TEXT_A),
               totalGap * (normal.Direction() + tangential.Direction()));
}
