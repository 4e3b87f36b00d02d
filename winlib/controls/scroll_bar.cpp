#include "winlib/controls/simple_controls.h"

#include "winlib/window/desktop.h"

TScrollBar::TScrollBar(TWindow* parent, int id, int x, int y, int w, int h, bool horizontal, TModule* module)
    : TControl(parent, id, nullptr, x, y, w, h, module)
{
    Attr.Style |= WS_TABSTOP | (horizontal ? SBS_HORZ : SBS_VERT);
}

TScrollBar::TScrollBar(TWindow* dialog, int id, TModule* module) : TControl(dialog, id, module)
{
    Attr.Style |= WS_TABSTOP;
}

TScrollBar::~TScrollBar() = default;

void TScrollBar::SetRange(int low, int high)
{
    low_ = low;
    high_ = std::max(low, high);
    position_ = std::clamp(position_, low_, high_);
    Redraw();
}

void TScrollBar::GetScrollRange(int& low, int& high) const
{
    low = low_;
    high = high_;
}

void TScrollBar::SetScrollPosition(int position)
{
    position = std::clamp(position, low_, high_);
    if (position_ == position)
        return;
    position_ = position;
    Redraw();
}

TScrollTrack TScrollBar::Track() const
{
    return {GetClientRect(), IsHorizontal(), low_, high_, position_, 0};
}

void TScrollBar::TellParent(uint code, int position)
{
    Redraw(); // an arrow went down or up
    const TScrollParams params{static_cast<uint>(position), GetHandle()};
    if (TWindow* parent = WindowParent())
        parent->SendMessage(IsHorizontal() ? WM_HSCROLL : WM_VSCROLL, code,
                            reinterpret_cast<LPARAM>(&params));
    else
        FollowScroll(code, position);
}

void TScrollBar::FollowScroll(uint code, int position)
{
    const auto moved = [this](std::int64_t by) {
        return static_cast<int>(std::clamp<std::int64_t>(position_ + by, low_, high_));
    };
    switch (code) {
    case SB_LINEUP:
        return SetScrollPosition(moved(-LineMagnitude));
    case SB_LINEDOWN:
        return SetScrollPosition(moved(LineMagnitude));
    case SB_PAGEUP:
        return SetScrollPosition(moved(-PageMagnitude));
    case SB_PAGEDOWN:
        return SetScrollPosition(moved(PageMagnitude));
    case SB_THUMBPOSITION:
    case SB_THUMBTRACK:
        return SetScrollPosition(position);
    case SB_TOP:
        return SetScrollPosition(low_);
    case SB_BOTTOM:
        return SetScrollPosition(high_);
    default:
        return;
    }
}

LRESULT TScrollBar::DefWindowProc(const TMsg& msg)
{
    switch (msg.message) {
    case WM_HSCROLL:
    case WM_VSCROLL: {
        const auto& params = *reinterpret_cast<const TScrollParams*>(msg.lParam);
        FollowScroll(static_cast<uint>(msg.wParam), static_cast<int>(params.position));
        return 0;
    }
    case WM_GETDLGCODE:
        return DLGC_WANTARROWS;
    case WM_LBUTTONDOWN:
        SetFocus();
        break;
    case WM_MOUSEWHEEL:
        TellParent(static_cast<int>(msg.wParam) > 0 ? SB_LINEUP : SB_LINEDOWN, 0);
        return 0;
    case WM_KEYDOWN:
        switch (msg.wParam) {
        case VK_LEFT:
        case VK_UP:
            return TellParent(SB_LINEUP, 0), 0;
        case VK_RIGHT:
        case VK_DOWN:
            return TellParent(SB_LINEDOWN, 0), 0;
        case VK_PRIOR:
            return TellParent(SB_PAGEUP, 0), 0;
        case VK_NEXT:
            return TellParent(SB_PAGEDOWN, 0), 0;
        case VK_HOME:
            return TellParent(SB_TOP, 0), 0;
        case VK_END:
            return TellParent(SB_BOTTOM, 0), 0;
        default:
            break;
        }
        break;
    default:
        break;
    }
    return hand_.Handle(msg, Track()) ? 0 : TControl::DefWindowProc(msg);
}

void TScrollBar::PaintControl(TDC& dc)
{
    const TScrollTrack track = Track();
    track.Paint(dc, hand_.Held(), IsWindowEnabled());
    if (const TRect thumb = track.ThumbRect(); IsFocused() && !thumb.IsEmpty())
        dc.DrawFocusRect(thumb.InflatedBy(-3, -3));
}
