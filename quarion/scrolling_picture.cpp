#include "quarion/scrolling_picture.h"

#include "winlib/draw/dc.h"

#include <algorithm>

namespace
{

constexpr uint timerId = 1;
constexpr uint period = 200; // milliseconds

} // namespace

TScrollingBmpControl::TScrollingBmpControl(TWindow* parent, const TBitmap& strip)
    : strip_(strip), frameSize_(strip.Width()), frameCount_(std::max(1, strip.Height() / strip.Width()))
{
    Init(parent, nullptr, nullptr);
    Attr.W = Attr.H = frameSize_;
}

void TScrollingBmpControl::SetupWindow()
{
    TWindow::SetupWindow();
    SetTimer(timerId, period);
}

void TScrollingBmpControl::CleanupWindow()
{
    TWindow::CleanupWindow();
    KillTimer(timerId);
}

bool TScrollingBmpControl::Find(TEventInfo& e)
{
    using W = TScrollingBmpControl;
    static constexpr TResponse<W> table[] = {On<W, &W::EvPaint>(WM_PAINT), On<W, &W::EvTimer>(WM_TIMER)};
    return Lookup(e, this, table) || TWindow::Find(e);
}

void TScrollingBmpControl::EvTimer(uint)
{
    frame_ = (frame_ + frameCount_ - 1) % frameCount_;
    Invalidate(false);
    UpdateWindow();
}

void TScrollingBmpControl::EvPaint()
{
    TPaintDC dc(*this);
    TMemoryDC picture(dc);
    picture.SelectObject(strip_);
    dc.BitBlt(TRect(0, 0, frameSize_, frameSize_), picture, TPoint(0, frameSize_ * frame_));
}
