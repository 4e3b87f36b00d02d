#include "winlib/controls/scroll_track.h"

#include "winlib/controls/relief.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window.h"

#include <cstdint>

namespace
{

constexpr int ShortestThumb = 8;
constexpr uint RepeatTimer = 0x5C01;
constexpr uint FirstRepeat = 400; // milliseconds
constexpr uint NextRepeat = 50;

uint CodeOf(TScrollTrack::TPart part)
{
    switch (part) {
    case TScrollTrack::TPart::LineUp:
        return SB_LINEUP;
    case TScrollTrack::TPart::PageUp:
        return SB_PAGEUP;
    case TScrollTrack::TPart::PageDown:
        return SB_PAGEDOWN;
    default:
        return SB_LINEDOWN;
    }
}

} // namespace

TRect TScrollTrack::Between(int from, int to) const
{
    return horizontal ? TRect(from, area.top, to, area.bottom) : TRect(area.left, from, area.right, to);
}

int TScrollTrack::ArrowLength() const
{
    return std::min(Breadth, (End() - Start()) / 2);
}

int TScrollTrack::ThumbLength() const
{
    const std::int64_t track = End() - Start() - 2 * ArrowLength();
    if (page <= 0)
        return static_cast<int>(std::min<std::int64_t>(Breadth, track));
    const std::int64_t all = static_cast<std::int64_t>(high) - low + page;
    return static_cast<int>(std::min(track, std::max<std::int64_t>(ShortestThumb, track * page / all)));
}

TRect TScrollTrack::ThumbRect() const
{
    const int first = Start() + ArrowLength();
    const std::int64_t way = End() - ArrowLength() - first - ThumbLength();
    if (!CanScroll() || way <= 0)
        return {};
    const std::int64_t range = static_cast<std::int64_t>(high) - low;
    const int at = first + static_cast<int>((way * (position - low) + range / 2) / range);
    return Between(at, at + ThumbLength());
}

int TScrollTrack::PositionAt(int thumbStart) const
{
    const int first = Start() + ArrowLength();
    const std::int64_t way = End() - ArrowLength() - first - ThumbLength();
    if (!CanScroll() || way <= 0)
        return position;
    const std::int64_t range = static_cast<std::int64_t>(high) - low;
    const std::int64_t gone = std::clamp<std::int64_t>(static_cast<std::int64_t>(thumbStart) - first, 0, way);
    return low + static_cast<int>((gone * range + way / 2) / way);
}

TScrollTrack::TPart TScrollTrack::PartAt(const TPoint& p) const
{
    if (!area.Contains(p) || !CanScroll())
        return TPart::None;
    const int at = Along(p);
    if (at < Start() + ArrowLength())
        return TPart::LineUp;
    if (at >= End() - ArrowLength())
        return TPart::LineDown;
    const TRect thumb = ThumbRect();
    if (thumb.IsEmpty())
        return TPart::None;
    if (thumb.Contains(p))
        return TPart::Thumb;
    return at < Along(thumb.TopLeft()) ? TPart::PageUp : TPart::PageDown;
}

void TScrollTrack::PaintArrow(TDC& dc, const TRect& r, bool up, bool pressed, bool enabled) const
{
    DrawFace(dc, r, pressed ? TEdge::Pressed : TEdge::Raised);
    const int shift = pressed ? 1 : 0;
    const TPoint middle((r.left + r.right - 1) / 2 + shift, (r.top + r.bottom - 1) / 2 + shift);
    const TBrush brush(GetSysColor(enabled ? TSysColor::BtnText : TSysColor::BtnShadow));
    for (int i = 0; i < 4; i++) { // rows of 1, 3, 5 and 7 pixels
        const int along = up ? i - 2 : 2 - i;
        const TRect row = horizontal
                              ? TRect(middle.x + along, middle.y - i, middle.x + along + 1, middle.y + i + 1)
                              : TRect(middle.x - i, middle.y + along, middle.x + i + 1, middle.y + along + 1);
        dc.FillRect(row, brush);
    }
}

void TScrollTrack::Paint(TDC& dc, TPart pressed, bool enabled) const
{
    const bool works = enabled && CanScroll();
    const int arrow = ArrowLength();
    dc.FillRect(Between(Start() + arrow, End() - arrow),
                THatch8x8Brush(THatch8x8Brush::Hatch11F1, GetSysColor(TSysColor::BtnHighlight),
                               GetSysColor(TSysColor::BtnFace)));
    PaintArrow(dc, Between(Start(), Start() + arrow), true, pressed == TPart::LineUp, works);
    PaintArrow(dc, Between(End() - arrow, End()), false, pressed == TPart::LineDown, works);
    if (const TRect thumb = ThumbRect(); works && !thumb.IsEmpty())
        DrawFace(dc, thumb, TEdge::Raised);
}

void TScrollHand::LetGo(const TScrollTrack& track)
{
    const bool dragged = held_ == TScrollTrack::TPart::Thumb;
    held_ = TScrollTrack::TPart::None;
    window_.KillTimer(RepeatTimer);
    window_.ReleaseCapture();
    if (dragged)
        scroll_(SB_THUMBPOSITION, track.position);
    scroll_(SB_ENDSCROLL, 0);
}

bool TScrollHand::Handle(const TMsg& msg, const TScrollTrack& track)
{
    using TPart = TScrollTrack::TPart;
    switch (msg.message) {
    case WM_LBUTTONDOWN:
    case WM_LBUTTONDBLCLK:
        pointer_ = UnpackPoint(msg.lParam);
        held_ = track.PartAt(pointer_);
        if (held_ == TPart::None)
            return track.area.Contains(pointer_);
        window_.SetCapture();
        if (held_ == TPart::Thumb) {
            pressed_ = {track.Along(pointer_), track.Along(track.ThumbRect().TopLeft()), track.position};
        } else {
            window_.SetTimer(RepeatTimer, FirstRepeat);
            scroll_(CodeOf(held_), 0);
        }
        return true;
    case WM_MOUSEMOVE:
        if (held_ == TPart::None)
            return false;
        pointer_ = UnpackPoint(msg.lParam);
        if (!(msg.wParam & MK_LBUTTON))
            LetGo(track);
        else if (held_ == TPart::Thumb) {
            // Back where it was pressed, it stands for the same position, not for the nearest of its pixel.
            const int moved = track.Along(pointer_) - pressed_.pointer;
            scroll_(SB_THUMBTRACK, moved ? track.PositionAt(pressed_.thumb + moved) : pressed_.position);
        }
        return true;
    case WM_TIMER:
        if (msg.wParam != RepeatTimer)
            return false;
        if (held_ == TPart::None)
            return true;
        window_.SetTimer(RepeatTimer, NextRepeat);
        if (track.PartAt(pointer_) == held_)
            scroll_(CodeOf(held_), 0);
        return true;
    case WM_LBUTTONUP:
        if (held_ == TPart::None)
            return false;
        LetGo(track);
        return true;
    default:
        return false;
    }
}
