#include "winlib/host/host.h"
#include "winlib/window/composing.h"
#include "winlib/window/state.h"

// Visible, enabled, minimised, maximised.

namespace
{

void TellParent(TWindow& window, bool shown)
{
    TWindow* parent = WindowAround(window);
    if (parent && parent->IsWindow())
        parent->DefWindowProc(
            {parent->GetHandle(), WM_CHILDSHOWN, reinterpret_cast<WPARAM>(window.GetHandle()), shown});
}

TNativeState NativeStateOf(const TWindow& window)
{
    return !HasStyle(window, WS_VISIBLE) ? TNativeState::Hidden
           : window.IsIconic()           ? TNativeState::Minimized
           : window.IsZoomed()           ? TNativeState::Maximized
                                         : TNativeState::Normal;
}

void TellHost(TWindow& window, bool activate)
{
    const TWindowData& data = window.WindowData();
    if (data.IsNative())
        Host().SetNativeState(data.native, NativeStateOf(window), activate);
}

void Hide(TWindow& window)
{
    TWindowData& data = window.WindowData();
    HWND self = data.handle;
    if (!HasStyle(window, WS_VISIBLE))
        return;
    if (data.isHiding) { // the handler of WM_SHOWWINDOW hides it again
        window.Attr.Style &= ~WS_VISIBLE;
        return;
    }
    data.isHiding = true;
    try {
        window.SendMessage(WM_SHOWWINDOW, false);
    } catch (...) {
        if (GetWindowPtr(self) == &window)
            data.isHiding = false;
        throw;
    }
    if (GetWindowPtr(self) != &window)
        return;
    data.isHiding = false;
    ExposeWindow(window);
    window.Attr.Style &= ~WS_VISIBLE;
    data.shown = false;
    if (LiesIn(Desktop().capture, self))
        ReleaseCapture();
    TellHost(window, false);
    if (Desktop().active == self)
        PassActivationOn(window);
    if (GetWindowPtr(self) == &window)
        TellParent(window, false);
}

void Show(TWindow& window, bool activate)
{
    HWND self = window.GetHandle();
    if (HasStyle(window, WS_VISIBLE) && window.WindowData().shown) {
        if (activate && window.WindowData().IsTopLevel())
            SetActiveWindow(self);
        return;
    }
    if (!HasStyle(window, WS_VISIBLE)) {
        window.Attr.Style |= WS_VISIBLE;
        window.SendMessage(WM_SHOWWINDOW, true);
    }
    if (GetWindowPtr(self) == &window && HasStyle(window, WS_VISIBLE) && !window.WindowData().isBeginning)
        Appear(window, activate);
}

// A main window or dialog changes its state itself; the frames of child windows know their places.
void ChangeState(TWindow& window, uint command)
{
    TWindowData& data = window.WindowData();
    if (!data.IsNative()) {
        window.DefWindowProc({data.handle, WM_SYSCOMMAND, command, 0});
        return;
    }
    bool wasIconic = window.IsIconic();
    bool maximizes = command == SC_MAXIMIZE || (wasIconic && data.wasMaximized);
    if (!TakeState(window, command == SC_MINIMIZE ? WS_MINIMIZE : maximizes ? WS_MAXIMIZE : 0))
        return;
    if (HasStyle(window, WS_VISIBLE))
        TellHost(window, command != SC_MINIMIZE);
    // A new size comes from the host when it has placed the window.
    if (wasIconic || window.IsIconic())
        TellSize(window);
}

} // namespace

bool TakeState(TWindow& window, uint state)
{
    constexpr uint states = WS_MINIMIZE | WS_MAXIMIZE;
    if ((window.Attr.Style & states) == state)
        return false;
    if (state == WS_MINIMIZE)
        window.WindowData().wasMaximized = window.IsZoomed();
    window.Attr.Style = (window.Attr.Style & ~states) | state;
    return true;
}

bool TWindow::IsWindowEnabled() const
{
    return !HasStyle(*this, WS_DISABLED);
}

bool TWindow::IsWindowVisible() const
{
    const TWindow* window = this;
    while (window && HasStyle(*window, WS_VISIBLE)) {
        const TWindowData& data = *window->windowData_;
        if (!data.handle)
            return false;
        if (data.IsTopLevel())
            return true;
        window = data.parent;
    }
    return false;
}

bool TWindow::IsIconic() const
{
    return HasStyle(*this, WS_MINIMIZE);
}

bool TWindow::IsZoomed() const
{
    return HasStyle(*this, WS_MAXIMIZE);
}

void TWindow::EnableWindow(bool enable)
{
    if (enable == IsWindowEnabled())
        return;
    Attr.Style = enable ? Attr.Style & ~WS_DISABLED : Attr.Style | WS_DISABLED;
    if (GetHandle())
        SendMessage(WM_ENABLE, enable);
}

void Appear(TWindow& window, bool activate)
{
    TWindowData& data = window.WindowData();
    HWND self = data.handle;
    data.shown = true;
    ExposeWindow(window);
    QueuePaints(window);
    TellHost(window, activate && data.kind != TWindowKind::Splash);
    if (activate && data.kind != TWindowKind::Child && data.kind != TWindowKind::Splash)
        SetActiveWindow(self);
    if (GetWindowPtr(self) == &window)
        TellParent(window, true);
}

void TWindow::ShowWindow(int command)
{
    HWND self = GetHandle();
    if (!self) {
        Attr.Style = command == SW_HIDE ? Attr.Style & ~WS_VISIBLE : Attr.Style | WS_VISIBLE;
        return;
    }
    if (command == SW_HIDE) {
        Hide(*this);
        return;
    }
    if (command == SW_SHOWMINIMIZED && !IsIconic())
        ChangeState(*this, SC_MINIMIZE);
    else if (command == SW_SHOWMAXIMIZED && !IsZoomed())
        ChangeState(*this, SC_MAXIMIZE);
    else if ((command == SW_SHOWNORMAL || command == SW_RESTORE) && (IsIconic() || IsZoomed()))
        ChangeState(*this, SC_RESTORE);
    if (GetWindowPtr(self) != this)
        return;
    bool activate = command != SW_SHOWNOACTIVATE && command != SW_SHOWMINIMIZED &&
                    (windowData_->kind == TWindowKind::Main || windowData_->kind == TWindowKind::Dialog);
    Show(*this, activate);
}
