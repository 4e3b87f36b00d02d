#include "plugins/shared/atomic/relativity_frame.h"

#include "gliv/core/drawing.h"
#include "plugin_frame/own_resources.h"

namespace
{

constexpr int stepsPerBlink = 5;

// Tells which frame the mouse is over.
class TFrameHintRgn : public TRectRgn
{
public:
    using TRectRgn::TRectRgn;
    void Show(TDC&) const override {}
};

void DrawDot(TDC& dc, const TPoint& at, TColor color, int size)
{
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(color, size));
    DrawLine(dc, at, at);
}

} // namespace

TRelativityFrame::TRelativityFrame(TRelativityWindow* window, TMotion motion, double properPeriod,
                                   int readingHalfWidth)
    : TRectRgn(window, window->GetHost()->GetId() + ridFrameAtRest + motion, RectOf(window->GetId())),
      clock_(properPeriod), window_(*window), motion_(motion),
      area_(RectOf(GetHost()->GetId() + ridAreaAtRest + motion)),
      dial_(TextOf(GetHost()->GetId() + ridDialFormat), readingHalfWidth)
{
    const int hostId = GetHost()->GetId();
    new TFrameHintRgn(this, hostId + ridAreaAtRest + motion, area_);
    Bind(this, hostId + ridChoose, evSet, &TRelativityFrame::RfRewind);
    if (IsMoving())
        Bind(this, hostId + ridGamma, evSet, &TRelativityFrame::RfGamma);
}

void TRelativityFrame::RfGamma(const TEvInfoBase* info)
{
    SetGamma(EvValue<double>(info));
    window_.ShowAll();
}

void TRelativityFrame::Show(TDC& dc) const
{
    const TPenSaver pen(dc);
    if (IsSummary())
        DrawSummary(dc);
    else if (clock_.HasStarted())
        DrawRun(dc);
}

void TRelativityFrame::DoStep(TDC& dc)
{
    if (!IsRunning() || clock_.IsOver())
        return;
    if (clock_.HasStarted())
        EraseRun(dc);
    else
        Erase(dc, area_.InflatedBy(-1, -1)); // but for the border
    clock_.Step();
    blinkCounter_ = (blinkCounter_ + 1) % stepsPerBlink;
    Show(dc);
    if (IsMoving() && clock_.IsOver()) {
        GetHost()->SetMode(modeChoosing);
        CompleteProcess("");
    }
}

void TRelativityFrame::ChangeAppearance()
{
    if (GetHost()->GetMode() == modeRunning)
        blinkCounter_ = 0;
    else if (GetHost()->GetMode() == modeChoosing)
        clock_.Rewind();
}

void TRelativityFrame::Erase(TDC& dc, const TRect& rect) const
{
    dc.FillRect(rect, window_.GetBkBrush());
    window_.AddUpdatedRect(dc, rect);
}

bool TRelativityFrame::DrawClock(TDC& dc, int switchId, const TPoint& centre, double microseconds) const
{
    if (!(IsSummary() ? window_.ShowsClockInitially(switchId) : window_.ShowsClock(switchId)))
        return false;
    dial_.Draw(dc, centre, microseconds);
    window_.AddUpdatedRect(dc, dial_.GetBounds(centre));
    return true;
}

void TRelativityFrame::DrawPhotonMark(TDC& dc, const TPoint& at) const
{
    if (blinkCounter_ == 0 && !clock_.IsOver())
        DrawDot(dc, at, TColor::LtYellow, 3);
}

void TRelativityFrame::DrawEmitterDot(TDC& dc, const TPoint& at)
{
    DrawDot(dc, at, TColor::LtRed, 5);
}

void TRelativityFrame::DrawGhostFrame(TDC& dc, const TRect& rect)
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColor::Gray, 1, PS_DOT));
    dc.SelectObject(TBrush(TColor::Black));
    dc.Rectangle(rect);
}
