#include "plugins/waves/pitchshift/pitchshift_field.h"

#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/arrows/thin_arrow.h"
#include "plugins/shared/drawing/circles.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/waves/pitchshift/resources.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int ticksPerStep = 6;
constexpr int trackMargin = 20;
constexpr int sourceAltitude = 30; // of its lower edge, and of the centres of the wavefronts
constexpr int hatch = 10;

void DrawGround(TDC& dc, const TPoint& start, int length)
{
    dc.SelectObject(TPen(TColor::White));
    DrawLine(dc, start, start.OffsetBy(length, 0));
    for (int x = hatch; x <= length; x += hatch)
        DrawLine(dc, start.OffsetBy(x, 0), start.OffsetBy(x - hatch, hatch));
}

void PlaceArrow(TThinArrowDec& arrow, const TPoint& origin, double speed)
{
    const double pixels = speed * IntOf(SPEED_ARROW) / IntOf(MAX_SOURCE_SPEED);
    arrow.SetOrigin(origin);
    arrow.PointTo({TruncInt(origin.x + pixels), origin.y});
}

TPassing::TChoice FirstChoice()
{
    const auto value = [](int id) -> double { return IntOf(id); };
    return {value(FIRST_LISTENER_SPEED), value(FIRST_SOURCE_SPEED), value(FIRST_FREQUENCY),
            value(SOUND_SPEED)};
}

} // namespace

TPitchshiftObjectField::TPitchshiftObjectField(TObjWindow* parent)
    : TBufWindow(parent, ID_FIELD, RectOf(ID_FIELD), {}), walkRight_(LoadFrames(PICTURE_WALK_RIGHT, 4)),
      walkLeft_(LoadFrames(PICTURE_WALK_LEFT, 4)), sourceFrames_(LoadFrames(PICTURE_SOURCE, 2)),
      choice_(FirstChoice()), passing_(FirstPassing()), circles_(FirstCircles()),
      listenerArrow_(new TThinArrowDec(this, {}, {}, ColorOf(SPEED_ARROW))),
      sourceArrow_(new TThinArrowDec(this, {}, {}, ColorOf(SPEED_ARROW)))
{
    TObjWindow::SetBkColor(TColor::Black);
    PlaceArrows();
    new TReliefDecoration(this, rsField, false);
}

// Their black is left out, so that the listener passes the source without a box around him.
TPitchshiftObjectField::TFrames TPitchshiftObjectField::LoadFrames(int firstId, int count)
{
    TFrames frames;
    for (int id = firstId; id < firstId + count; ++id)
        frames.push_back(std::make_unique<TTranBmp>(id, TColor::Black, InstanceOf(PluginModule())));
    return frames;
}

TPassing TPitchshiftObjectField::FirstPassing() const
{
    return {{trackMargin, Width() - trackMargin, walkRight_[0]->Width(), sourceFrames_[0]->Width()}, choice_};
}

// A higher tone has more circles, up to three a step; the fastest source stays well behind them.
TDOPCircleList TPitchshiftObjectField::FirstCircles() const
{
    const int perStep = TruncInt(3 * (choice_.sourceFrequency - 1) / IntOf(MAX_FREQUENCY) + 1);
    return {SourceMiddle(), 5 * IntOf(MAX_SOURCE_SPEED) + 1, perStep};
}

void TPitchshiftObjectField::Reset()
{
    passing_ = FirstPassing();
    circles_ = FirstCircles();
    tick_ = 0;
    frame_ = 0;
    PlaceArrows();
    ReportFrequencies();
    ShowAll();
}

void TPitchshiftObjectField::Choose(double& quantity, const TEvInfoBase* info)
{
    quantity = EvValue<double>(info);
    Reset();
}

void TPitchshiftObjectField::RfStart(const TEvInfoBase*)
{
    GetHost()->SetMode(modeRunning);
}

void TPitchshiftObjectField::RfInit(const TEvInfoBase*)
{
    Reset();
    GetHost()->SetMode(modeReady);
}

void TPitchshiftObjectField::ReportFrequencies()
{
    RaiseEvent(evHeardFrequency, TEvInfo<double>(HeardFrequency()));
    RaiseEvent(evFrequencyShift, TEvInfo<double>(FrequencyShift()));
}

// The buttons are obeyed at once. The wavefronts grow with every tick, all else moves once in a step.
void TPitchshiftObjectField::DoStep(TDC& dc)
{
    if (GetHost()->GetRequestedMode() != modeRunning)
        return;
    ShowAll(dc);
    if (++tick_ == ticksPerStep)
        Move();
}

void TPitchshiftObjectField::Move()
{
    if (!passing_.Step()) {
        RfInit(nullptr);
        CompleteProcess("");
        return;
    }
    tick_ = 0;
    ++frame_;
    circles_.Step(SourceMiddle(), passing_.SourceStride());
    PlaceArrows();
    if (passing_.HavePassed())
        ReportFrequencies();
}

TPoint TPitchshiftObjectField::SourceCorner() const
{
    return {passing_.SourceX(), Ground() - sourceAltitude - sourceFrames_[0]->Height()};
}

TPoint TPitchshiftObjectField::ListenerCorner() const
{
    return {passing_.ListenerX(), Ground() - walkRight_[0]->Height()};
}

void TPitchshiftObjectField::PlaceArrows()
{
    const TBmp& listener = *walkRight_[0];
    PlaceArrow(*listenerArrow_,
               {passing_.ListenerX() + listener.Width() / 2, Ground() - listener.Height() / 2},
               choice_.listenerSpeed);
    PlaceArrow(*sourceArrow_, {SourceMiddle(), SourceCorner().y + 3}, choice_.sourceSpeed);
}

void TPitchshiftObjectField::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    TObjWindow::Show(dc);
    DrawGround(dc, {trackMargin - hatch, Ground()}, Width() - 2 * (trackMargin - hatch));

    sourceFrames_[frame_ % sourceFrames_.size()]->Draw(dc, SourceCorner());
    PrintText(dc, SourceCorner(), TEXT_SOURCE_SPEED, TA_LEFT | TA_BOTTOM, TColor::White);

    const TFrames& walk = choice_.listenerSpeed < 0 ? walkLeft_ : walkRight_;
    walk[frame_ % walk.size()]->Draw(dc, ListenerCorner());
    PrintText(dc, ListenerCorner().OffsetBy(3, 0), TEXT_LISTENER_SPEED, TA_LEFT | TA_BOTTOM, TColor::White);

    DrawWavefronts(dc);
    SetWholeUpdatedRect(dc);
}

void TPitchshiftObjectField::DrawWavefronts(TDC& dc) const
{
    dc.SelectObject(TPen(TColor::LtGreen));
    for (const TDOPCircleList::TCircle& circle : circles_.Circles()) {
        const TPoint centre(circle.centre, Ground() - sourceAltitude);
        const int radius = circle.radius + tick_ * circles_.GetStep() / ticksPerStep;
        DrawCircle(dc, SquareAround(centre, radius));
    }
}
