#include "winlib/host/host.h"
#include "winlib/loop/application.h"
#include "winlib/window/state.h"

// Who has the keyboard: the active top-level window and, in it, the focus window.

namespace
{

// Asks the window's ancestors up to the top-level one or the first that holds the focus. Those already asked
// are passed over.
void AskAncestors(HWND of, HWND losing, HWND gaining, std::vector<HWND>& asked)
{
    TWindow* window = GetWindowPtr(of);
    while (window && (window = WindowAround(*window))) {
        HWND handle = window->GetHandle();
        if (std::find(asked.begin(), asked.end(), handle) != asked.end())
            continue;
        asked.push_back(handle);
        if (window->HoldFocusHWnd(losing, gaining) || GetWindowPtr(handle) != window)
            return;
    }
}

bool IsInEndingTree(HWND window)
{
    for (TWindow* w = GetWindowPtr(window); w; w = WindowAround(*w))
        if (w->WindowData().isEnding)
            return true;
    return false;
}

void SetHostActive(TWindow& topLevel)
{
    TWindow* native = NativeOf(&topLevel);
    if (!native)
        return;
    native->WindowData().lastActive = topLevel.GetHandle();
    TNativeId id = native->WindowData().native;
    if (Desktop().hostActive == id)
        return;
    Desktop().hostActive = id;
    Host().RaiseNative(id, true);
}

} // namespace

bool TWindow::HoldFocusHWnd(HWND, HWND)
{
    return false;
}

void MoveFocus(HWND gaining)
{
    HWND losing = Desktop().focus;
    if (losing == gaining)
        return;
    unsigned change = ++Desktop().focusChanges;
    std::vector<HWND> asked;
    AskAncestors(losing, losing, gaining, asked);
    AskAncestors(gaining, losing, gaining, asked);
    if (Desktop().focusChanges != change)
        return; // one of them moved it elsewhere
    if (gaining && !IsWindow(gaining))
        gaining = nullptr;
    Desktop().focus = gaining;
    SendMessage(losing, WM_KILLFOCUS, reinterpret_cast<WPARAM>(gaining));
    if (Desktop().focusChanges == change)
        SendMessage(gaining, WM_SETFOCUS, reinterpret_cast<WPARAM>(losing));
}

void ActivateTopLevel(TWindow* topLevel, bool moveFocus)
{
    HWND gaining = topLevel ? topLevel->GetHandle() : nullptr;
    HWND losing = Desktop().active;
    if (losing != gaining) {
        unsigned change = ++Desktop().activations;
        Desktop().active = gaining;
        if (topLevel)
            SetHostActive(*topLevel);
        SendMessage(losing, WM_NCACTIVATE, false);
        if (Desktop().activations == change)
            SendMessage(gaining, WM_NCACTIVATE, true);
        if (Desktop().activations != change)
            return;
    }
    if (moveFocus && !(gaining && LiesIn(Desktop().focus, gaining)))
        MoveFocus(gaining);
}

HWND GetFocus()
{
    return Desktop().focus;
}

HWND GetActiveWindow()
{
    return Desktop().active;
}

void SetActiveWindow(HWND window)
{
    TWindow* top = TopLevelOf(GetWindowPtr(window));
    if (!top) {
        ActivateTopLevel(nullptr, true);
        return;
    }
    if (top->WindowData().kind == TWindowKind::Splash || top->WindowData().isEnding)
        return;
    RaiseInStack(*top, nullptr);
    ActivateTopLevel(top, true);
}

void SetFocus(HWND window)
{
    if (!window) {
        MoveFocus(nullptr);
        return;
    }
    TWindow* top = TopLevelOf(GetWindowPtr(window));
    if (!top || top->WindowData().kind == TWindowKind::Splash || IsInEndingTree(window))
        return;
    if (HWND active = top->GetHandle(); Desktop().active != active) {
        RaiseInStack(*top, nullptr);
        ActivateTopLevel(top, false);
        if (Desktop().active != active)
            return;
    }
    MoveFocus(window);
}

void TWindow::SetFocus()
{
    if (GetHandle())
        ::SetFocus(GetHandle());
}

