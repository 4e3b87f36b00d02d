#include "winlib/frames/frame_painter.h"
#include "winlib/host/host.h"
#include "winlib/window/painting.h"
#include "winlib/window/state.h"

// How messages reach their handlers, and what becomes of those that nobody handles.

namespace
{

const THandling* innermost = nullptr;

LRESULT TellParent(TWindow& control, uint notification)
{
    const TWindowData& data = control.WindowData();
    if (!data.parent || !data.handle)
        return 0;
    WPARAM id = static_cast<std::uint32_t>(control.Attr.Id) & 0xFFFF;
    return data.parent->SendMessage(WM_COMMAND, id | static_cast<WPARAM>(notification & 0xFFFF) << 16,
                                    reinterpret_cast<LPARAM>(data.handle));
}

} // namespace

THandling::THandling(HWND handled, const TMsg& message, TEventKind eventKind)
    : window(handled), msg(message), kind(eventKind), outer(innermost)
{
    innermost = this;
}

THandling::~THandling()
{
    innermost = outer;
}

const THandling* InnermostHandling()
{
    return innermost;
}

LRESULT DispatchMessage(const TMsg& msg)
{
    TWindow* window = GetWindowPtr(msg.window);
    if (!window)
        return 0;
    THandling handling(msg.window, msg, TEventKind::message);
    TEventInfo event{TEventKind::message, msg.message};
    if (window->Find(event))
        return event.handler(event.object, msg);
    return window->DefWindowProc(msg);
}

LRESULT SendMessage(HWND window, uint message, WPARAM wParam, LPARAM lParam)
{
    return DispatchMessage({window, message, wParam, lParam});
}

LRESULT TWindow::SendMessage(uint message, WPARAM wParam, LPARAM lParam)
{
    return DispatchMessage({GetHandle(), message, wParam, lParam});
}

void TWindow::PostMessage(uint message, WPARAM wParam, LPARAM lParam)
{
    ::PostMessage(GetHandle(), message, wParam, lParam);
}

void NotifyWindow(TWindow& control, uint notification)
{
    HWND handle = control.GetHandle();
    if (!handle)
        return;
    TEventInfo event{TEventKind::notification, notification};
    if (!control.Find(event)) {
        TellParent(control, notification);
        return;
    }
    TMsg msg{handle, notification, 0, 0};
    THandling handling(handle, msg, TEventKind::notification);
    event.handler(event.object, msg);
}

bool TWindow::Find(TEventInfo&)
{
    return false;
}

LRESULT TWindow::EvCommand(uint id, HWND control, uint notification)
{
    if (control && notification != BN_CLICKED)
        return 0;
    TEventInfo event{TEventKind::command, id};
    if (!Find(event))
        return 0;
    TMsg msg{GetHandle(), WM_COMMAND, id, reinterpret_cast<LPARAM>(control)};
    THandling handling(msg.window, msg, TEventKind::command);
    return event.handler(event.object, msg);
}

LRESULT TWindow::DefaultProcessing()
{
    HWND handle = GetHandle();
    const THandling* handling = innermost;
    while (handling && handling->window != handle)
        handling = handling->outer;
    if (!handle || !handling)
        return 0;
    switch (handling->kind) {
    case TEventKind::message:
        return DefWindowProc(handling->msg);
    case TEventKind::notification:
        return TellParent(*this, handling->msg.message);
    default:
        return 0; // a command has no other taker
    }
}

LRESULT TWindow::DefWindowProc(const TMsg& msg)
{
    TWindowData& data = *windowData_;
    switch (msg.message) {
    case WM_COMMAND:
        return EvCommand(static_cast<uint>(msg.wParam & 0xFFFF), reinterpret_cast<HWND>(msg.lParam),
                         static_cast<uint>(msg.wParam >> 16 & 0xFFFF));

    case WM_NCCALCSIZE: {
        if (data.kind == TWindowKind::Main)
            return 0; // its frame is the desktop's
        TRect frame;
        AdjustWindowRect(frame, Attr.Style);
        auto& area = *reinterpret_cast<TRect*>(msg.lParam);
        area = {area.left - frame.left, area.top - frame.top, area.right - frame.right,
                area.bottom - frame.bottom};
        return 0;
    }
    case WM_NCHITTEST:
        return GetClientRect().Contains(ScreenToClient(UnpackPoint(msg.lParam))) ? HTCLIENT : HTBORDER;

    case WM_NCPAINT: {
        TRect frame;
        AdjustWindowRect(frame, Attr.Style);
        if (frame.right > 0 && data.kind != TWindowKind::Main) {
            TWindowDC dc(*this);
            PaintBorder(dc, TRect(TPoint(), data.place.Size()), frame.right);
        }
        return 0;
    }
    case WM_PAINT: {
        bool erase = data.eraseDamaged;
        TPaintDC dc(*this);
        Paint(dc, erase, dc.Damaged);
        return 0;
    }
    case WM_SETTEXT:
        data.caption = msg.lParam ? reinterpret_cast<const char*>(msg.lParam) : "";
        if (data.IsNative())
            Host().SetNativeTitle(data.native, data.caption);
        return 1;

    case WM_CLOSE:
        CloseWindow();
        return 0;

    case WM_SYSCOMMAND:
        switch (msg.wParam & 0xFFF0) {
        case SC_CLOSE:
            return SendMessage(WM_CLOSE);
        case SC_MINIMIZE:
            if (data.IsNative())
                ShowWindow(SW_SHOWMINIMIZED);
            return 0;
        case SC_MAXIMIZE:
            if (data.IsNative())
                ShowWindow(SW_SHOWMAXIMIZED);
            return 0;
        case SC_RESTORE:
            if (data.IsNative())
                ShowWindow(SW_RESTORE);
            return 0;
        }
        return 0;

    case WM_NCACTIVATE:
        return 1;

    case WM_MOUSEACTIVATE:
        if (TWindow* parent = WindowAround(*this))
            return parent->SendMessage(WM_MOUSEACTIVATE, msg.wParam, msg.lParam);
        return MA_ACTIVATE;

    case WM_MOUSEWHEEL:
        if (TWindow* parent = WindowAround(*this)) {
            TPoint inParent = parent->ScreenToClient(ClientToScreen(UnpackPoint(msg.lParam)));
            return parent->SendMessage(WM_MOUSEWHEEL, msg.wParam, PackPoint(inParent));
        }
        return 0;

    case WM_HSCROLL:
    case WM_VSCROLL: {
        // A scroll bar of its own moves its thumb when nobody objects.
        const auto* scroll = reinterpret_cast<const TScrollParams*>(msg.lParam);
        if (scroll && scroll->from && scroll->from != data.handle)
            return ::SendMessage(scroll->from, msg.message, msg.wParam, msg.lParam);
        return 0;
    }
    default:
        return 0;
    }
}
