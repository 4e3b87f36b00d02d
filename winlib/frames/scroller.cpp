#include "winlib/controls/scroll_track.h"
#include "winlib/frames/frame_window.h"
#include "winlib/frames/mouse_grab.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

namespace
{

constexpr int lineStep = 16; // pixels that an arrow scrolls

} // namespace

class TScroller::THeldBar : public THoldingChild
{
public:
    THeldBar(TFrameWindow& frame, const TRect& bar, bool horizontal)
        : THoldingChild(frame), frame_(frame), bar_(bar.OffsetBy(-frame.WindowData().client.TopLeft())),
          horizontal_(horizontal), hand_(*this, [this](uint code, int position) { Scroll(code, position); })
    {
        Create();
    }

    LRESULT DefWindowProc(const TMsg& msg) override
    {
        if (!hand_.Handle(msg, Track()))
            return TWindow::DefWindowProc(msg);
        if (hand_.Held() == TScrollTrack::TPart::None)
            Destroy();
        return 0;
    }

private:
    TScrollTrack Track() const // nothing when the scroller went while its bar was held
    {
        return frame_.Scroller ? frame_.Scroller->TrackOf(bar_, horizontal_) : TScrollTrack{};
    }
    void Scroll(uint code, int position)
    {
        if (!frame_.Scroller)
            return;
        TScroller& scroller = *frame_.Scroller;
        const TScrollTrack track = Track();
        const int line = std::max(1, lineStep / (horizontal_ ? scroller.XUnit : scroller.YUnit));
        switch (code) {
        case SB_LINEUP:
            return scroller.ScrollBar(horizontal_, track.position - line);
        case SB_LINEDOWN:
            return scroller.ScrollBar(horizontal_, track.position + line);
        case SB_PAGEUP:
            return scroller.ScrollBar(horizontal_, track.position - track.page);
        case SB_PAGEDOWN:
            return scroller.ScrollBar(horizontal_, track.position + track.page);
        case SB_THUMBTRACK:
            return scroller.ScrollBar(horizontal_, position);
        }
    }

    TFrameWindow& frame_;
    TRect bar_; // in own pixels: this window lies in the corner of the frame's inside
    bool horizontal_;
    TScrollHand hand_;
};

TScroller::TScroller(TFrameWindow* window, int xUnit, int yUnit, long xRange, long yRange)
    : XRange(xRange), YRange(yRange), XUnit(std::max(1, xUnit)), YUnit(std::max(1, yUnit)), window_(window)
{
}

void TScroller::SetRange(long xRange, long yRange)
{
    XRange = std::max(0L, xRange);
    YRange = std::max(0L, yRange);
    UpdateBars();
    ScrollTo(XPos, YPos);
}

void TScroller::UpdateBars()
{
    if (window_->GetHandle())
        FrameChanged(*window_);
}

void TScroller::ScrollTo(long x, long y)
{
    x = std::clamp(x, 0L, XRange);
    y = std::clamp(y, 0L, YRange);
    if (x == XPos && y == YPos)
        return;
    XPos = x;
    YPos = y;
    if (TWindow* client = window_->GetClientWindow())
        client->SetWindowPos(nullptr, static_cast<int>(-x * XUnit), static_cast<int>(-y * YUnit), 0, 0,
                             SWP_NOSIZE | SWP_NOZORDER | SWP_NOACTIVATE);
    if (window_->GetHandle())
        PaintFrameSoon(*window_);
}

// Counts in units. The bar is as long as the page that it shows.
TScrollTrack TScroller::TrackOf(const TRect& bar, bool horizontal) const
{
    TScrollTrack track{bar, horizontal};
    track.high = static_cast<int>(horizontal ? XRange : YRange);
    track.position = static_cast<int>(horizontal ? XPos : YPos);
    track.page = std::max(1, horizontal ? bar.Width() / XUnit : bar.Height() / YUnit);
    return track;
}

void TScroller::PaintBars(TDC& dc, const TRect& horizontal, const TRect& vertical) const
{
    if (!horizontal.IsEmpty())
        TrackOf(horizontal, true).Paint(dc, TScrollTrack::TPart::None, true);
    if (!vertical.IsEmpty())
        TrackOf(vertical, false).Paint(dc, TScrollTrack::TPart::None, true);
}

void TScroller::ScrollBar(bool horizontal, long position)
{
    if (horizontal)
        ScrollTo(position, YPos);
    else
        ScrollTo(XPos, position);
}

void TScroller::PressBar(const TRect& bar, bool horizontal, const TPoint& p)
{
    auto* held = new THeldBar(*window_, bar, horizontal); // deletes itself
    held->SendMessage(WM_LBUTTONDOWN, MK_LBUTTON, PackPoint(p - window_->WindowData().client.TopLeft()));
}
