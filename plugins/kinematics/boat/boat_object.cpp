#include "plugins/kinematics/boat/boat_object.h"

#include "gliv/core/arrows.h"
#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/boat/boat_host.h"
#include "plugins/kinematics/boat/crossing.h"
#include "plugins/kinematics/boat/resources.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

static TVector Starboard(const TVector& ahead)
{
    return {ahead.y, -ahead.x};
}

TPoint ToPixels(const TVector& metres)
{
    return {RoundInt(metres.x), RoundInt(-metres.y)};
}

TBoatVelDH::TBoatVelDH(TObj* boat, const TPoint& position, const TPoint& current)
    : TInRectDH(boat, ID_BOAT_HANDLE, position, {-188, -100, 188, 0}, 7),
      currentHandle(new TInRectDH(this, ID_CURRENT_HANDLE, current, {-100, -100, 100, 100}, 15))
{
}

TBoatObj::TVelocity::TVelocity(TObj* boat, int id, TColor color)
    : TAutoObjBase(boat, id, nullptr), arrow_(new TThickArrow(boat, {}, {}, TColor::Black, color, 3, 2, 60)),
      label_(TextOf(id))
{
    arrow_->EnableWork(false);
}

void TBoatObj::TVelocity::Place(const TPoint& tail, const TPoint& vector, const TPoint& labelOffset)
{
    labelOffset_ = labelOffset;
    arrow_->refPoint = tail;
    arrow_->SetVector(vector);
}

void TBoatObj::TVelocity::Draw(TDC& dc) const
{
    if (!AreDataShown() || arrow_->GetVector() == TPoint())
        return;
    arrow_->ShowInPlace(dc);
    TMetaTextEngine(label_).Draw(dc, arrow_->refPoint + arrow_->GetVector() + labelOffset_);
}

TBoatObj::TBoatObj(TObj* field, const TCrossing& crossing)
    : TRectRgn(field, ID_BOAT, {}, {-2, -2, 3, 3}), crossing_(crossing),
      own_(this, ID_BOAT_ARROW, TColor::LtBlue), current_(this, ID_CURRENT_ARROW, TColor::LtRed),
      result_(this, ID_RESULT_ARROW, TColour::stdGreen),
      handle_(new TBoatVelDH(this, BoatVector(), CurrentVector()))
{
    *handle_ >> modeInit;
    PlaceArrows();
}

TPoint TBoatObj::BoatVector() const
{
    const TVector own = arrowScale * crossing_.OwnVelocity();
    return {RoundInt(own.x), -std::max(RoundInt(own.y), 1)};
}

TPoint TBoatObj::CurrentVector() const
{
    return {RoundInt(arrowScale * crossing_.currentSpeed), 0};
}

// The label of the own velocity stands on the port side, where no other arrow comes.
void TBoatObj::PlaceArrows()
{
    const TVector ahead = crossing_.Direction();
    own_.Place({}, BoatVector(), ToPixels(-4 * ahead - 10 * Starboard(ahead)).OffsetBy(-3, 3));
    current_.Place(BoatVector(), CurrentVector(), {-4, -10});
    result_.Place({}, BoatVector() + CurrentVector(), {10, 0});
}

void TBoatObj::FollowVelocities()
{
    PlaceArrows();
    if (handle_->refPoint != BoatVector())
        handle_->SetPosition(BoatVector(), evNothing);
    if (handle_->currentHandle->refPoint != CurrentVector())
        handle_->currentHandle->SetPosition(CurrentVector(), evNothing);
}

void TBoatObj::Show(TDC& dc) const
{
    if (GetHost()->GetRequestedMode() != modeRun)
        for (const TVelocity* velocity : {&own_, &result_, &current_})
            velocity->Draw(dc);
    DrawHull(dc);
}

void TBoatObj::DrawHull(TDC& dc) const
{
    const TVector ahead = crossing_.Direction();
    const TVector starboard = Starboard(ahead);
    const TPoint corners[] = {ToPixels(-2 * ahead - 3 * starboard), ToPixels(5 * ahead),
                              ToPixels(-2 * ahead + 3 * starboard)};
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColor::Black));
    dc.SelectObject(TBrush(TColor::White));
    dc.Polygon(corners, std::size(corners));
}
