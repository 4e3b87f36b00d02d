#include "winlib/frames/frame_painter.h"
#include "winlib/frames/mouse_grab.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

namespace
{

constexpr int shortestThumb = 10;
constexpr int lineStep = 16;

// A bar as a strip of numbers along its length.
struct TBarLayout {
    int arrow, thumb, thumbEnd, end;
    int Track() const { return end - 2 * arrow - (thumbEnd - thumb); }
};

// All in pixels: the bar is as long as the page that it shows.
TBarLayout LayOutBar(int length, long position, long range)
{
    int arrow = std::min(16, length / 2);
    int track = length - 2 * arrow;
    int shown = static_cast<int>(track * length / std::max(1L, length + range));
    int thumb = std::min(track, std::max(shortestThumb, shown));
    int start = arrow + (range > 0 ? static_cast<int>((track - thumb) * position / range) : 0);
    return {arrow, start, start + thumb, length};
}

void PaintArrow(TDC& dc, const TRect& box, bool horizontal, bool back)
{
    PaintButtonFace(dc, box, false);
    TBrush black(GetSysColor(TSysColor::BtnText));
    TPoint middle(box.left + box.Width() / 2, box.top + box.Height() / 2);
    for (int i = 0; i < 4; ++i) {
        int along = back ? i - 2 : 1 - i;
        TPoint p = horizontal ? middle + TPoint(along, -i) : middle + TPoint(-i, along);
        dc.FillRect(TRect(p, horizontal ? TSize(1, 2 * i + 1) : TSize(2 * i + 1, 1)), black);
    }
}

void PaintBar(TDC& dc, const TRect& bar, bool horizontal, const TBarLayout& l)
{
    if (bar.IsEmpty())
        return;
    auto part = [&](int from, int to) {
        return horizontal ? TRect(bar.left + from, bar.top, bar.left + to, bar.bottom)
                          : TRect(bar.left, bar.top + from, bar.right, bar.top + to);
    };
    dc.FillRect(bar, TBrush(TColor(224, 224, 224)));
    PaintArrow(dc, part(0, l.arrow), horizontal, true);
    PaintArrow(dc, part(l.end - l.arrow, l.end), horizontal, false);
    PaintButtonFace(dc, part(l.thumb, l.thumbEnd), false);
}

} // namespace

TScroller::TScroller(TFrameWindow* window, int xUnit, int yUnit, long xRange, long yRange)
    : XRange(xRange), YRange(yRange), XUnit(xUnit), YUnit(yUnit), window_(window)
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

void TScroller::PaintBars(TDC& dc, const TRect& horizontal, const TRect& vertical) const
{
    PaintBar(dc, horizontal, true, LayOutBar(horizontal.Width(), XPos * XUnit, XRange * XUnit));
    PaintBar(dc, vertical, false, LayOutBar(vertical.Height(), YPos * YUnit, YRange * YUnit));
}

void TScroller::PressBar(const TRect& bar, bool horizontal, const TPoint& p)
{
    int unit = std::max(1, horizontal ? XUnit : YUnit);
    long range = (horizontal ? XRange : YRange) * unit;
    long position = (horizontal ? XPos : YPos) * unit;
    int length = horizontal ? bar.Width() : bar.Height();
    int at = horizontal ? p.x - bar.left : p.y - bar.top;
    TBarLayout l = LayOutBar(length, position, range);
    auto scrollTo = [horizontal, unit](TScroller& scroller, long pixels) {
        if (horizontal)
            scroller.ScrollTo(pixels / unit, scroller.YPos);
        else
            scroller.ScrollTo(scroller.XPos, pixels / unit);
    };
    if (at < l.thumb) {
        scrollTo(*this, position - (at < l.arrow ? std::max(lineStep, unit) : length));
    } else if (at >= l.thumbEnd) {
        scrollTo(*this, position + (at >= l.end - l.arrow ? std::max(lineStep, unit) : length));
    } else {
        HWND frame = window_->GetHandle();
        GrabMouse(*window_, IDC_ARROW, [=, from = GetCursorPos()](const TPoint& screen, bool) {
            auto* window = dynamic_cast<TFrameWindow*>(GetWindowPtr(frame));
            if (!window || !window->Scroller)
                return; // it went while the thumb was held
            int moved = horizontal ? screen.x - from.x : screen.y - from.y;
            scrollTo(*window->Scroller, position + moved * range / std::max(1, l.Track()));
        });
    }
}
