#include "plugins/oscillations/spinmass/shot_field.h"

#include "gliv/controls/band.h"
#include "gliv/core/decorations.h"
#include "gliv/core/meta_text.h"
#include "plugin_frame/dimensions.h"
#include "plugin_frame/own_resources.h"
#include "plugins/oscillations/spinmass/moments.h"
#include "plugins/oscillations/spinmass/resources.h"
#include "plugins/shared/drawing/circles.h"

namespace
{

constexpr int dragHeight = 45; // above and below the rod
constexpr int storey = 25;     // from the arrow of one distance to the next
constexpr int headSize = 9;

// A ball as a handle; the field draws it.
struct TSHTShot : TRectRgn {
    using TRectRgn::TRectRgn;
    void Show(TDC&) const override {}
};

} // namespace

TSHTObjectFieldShot::TSHTObjectFieldShot(TObjWindow* parent, const TFieldIds& ids, const TBands& bands)
    : TObjectField(parent, ids, middle), rodLength_(IntOf(INT_SHOT_LENGTH)), radius_(IntOf(INT_BALL_RADIUS))
{
    for (int i = 0; i < ballCount; ++i) {
        auto* const region = new TSHTShot(this, ID_BALL1 + i, {0, 0, 2 * radius_, 2 * radius_});
        balls_[i] = {bands[i], Pixels(bands[i]->Get()), region, new TInRectDND(region, ID_R1_DRAG + i, {})};
    }
    PlaceHandles();
}

double TSHTObjectFieldShot::GetMoment() const
{
    const double axis = AxisSide() * rodLength_ / 2 / 100.0;
    double moment = 0;
    for (const TBall& ball : balls_)
        moment += PointMoment(Mass(), Metres(*ball.band) - axis);
    return moment;
}

TIntRange TSHTObjectFieldShot::RoomOf(int ball) const
{
    return {ball == 0 ? -scale_ / 2 : balls_[ball - 1].x + 2 * radius_,
            ball == ballCount - 1 ? scale_ / 2 : balls_[ball + 1].x - 2 * radius_};
}

void TSHTObjectFieldShot::PlaceHandles()
{
    const TPoint corner = centre_.OffsetBy(-radius_, -radius_);
    for (int i = 0; i < ballCount; ++i) {
        const TIntRange room = RoomOf(i);
        balls_[i].region->refPoint = corner.OffsetBy(balls_[i].x, 0);
        balls_[i].drag->SetRect(TRect(room.first, -dragHeight, room.second + 1, dragHeight).OffsetBy(corner));
    }
}

void TSHTObjectFieldShot::RfSetPlace(const TEvInfoBase* info)
{
    const int index = info->sender->GetId() - ID_R1;
    TBall& ball = balls_[index];
    const int wanted = Pixels(EvValue<double>(info));
    ball.x = RoomOf(index).Clamp(wanted);
    if (ball.x == wanted)
        Update();
    else
        Resize(*ball.band, WholeCentimetres(ball.x));
}

void TSHTObjectFieldShot::RfDrag(const TEvInfoBase* info)
{
    TBall& ball = balls_[info->sender->GetId() - ID_R1_DRAG];
    ball.x = EvValue<TPoint>(info).x + radius_ - centre_.x;
    Resize(*ball.band, WholeCentimetres(ball.x));
}

void TSHTObjectFieldShot::DrawBody(TDC& dc) const
{
    dc.SelectObject(TPen(ColorOf(COLOR_DISTANCES)));
    DrawLine(dc, centre_.OffsetBy(0, -ballCount * storey), centre_);
    for (int i = 0; i < ballCount; ++i)
        DrawDistance(dc, i);
    DrawDimensionH1(dc, TextOf(TEXT_SHOT_LENGTH), centre_.OffsetBy(-scale_ / 2, 0),
                    centre_.OffsetBy(scale_ / 2, 0), TColor::White, 27, -5);

    const TPoint axis = centre_.OffsetBy(AxisSide() * scale_ / 2, 0);
    DrawRotationAxis(dc, axis.OffsetBy(0, -125), axis.OffsetBy(0, 25), axisColor_, arrowColor_);
    DrawRod(dc);
    for (const TBall& ball : balls_)
        DrawBall(dc, centre_.OffsetBy(ball.x, 0));
}

// The first ball has the highest arrow.
void TSHTObjectFieldShot::DrawDistance(TDC& dc, int ball) const
{
    constexpr int labelRoom = 5; // to either side
    const TPoint foot = centre_.OffsetBy(balls_[ball].x, 0);
    const int top = centre_.y - (ballCount - ball) * storey;
    const TPoint outer(foot.x, top + 5);
    const TPoint inner(centre_.x, top + 5);
    DrawLine(dc, {foot.x, top}, foot);
    DrawArrow(dc, outer, inner, headSize);
    DrawPointer(dc, inner, outer, headSize);

    const int halfway = (outer.x + inner.x) / 2;
    if (std::abs(halfway - centre_.x) > labelRoom)
        DrawLabel(dc, TextOf(TEXT_R1 + ball), {halfway, top + 3});
}

// The lines of other balls break off where they would cross it.
void TSHTObjectFieldShot::DrawLabel(TDC& dc, const string& text, const TPoint& foot) const
{
    constexpr uint align = TA_CENTER | TA_BOTTOM;
    TMetaTextEngine label(text);
    dc.FillRect(label.GetBox(dc, foot, align).InflatedBy(0, -1), TBrush(GetBkColor()));
    label.Draw(dc, foot, align);
}

void TSHTObjectFieldShot::DrawRod(TDC& dc) const
{
    const int reach = scale_ / 2 + radius_;
    dc.SelectObject(TPen(TColor::LtGray));
    DrawLine(dc, centre_.OffsetBy(-reach, -1), centre_.OffsetBy(reach, -1));
    dc.SelectObject(TPen(TColor::Black));
    DrawLine(dc, centre_.OffsetBy(-reach, 0), centre_.OffsetBy(reach, 0));
}

void TSHTObjectFieldShot::DrawBall(TDC& dc, const TPoint& at) const
{
    const TRect box = SquareAround(at, radius_);
    const int toHighlight = -2 * radius_ / 3;
    SelectColor(dc, TColor::LtGray);
    dc.Ellipse(box);
    SelectColor(dc, TColor::White);
    dc.Ellipse({at.OffsetBy(toHighlight, toHighlight), TSize(5, 5)});
    dc.SelectObject(TPen(TColor::Black));
    dc.Arc(box, box.BottomLeft(), box.TopRight());
}
