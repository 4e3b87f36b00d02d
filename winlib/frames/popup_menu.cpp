#include "winlib/frames/frame_events.h"
#include "winlib/frames/menu.h"
#include "winlib/host/host.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

#include <utility>

namespace
{

struct TPopupOwner {
    HWND window = nullptr;
    uint message = 0;
};
TPopupOwner popupOwner; // of the one pop-up menu that can be open

} // namespace

void TrackPopupMenu(const TMenu& menu, const TPoint& screen, HWND owner, const TRect* keepOpen,
                    bool systemMenu)
{
    TWindow* native = NativeOf(GetWindowPtr(owner));
    if (!native)
        return;
    popupOwner = {owner, systemMenu ? WM_SYSCOMMAND : WM_COMMAND};
    Host().OpenPopupMenu(native->WindowData().native, menu, screen, keepOpen);
}

void PopupMenuClosed(int choice)
{
    TPopupOwner owner = std::exchange(popupOwner, {});
    if (!choice)
        return;
    // The place of a system command; a command has a control there, and this one comes from none.
    LPARAM at = owner.message == WM_SYSCOMMAND ? PackPoint(GetCursorPos()) : 0;
    SendMessage(owner.window, owner.message, static_cast<WPARAM>(choice), at);
}
