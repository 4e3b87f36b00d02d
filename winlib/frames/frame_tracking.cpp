#include "winlib/frames/frame_tracking.h"

#include "winlib/frames/frame_painter.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

namespace
{

constexpr int leastWidth = 120;

TFrameWindow* LivingFrame(HWND handle)
{
    TWindow* window = GetWindowPtr(handle);
    return window ? window->WindowData().frame : nullptr;
}

// Where the pointer may drag a frame to, so that its caption stays in reach.
TRect Reach(TFrameWindow& frame)
{
    TWindow* around = frame.WindowData().IsTopLevel() ? NativeOf(&frame) : frame.WindowParent();
    return TRect(around->ClientToScreen({0, 0}), around->GetClientRect().Size());
}

TPoint KeepInside(const TRect& r, const TPoint& p)
{
    return {std::clamp(p.x, r.left, std::max(r.left, r.right - 1)),
            std::clamp(p.y, r.top, std::max(r.top, r.bottom - 1))};
}

} // namespace

void TrackMove(TFrameWindow& frame, TGrabEnd end)
{
    if (frame.IsZoomed())
        return;
    HWND handle = frame.GetHandle();
    TPoint from = GetCursorPos();
    TRect start = frame.WindowData().place;
    auto move = [=](const TPoint& screen, bool) {
        TFrameWindow* moved = LivingFrame(handle);
        if (!moved)
            return;
        TRect place = start.OffsetBy(KeepInside(Reach(*moved), screen) - from);
        if (moved->IsIconic())
            PlaceWindow(*moved, place);
        else
            moved->SetWindowPos(nullptr, place.left, place.top, 0, 0,
                                SWP_NOSIZE | SWP_NOZORDER | SWP_NOACTIVATE);
    };
    GrabMouse(frame, IDC_ARROW, move, end);
}

void TrackSize(TFrameWindow& frame, uint hit, TGrabEnd end)
{
    if (frame.IsIconic() || frame.IsZoomed())
        return;
    HWND handle = frame.GetHandle();
    TPoint from = GetCursorPos();
    TRect start = frame.WindowData().place;
    MINMAXINFO limits = AskMinMaxInfo(frame);
    auto limit = [](int size, int least, int most) { return std::max(least, std::min(size, most)); };
    auto size = [=](const TPoint& screen, bool) {
        TFrameWindow* sized = LivingFrame(handle);
        if (!sized)
            return;
        TPoint moved = KeepInside(Reach(*sized), screen) - from;
        bool left = hit == HTLEFT || hit == HTTOPLEFT || hit == HTBOTTOMLEFT;
        bool right = hit == HTRIGHT || hit == HTTOPRIGHT || hit == HTBOTTOMRIGHT;
        bool top = hit == HTTOP || hit == HTTOPLEFT || hit == HTTOPRIGHT;
        bool bottom = hit == HTBOTTOM || hit == HTBOTTOMLEFT || hit == HTBOTTOMRIGHT;
        int w = start.Width() + (left ? -moved.x : right ? moved.x : 0);
        int h = start.Height() + (top ? -moved.y : bottom ? moved.y : 0);
        w = limit(w, limits.ptMinTrackSize.cx, limits.ptMaxTrackSize.cx);
        h = limit(h, limits.ptMinTrackSize.cy, limits.ptMaxTrackSize.cy);
        sized->SetWindowPos(nullptr, left ? start.right - w : start.left, top ? start.bottom - h : start.top,
                            w, h, SWP_NOZORDER | SWP_NOACTIVATE);
    };
    GrabMouse(frame, PointerOverFrame(hit), size, end);
}

void TrackBox(TFrameWindow& frame, uint hit, uint command)
{
    HWND handle = frame.GetHandle();
    PaintFrame(frame, IsFrameActive(frame), hit);
    GrabMouse(frame, IDC_ARROW, [=, wasOver = true](const TPoint& screen, bool released) mutable {
        TFrameWindow* pressed = LivingFrame(handle);
        if (!pressed)
            return;
        bool isOver = HitTestFrame(*pressed, screen - pressed->GetWindowRect().TopLeft()) == hit;
        bool looksPressed = isOver && !released;
        if (looksPressed != wasOver)
            PaintFrame(*pressed, IsFrameActive(*pressed), looksPressed ? hit : 0);
        wasOver = looksPressed;
        if (released && isOver)
            pressed->SendMessage(WM_SYSCOMMAND, command, PackPoint(screen));
    });
}

void OpenSystemMenu(TFrameWindow& frame)
{
    TMenu& menu = frame.GetSystemMenu();
    uint style = frame.Attr.Style;
    bool iconic = frame.IsIconic();
    bool zoomed = frame.IsZoomed();
    menu.EnableItem(SC_RESTORE, iconic || zoomed);
    menu.EnableItem(SC_MOVE, !zoomed);
    menu.EnableItem(SC_SIZE, (style & WS_THICKFRAME) && !iconic && !zoomed);
    menu.EnableItem(SC_MINIMIZE, (style & WS_MINIMIZEBOX) && !iconic);
    menu.EnableItem(SC_MAXIMIZE, (style & WS_MAXIMIZEBOX) && !zoomed);
    TFrameLayout l = LayOutFrame(frame, frame.WindowData().place.Size());
    TPoint corner = frame.GetWindowRect().TopLeft();
    TRect icon = l.icon.OffsetBy(corner);
    TrackPopupMenu(menu, corner + l.caption.BottomLeft(), frame.GetHandle(), &icon, true);
}

MINMAXINFO AskMinMaxInfo(TFrameWindow& frame)
{
    constexpr int noLimit = 1 << 20;
    TRect around;
    AdjustWindowRect(around, frame.Attr.Style);
    MINMAXINFO info;
    info.ptMinTrackSize = {(frame.Attr.Style & WS_CAPTION) == WS_CAPTION ? leastWidth : around.Width(),
                           around.Height()};
    info.ptMaxTrackSize = {noLimit, noLimit};
    if (TWindow* parent = frame.WindowParent())
        info.ptMaxSize = parent->GetClientRect().Size();
    frame.SendMessage(WM_GETMINMAXINFO, 0, reinterpret_cast<LPARAM>(&info));
    return info;
}

int PointerOverFrame(uint hit)
{
    switch (hit) {
    case HTLEFT:
    case HTRIGHT:
        return IDC_SIZEWE;
    case HTTOP:
    case HTBOTTOM:
        return IDC_SIZENS;
    case HTTOPLEFT:
    case HTBOTTOMRIGHT:
        return IDC_SIZENWSE;
    case HTTOPRIGHT:
    case HTBOTTOMLEFT:
        return IDC_SIZENESW;
    }
    return IDC_ARROW;
}

bool HasFixedSize(TFrameWindow& frame)
{
    const MINMAXINFO info = AskMinMaxInfo(frame);
    return info.ptMinTrackSize == info.ptMaxTrackSize;
}
