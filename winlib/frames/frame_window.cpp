#include "winlib/frames/frame_window.h"

#include "winlib/frames/command_route.h"
#include "winlib/frames/frame_painter.h"
#include "winlib/frames/frame_tracking.h"
#include "winlib/host/host.h"
#include "winlib/loop/application.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

namespace
{

constexpr uint frameStyle =
    WS_VISIBLE | WS_CAPTION | WS_SYSMENU | WS_THICKFRAME | WS_MINIMIZEBOX | WS_MAXIMIZEBOX;

TMenu MakeSystemMenu()
{
    TMenu menu;
    menu.Append(SC_RESTORE, "&Восстановить");
    menu.Append(SC_MOVE, "&Переместить");
    menu.Append(SC_SIZE, "&Размер");
    menu.Append(SC_MINIMIZE, "&Свернуть");
    menu.Append(SC_MAXIMIZE, "Р&азвернуть");
    menu.AppendSeparator();
    menu.Append(SC_CLOSE, "&Закрыть");
    return menu;
}

bool IsSizingHit(uint hit)
{
    return hit >= HTLEFT && hit <= HTBOTTOMRIGHT;
}

bool CanTakeFocus(HWND frame, HWND window)
{
    return IsChild(frame, window) && IsWindowVisible(window) && IsWindowEnabled(window);
}

} // namespace

TFrameWindow::TFrameWindow()
{
    WindowData().frame = this;
    Attr.Style = frameStyle;
}

TFrameWindow::TFrameWindow(TWindow* parent, const char* title, TWindow* client, bool shrinkToClient,
                           TModule* module)
    : TFrameWindow()
{
    TWindow::Init(parent, title, module);
    Init(client, shrinkToClient);
}

TFrameWindow::~TFrameWindow()
{
    ForgetCommandUser(*this);
}

void TFrameWindow::Init(TWindow* client, bool shrinkToClient)
{
    if (!client)
        return;
    AdoptWindow(*this, *client);
    WindowData().clientWindow = client;
    shrinkToClient_ = shrinkToClient;
}

void TFrameWindow::SetupWindow()
{
    TWindow::SetupWindow();
    TellHostOfIcon();
    if (menu_ && WindowData().kind == TWindowKind::Main)
        Host().SetMenuBar(WindowData().native, &*menu_);
}

void TFrameWindow::CleanupWindow()
{
    rememberedFocus_ = nullptr;
    TWindow::CleanupWindow();
}

TWindow* TFrameWindow::GetClientWindow() const
{
    return WindowData().clientWindow;
}

TWindow* TFrameWindow::SetClientWindow(TWindow* client)
{
    TWindow* old = GetClientWindow();
    if (client == old)
        return old;
    WindowData().clientWindow = client;
    if (client)
        AdoptWindow(*this, *client);
    if (GetHandle()) {
        if (client)
            client->Create();
        TellSize(*this);
    }
    return old;
}

void TFrameWindow::AssignMenu(const TResId& id)
{
    TModule* module = GetModule();
    TMenu menu = module ? TMenu(*module, id) : TMenu();
    menu_ = menu.GetItemCount() > 0 ? std::move(menu) : TMenu(TModule::Program(), id);
    RememberCommandUser(*this);
    if (GetHandle() && WindowData().kind == TWindowKind::Main)
        Host().SetMenuBar(WindowData().native, &*menu_);
}

TMenu& TFrameWindow::GetSystemMenu()
{
    if (!systemMenu_)
        systemMenu_ = MakeSystemMenu();
    return *systemMenu_;
}

bool TFrameWindow::SetIcon(TModule* module, const TResId& id)
{
    std::unique_ptr<TIcon> icon = module && id ? module->LoadIcon(id) : nullptr;
    if (!icon)
        return false;
    icon_ = std::move(icon);
    if (!smallIcon_)
        SetIconSm(module, id);
    TellHostOfIcon();
    PaintFrameSoon(*this);
    return true;
}

bool TFrameWindow::SetIconSm(TModule* module, const TResId& id)
{
    std::unique_ptr<TIcon> icon = module && id ? module->LoadIcon(id, 16) : nullptr;
    if (!icon)
        return false;
    smallIcon_ = std::move(icon);
    PaintFrameSoon(*this);
    return true;
}

const TIcon* TFrameWindow::GetSmallIcon() const
{
    return smallIcon_.get();
}

void TFrameWindow::TellHostOfIcon()
{
    const TIcon* icon = icon_ ? icon_.get() : smallIcon_.get();
    if (icon && WindowData().IsNative())
        Host().SetNativeIcon(WindowData().native, *icon);
}

// Remembers the descendant that loses the focus to a window outside, and answers true.
bool TFrameWindow::HoldFocusHWnd(HWND losing, HWND gaining)
{
    if (!losing || !IsChild(GetHandle(), losing) || IsChild(GetHandle(), gaining))
        return false;
    rememberedFocus_ = losing;
    return true;
}

void TFrameWindow::GiveFocusAway()
{
    HWND self = GetHandle();
    if (IsIconic())
        return;
    HWND remembered = rememberedFocus_;
    rememberedFocus_ = nullptr;
    TWindow* client = GetClientWindow();
    HWND next = CanTakeFocus(self, remembered)                      ? remembered
                : client && CanTakeFocus(self, client->GetHandle()) ? client->GetHandle()
                                                                    : GetNextDlgTabItem(self, nullptr);
    if (next && next != self)
        ::SetFocus(next);
}

TWindow* TFrameWindow::CommandTarget()
{
    TWindow* client = GetClientWindow();
    return client && client->GetHandle() ? client : this;
}

