#include "winlib/controls/scroll_track.h"
#include "winlib/frames/frame_window.h"
#include "winlib/frames/mouse_grab.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

namespace
{

constexpr int lineStep = 16; // pixels that an arrow scrolls

} // namespace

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
    TScrollTrack track = TrackOf(bar, horizontal);
    int line = std::max(1, lineStep / (horizontal ? XUnit : YUnit));
    switch (track.PartAt(p)) {
    case TScrollTrack::TPart::LineUp:
        return ScrollBar(horizontal, track.position - line);
    case TScrollTrack::TPart::LineDown:
        return ScrollBar(horizontal, track.position + line);
    case TScrollTrack::TPart::PageUp:
        return ScrollBar(horizontal, track.position - track.page);
    case TScrollTrack::TPart::PageDown:
        return ScrollBar(horizontal, track.position + track.page);
    case TScrollTrack::TPart::Thumb:
        break;
    default:
        return;
    }
    HWND frame = window_->GetHandle();
    int thumb = track.Along(track.ThumbRect().TopLeft());
    GrabMouse(*window_, IDC_ARROW, [=, from = GetCursorPos()](const TPoint& screen, bool) {
        auto* window = dynamic_cast<TFrameWindow*>(GetWindowPtr(frame));
        if (!window || !window->Scroller)
            return; // it went while the thumb was held
        int moved = track.Along(screen - from);
        window->Scroller->ScrollBar(horizontal, moved ? track.PositionAt(thumb + moved) : track.position);
    });
}