// To the owner, else to the highest native window that can take it.
void PassActivationOn(TWindow& from)
{
    auto canTake = [&from](TWindow* window) {
        return window && window != &from && !window->WindowData().isEnding && window->IsWindowVisible() &&
               !window->IsIconic() && window->WindowData().kind != TWindowKind::Splash;
    };
    TWindow* next = OwnerTopLevel(from);
    if (!canTake(next)) {
        const std::vector<TWindow*>& natives = Desktop().natives;
        auto found = std::find_if(natives.rbegin(), natives.rend(), canTake);
        next = found == natives.rend() ? nullptr : *found;
    }
    if (next)
        RaiseInStack(*next, nullptr);
    ActivateTopLevel(next, true);
}

void GiveUpInput(TWindow& window)
{
    HWND self = window.GetHandle();
    if (LiesIn(Desktop().capture, self))
        ReleaseCapture();
    if (LiesIn(Desktop().focus, self))
        MoveFocus(nullptr);
    if (Desktop().active == self && GetWindowPtr(self) == &window)
        PassActivationOn(window);
}

// The host tells which native window has the keyboard now.
void HostActivated(TNativeId native)
{
    Desktop().hostActive = native;
    TWindow* window = WindowOfNative(native);
    if (!window) {
        ActivateTopLevel(nullptr, true);
        return;
    }
    if (IsBlocked(*window)) {
        SetActiveWindow(Desktop().modal);
        if (TWindow* modal = TopLevelOf(GetWindowPtr(Desktop().modal)))
            SetHostActive(*modal); // active all along here, but not there
        return;
    }
    if (TWindow* active = GetWindowPtr(Desktop().active); active && NativeOf(active) == window)
        return;
    TWindow* last = GetWindowPtr(window->WindowData().lastActive);
    if (!last || NativeOf(last) != window || !last->IsWindowVisible())
        last = window;
    RaiseInStack(*window, nullptr);
    ActivateTopLevel(last, true);
}

HWND GetCapture()
{
    return Desktop().capture;
}

void TWindow::SetCapture()
{
    if (GetHandle())
        Desktop().capture = GetHandle();
}

void ReleaseCapture()
{
    Desktop().capture = nullptr;
    UpdatePointer();
}

void TWindow::ReleaseCapture()
{
    if (GetHandle() && Desktop().capture == GetHandle())
        ::ReleaseCapture();
}

bool IsBlocked(TWindow& topLevel)
{
    TWindow* modal = GetWindowPtr(Desktop().modal);
    if (!modal)
        return false;
    for (TWindow* window = &topLevel; window; window = OwnerTopLevel(*window))
        if (window == modal)
            return false;
    return true;
}

static void BlockMenuBars(bool block)
{
    for (TWindow* native : Desktop().natives)
        if (native->WindowData().kind == TWindowKind::Main)
            Host().BlockMenuBar(native->WindowData().native, block);
}

TModalLevel::TModalLevel(TWindow& dialog) : before_(Desktop().modal)
{
    Desktop().modal = dialog.GetHandle();
    if (!before_)
        BlockMenuBars(true);
}

TModalLevel::~TModalLevel()
{
    Desktop().modal = before_;
    if (!before_)
        BlockMenuBars(false);
}

HWND GetNextDlgTabItem(HWND parent, HWND from, bool back)
{
    TWindow* window = GetWindowPtr(parent);
    if (!window)
        return nullptr;
    const std::vector<TWindow*>& children = window->WindowChildren();
    TWindow* start = GetWindowPtr(from);
    while (start && start->WindowParent() != window) // a grandchild counts as the child it lies in
        start = start->WindowParent();

    int count = static_cast<int>(children.size());
    auto found = std::find(children.begin(), children.end(), start);
    int step = back ? -1 : 1;
    int place = found != children.end() ? static_cast<int>(found - children.begin()) : back ? count : -1;
    for (int i = 0; i < count; ++i) {
        place = (place + step + count) % count;
        TWindow& child = *children[static_cast<std::size_t>(place)];
        uint wanted = WS_CHILD | WS_VISIBLE | WS_TABSTOP;
        if (child.GetHandle() && !child.WindowData().frame &&
            (child.Attr.Style & (wanted | WS_DISABLED)) == wanted)
            return child.GetHandle();
    }
    return from;
}