// Notifications of controls are this frame's own; commands of menus, bars and keys take their way.
LRESULT TFrameWindow::EvCommand(uint id, HWND control, uint notification)
{
    if (control)
        return TWindow::EvCommand(id, control, notification);
    RouteCommand(*this, id);
    return 0;
}

bool TFrameWindow::Find(TEventInfo& e)
{
    using W = TFrameWindow;
    static constexpr TResponse<W> table[] = {OnCommand<W, &W::CmExit>(CM_EXIT)};
    return Lookup(e, this, table) || TWindow::Find(e);
}

void TFrameWindow::CmExit()
{
    TApplication* application = TApplication::Current();
    TWindow* main = application ? application->GetMainWindow() : nullptr;
    if (!main)
        for (main = this; main->WindowParent();)
            main = main->WindowParent();
    main->SendMessage(WM_CLOSE);
}

LRESULT TFrameWindow::DefWindowProc(const TMsg& msg)
{
    switch (msg.message) {
    case WM_NCCREATE:
        if (TWindow* client = GetClientWindow();
            client && shrinkToClient_ && client->Attr.W > 0 && client->Attr.H > 0) {
            TRect outer(0, 0, client->Attr.W, client->Attr.H);
            if (WindowData().kind != TWindowKind::Main)
                AdjustWindowRect(outer, Attr.Style);
            Attr.W = outer.Width();
            Attr.H = outer.Height();
        }
        break;
    case WM_NCCALCSIZE: {
        TRect& r = *reinterpret_cast<TRect*>(msg.lParam);
        r = LayOutFrame(*this, r.Size()).inside;
        return 0;
    }
    case WM_NCHITTEST: {
        uint hit = HitTestFrame(*this, UnpackPoint(msg.lParam) - GetWindowRect().TopLeft());
        return IsSizingHit(hit) && HasFixedSize(*this) ? HTBORDER : hit;
    }
    case WM_NCPAINT:
        PaintFrame(*this, IsFrameActive(*this));
        return 0;
    case WM_SETTEXT:
        PaintFrameSoon(*this);
        break;
    case WM_NCACTIVATE:
        PaintFrame(*this, msg.wParam);
        return true;
    case WM_NCLBUTTONDOWN:
        PressFrame(static_cast<uint>(msg.wParam), UnpackPoint(msg.lParam));
        return 0;
    case WM_NCLBUTTONDBLCLK:
        DoubleClickFrame(static_cast<uint>(msg.wParam), UnpackPoint(msg.lParam));
        return 0;
    case WM_SYSCOMMAND:
        return DefaultSysCommand(msg);
    case WM_SIZE:
        if (TWindow* client = GetClientWindow(); client && client->GetHandle() && !IsIconic())
            client->MoveWindow(GetClientRect());
        break;
    case WM_SETFOCUS:
        GiveFocusAway();
        return 0;
    }
    return TWindow::DefWindowProc(msg);
}

void TFrameWindow::PressFrame(uint hit, const TPoint& screen)
{
    LPARAM at = PackPoint(screen);
    TPoint p = screen - GetWindowRect().TopLeft();
    TFrameLayout l = LayOutFrame(*this, WindowData().place.Size());
    if (hit == HTCAPTION)
        SendMessage(WM_SYSCOMMAND, SC_MOVE | HTCAPTION, at);
    else if (hit == HTSYSMENU)
        SendMessage(WM_SYSCOMMAND, SC_MOUSEMENU | HTSYSMENU, at);
    else if (IsSizingHit(hit))
        SendMessage(WM_SYSCOMMAND, SC_SIZE | (hit - HTLEFT + 1), at);
    else if (hit == HTMINBUTTON)
        TrackBox(*this, hit, IsIconic() ? SC_RESTORE : SC_MINIMIZE);
    else if (hit == HTMAXBUTTON)
        TrackBox(*this, hit, IsZoomed() ? SC_RESTORE : SC_MAXIMIZE);
    else if (hit == HTCLOSE)
        TrackBox(*this, hit, SC_CLOSE);
    else if (hit == HTHSCROLL && Scroller)
        Scroller->PressBar(l.horizontalBar, true, p);
    else if (hit == HTVSCROLL && Scroller)
        Scroller->PressBar(l.verticalBar, false, p);
}

void TFrameWindow::DoubleClickFrame(uint hit, const TPoint& screen)
{
    LPARAM at = PackPoint(screen);
    if (hit == HTSYSMENU)
        SendMessage(WM_SYSCOMMAND, SC_CLOSE, at);
    else if (hit != HTCAPTION)
        PressFrame(hit, screen);
    else if (IsIconic() || IsZoomed())
        SendMessage(WM_SYSCOMMAND, SC_RESTORE, at);
    else if (Attr.Style & WS_MAXIMIZEBOX)
        SendMessage(WM_SYSCOMMAND, SC_MAXIMIZE, at);
}

LRESULT TFrameWindow::DefaultSysCommand(const TMsg& msg)
{
    uint part = msg.wParam & 0xF;
    switch (msg.wParam & ~0xFu) {
    case SC_CLOSE:
        SendMessage(WM_CLOSE);
        return 0;
    case SC_MOVE:
        TrackMove(*this, part ? TGrabEnd::ButtonReleased : TGrabEnd::NextPress);
        return 0;
    case SC_SIZE:
        TrackSize(*this, part ? part + HTLEFT - 1 : HTBOTTOMRIGHT,
                  part ? TGrabEnd::ButtonReleased : TGrabEnd::NextPress);
        return 0;
    case SC_MOUSEMENU:
        OpenSystemMenu(*this);
        return 0;
    case SC_KEYMENU:
        if (menu_ && WindowData().kind == TWindowKind::Main)
            Host().OpenMenuBar(WindowData().native, static_cast<char32_t>(msg.lParam));
        return 0;
    }
    return TWindow::DefWindowProc(msg);
}
