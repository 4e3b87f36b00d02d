#include "winlib/loop/host_events.h"

#include "winlib/frames/frame_events.h"
#include "winlib/loop/input.h"
#include "winlib/window/state.h"

#include <map>

namespace
{

using THandler = std::function<void(const THostEvent&)>;

std::map<THostEvent::TKind, THandler>& Expected()
{
    static auto* expected = new std::map<THostEvent::TKind, THandler>;
    return *expected;
}

void FollowState(TWindow& window, TNativeState state)
{
    if (state == TNativeState::Hidden)
        return;
    uint bits = state == TNativeState::Minimized   ? WS_MINIMIZE
                : state == TNativeState::Maximized ? WS_MAXIMIZE
                                                   : 0;
    if (TakeState(window, bits))
        TellSize(window);
}

} // namespace

void ExpectHostEvent(THostEvent::TKind kind, std::function<void(const THostEvent&)> handler)
{
    Expected()[kind] = std::move(handler);
}

void HandleHostEvent(const THostEvent& event)
{
    if (auto found = Expected().find(event.kind); found != Expected().end()) {
        THandler handler = std::move(found->second);
        Expected().erase(found);
        if (handler)
            handler(event);
        return;
    }
    TWindow* native = WindowOfNative(event.window);
    using K = THostEvent::TKind;
    switch (event.kind) {
    case K::MouseMove:
    case K::MouseDown:
    case K::MouseUp:
    case K::MouseWheel:
    case K::MouseLeave:
        HandleMouse(event, native);
        return;
    case K::KeyDown:
    case K::KeyUp:
        HandleKey(event, native);
        return;
    case K::Active:
        if (event.window == 0)
            ReleaseKeys();
        HostActivated(event.window);
        return;
    case K::PopupClosed: // it took the release of the press that opened it
        for (int button : {1, 2, 4})
            NoteKeyState(button, false);
        PopupMenuClosed(event.value);
        return;
    case K::FileChosen:
        return; // nobody asked
    default:
        break;
    }
    if (!native)
        return;
    switch (event.kind) {
    case K::Placed:
        HostPlaced(*native, event.rect);
        return;
    case K::State:
        FollowState(*native, static_cast<TNativeState>(event.value));
        return;
    case K::MenuHint:
        MenuBarSelected(native->GetHandle(), event.value);
        return;
    case K::MenuCommand:
        if (!IsBlocked(*native))
            MenuBarChosen(native->GetHandle(), event.value);
        return;
    case K::CloseWish:
        if (IsBlocked(*native))
            SetActiveWindow(Desktop().modal);
        else
            native->SendMessage(WM_SYSCOMMAND, SC_CLOSE, PackPoint(Desktop().cursor));
        return;
    default:
        return;
    }
}
