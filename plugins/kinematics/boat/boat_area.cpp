#include "plugins/kinematics/boat/boat_area.h"

#include "gliv/core/axes.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/kinematics/boat/boat_host.h"
#include "plugins/kinematics/boat/boat_object.h"
#include "plugins/kinematics/boat/boat_values.h"
#include "plugins/kinematics/boat/resources.h"
#include "plugins/shared/drawing/color_ring.h"

namespace
{

class TWater : public TRectRgn
{
public:
    explicit TWater(TObj* field) : TRectRgn(field, ID_WATER, {-190, -int(TCrossing::riverWidth), 190, 0}) {}
    void Show(TDC& dc) const override { dc.FillRect(*this, brush_); }

private:
    TBrush brush_{ColorOf(ID_WATER)};
};

} // namespace

// The tracks of finished crossings, each with a flag of the next colour at its end.
class TBoatTraces : public TRgnDecoration
{
public:
    explicit TBoatTraces(TObj* field) : TRgnDecoration(field, {}) {}

    void Add(const TPoint& from, const TPoint& to)
    {
        traces_.push_back({from, to, colors_.Current()});
        colors_.Advance();
    }
    void Clear()
    {
        traces_.clear();
        colors_.Restart();
    }
    void Show(TDC& dc) const override
    {
        const TPenSaver pen(dc);
        const TBrushSaver brush(dc);
        dc.SelectObject(TPen(TColor::Black));
        for (const TBoatTrace& trace : traces_) {
            DrawLine(dc, trace.from, trace.to);
            dc.SelectObject(TBrush(trace.color));
            DrawFlag(dc, trace.to);
        }
    }

private:
    struct TBoatTrace {
        TPoint from;
        TPoint to;
        TColor color;
    };
    std::vector<TBoatTrace> traces_;
    TColorRing colors_{TColor::LtRed, TColor::LtBlue, TColor::LtGreen, TColor::LtCyan};
};

TBoatArea::TBoatArea(TObjWindow* parent) : TBufWindow(parent, ID_FIELD, RectOf(ID_FIELD), {})
{
    SetBkColor(ColorOf(ID_FIELD));
    refPoint = {Width() / 2, Height() - 20};
    new TWater(this);
    AddAxes();
    traces_ = new TBoatTraces(this);
    *new TRectPNC(this, ID_START_CLICK, {}, {-farthestStart, -5, farthestStart + 1, 5}) >> modeInit;
    boat_ = new TBoatObj(this, crossing_);
    new TReliefDecoration(this, rsField, false);
}

void TBoatArea::AddAxes()
{
    constexpr int mark = 20; // metres
    auto* const along = new THAxisDecoration(this, {}, TextOf(TEXT_AXIS_X), -farthestStart, farthestStart,
                                             mark, {mark, 1}, 0);
    along->SetArrow(0, 20);
    along->SetColors(TColor::Black, TColor::Black);
    along->SetBlock(&TScale::block2); // numbers of four signs need two marks' room
    auto* const across = new TVAxisDecoration(this, {}, TextOf(TEXT_AXIS_Y), 0, TCrossing::riverWidth, mark,
                                              {mark, 1}, rfReversed | rfOtherSide);
    across->SetArrow(0, 32);
    across->SetColors(TColor::Black, TColor::Black);
    across->SetBlock(&TScale::block1);
    across->skipZero = true;
}

// The step that is under way doesn't count yet: rounded up to a second, the time of a crossing is then right
// within half a second.
void TBoatArea::DoStep(TDC&)
{
    if (GetHost()->GetRequestedMode() != modeRun)
        return;
    const int steps = crossing_.Steps();
    const TCrossing::TOutcome outcome = crossing_.Step();
    if (outcome != TCrossing::underWay) {
        ReturnToStart();
        CompleteProcess("");
    }
    if (outcome == TCrossing::landed)
        traces_->Add(ToPixels(crossing_.Position()), ToPixels(crossing_.LandingPlace()));
    Tell(outcome == TCrossing::landed ? crossing_.LandingPlace() : crossing_.Position(), steps);
    Draw();
}

void TBoatArea::RfRun(const TEvInfoBase*)
{
    GetHost()->SetMode(modeRun);
}

void TBoatArea::RfStop(const TEvInfoBase*)
{
    GetHost()->SetMode(modePause);
    Draw();
}

void TBoatArea::RfInit(const TEvInfoBase*)
{
    ReturnToStart();
    Tell(crossing_.Position(), 0);
    Draw();
}

void TBoatArea::RfClear(const TEvInfoBase*)
{
    traces_->Clear();
    Tell(crossing_.Position(), 0);
    Draw();
}

void TBoatArea::Change(double& parameter, const TEvInfoBase* info)
{
    parameter = EvValue<double>(info);
    boat_->FollowVelocities();
    Draw();
}

void TBoatArea::ReturnToStart()
{
    crossing_.Restart();
    GetHost()->SetMode(modeInit);
}

void TBoatArea::Tell(const TVector& place, int steps)
{
    const TBoatValues::TBoatState state{place, steps};
    RaiseEvent(evBoatState, TEvInfo(state));
}

void TBoatArea::Draw()
{
    boat_->refPoint = ToPixels(crossing_.Position());
    ShowAll();
}
