#include "plugins/kinematics/shooting/shooting_area.h"

#include "gliv/core/axes.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/shooting/resources.h"
#include "plugins/kinematics/shooting/shooting_body.h"
#include "plugins/kinematics/shooting/shooting_host.h"
#include "qlmislib/colours.h"
#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int pixelsPerMetre = 2;
constexpr double secondsPerStep = 0.1;
constexpr int stepsPerFlash = 10;

// The throw whose arrow ends there, as exactly as the bands show it.
TShot AimedAt(const TPoint& tip, TShot shot)
{
    shot.speed = std::min(RoundInt(10 * std::hypot(tip.x, tip.y) / arrowScale) / 10.0, TShot::maxSpeed);
    shot.angle = tip.x == 0 ? 90 : RoundInt(std::atan2(-tip.y, tip.x) / degree);
    return shot;
}

} // namespace

TSHOOTINGArea::TSHOOTINGArea(TObjWindow* parent)
    : TBufWindow(parent, ID_FIELD, RectOf(ID_FIELD), {}),
      origin_(25, Height() - 20), colors_{TColour::red, TColour::green, TColour::blue, TColour::yellow}
{
    constexpr int mark = 5; // metres
    constexpr TFraction markPixels{mark * pixelsPerMetre, 1};
    new TReliefDecoration(this, rsField, false);
    new THAxisDecoration(this, origin_, TextOf(TEXT_AXIS_X), 0, 100, mark, markPixels, 0);
    auto* const upwards = new TVAxisDecoration(this, origin_, TextOf(TEXT_AXIS_Y), 0, 100, mark, markPixels,
                                               rfReversed | rfOtherSide);
    upwards->SetDashLen(2, 3, 4); // keeps its numbers off the frame

    const TRect heights(-10, -RoundInt(pixelsPerMetre * TShot::maxHeight), 5, 1);
    *new TRectPNC(this, ID_HEIGHT_CLICK, origin_, heights.OffsetBy(origin_)) >> modeAiming;

    const int longest = RoundInt(arrowScale * TShot::maxSpeed);
    body_ = new TSHOOTINGBody(this);
    handle_ = new TInRectDH(body_, ID_SPEED_HANDLE, {}, {0, -longest, longest + 1, 1}, 15);
    *handle_ >> modeAiming;
    PlaceAtStart();
}

TPoint TSHOOTINGArea::ToPixels(const TVector& place) const
{
    return origin_.OffsetBy(TruncInt(pixelsPerMetre * place.x), -TruncInt(pixelsPerMetre * place.y));
}

// The stroboscope's flash spares the image of the step before.
void TSHOOTINGArea::DoStep(TDC& dc)
{
    if (GetHost()->GetMode() != modeFlying)
        return;
    ++steps_;
    if (!stroboscope_ || steps_ % stepsPerFlash != 0)
        body_->SmartRestore(dc);
    const TFlightState next = shot_.At(steps_ * secondsPerStep);
    const bool isInAir = next.place.y > 0;
    const TFlightState state = isInAir ? next : shot_.Landing();
    if (trace_)
        DrawTrace(dc, ToPixels(state.place));
    if (isInAir)
        body_->Fly(ToPixels(state.place), state.velocity);
    else
        Land(dc, state.place);
    body_->ShowInPlace(dc);
    RaiseEvent(evShotState, TEvInfo(state));
}

// From where the body still stands.
void TSHOOTINGArea::DrawTrace(TDC& dc, const TPoint& to) const
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::blue));
    DrawLine(dc, body_->refPoint, to);
    AddUpdatedRect(dc, TRect(body_->refPoint, to).Normalized().InflatedBy(1, 1));
}

void TSHOOTINGArea::Land(TDC& dc, const TVector& place)
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColour::frg));
    dc.SelectObject(TBrush(colors_.Current()));
    DrawFlag(dc, origin_.OffsetBy(RoundInt(pixelsPerMetre * place.x), 0));
    SetWholeUpdatedRect(dc);

    steps_ = 0;
    colors_.Advance();
    PlaceAtStart();
    RaiseEvent(evLanded);
    CompleteProcess("");
}

void TSHOOTINGArea::PlaceAtStart()
{
    body_->Aim(origin_.OffsetBy(0, -RoundInt(pixelsPerMetre * shot_.height)), shot_.Start().velocity,
               colors_.Current());
    handle_->refPoint = body_->Arrow();
}

void TSHOOTINGArea::ShowAtStart()
{
    TObjDCPtr dc(this);
    body_->SmartRestore(*dc);
    PlaceAtStart();
    body_->ShowInPlace(*dc);
}

void TSHOOTINGArea::RfSetV0(const TEvInfoBase* info)
{
    shot_.speed = EvValue<double>(info);
    ShowAtStart();
}

void TSHOOTINGArea::RfSetAngle(const TEvInfoBase* info)
{
    shot_.angle = RoundInt(EvValue<double>(info));
    ShowAtStart();
}

void TSHOOTINGArea::RfSetHeight(const TEvInfoBase* info)
{
    shot_.height = EvValue<double>(info);
    ShowAtStart();
}

void TSHOOTINGArea::RfHeightClick(const TEvInfoBase* info)
{
    const double height = double(origin_.y - EvValue<TPoint>(info).y) / pixelsPerMetre;
    RaiseEvent(evSetHeight | info->event, TEvInfo(height));
}

// A handle that is let go stands at the arrow's tip, whose pixel tells the throw less exactly than the bands.
void TSHOOTINGArea::RfSpeedDrag(const TEvInfoBase* info)
{
    const TPoint tip = EvValue<TPoint>(info);
    const TShot aimed = tip == body_->Arrow() ? shot_ : AimedAt(tip, shot_);
    const double angle = aimed.angle;
    RaiseEvent(evSetSpeed | info->event, TEvInfo(aimed.speed));
    RaiseEvent(evSetAngle | info->event, TEvInfo(angle));
}
