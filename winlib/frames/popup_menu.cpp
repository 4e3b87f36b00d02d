#include "winlib/frames/menu.h"

#include "winlib/host/host.h"
#include "winlib/loop/host_events.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

void TrackPopupMenu(const TMenu& menu, const TPoint& screen, HWND owner, const TRect* keepOpen,
                    bool systemMenu)
{
    TWindow* native = NativeOf(GetWindowPtr(owner));
    if (!native)
        return;
    ExpectHostEvent(THostEvent::TKind::PopupClosed, [owner, systemMenu](const THostEvent& e) {
        if (!e.value)
            return;
        if (systemMenu)
            SendMessage(owner, WM_SYSCOMMAND, e.value, PackPoint(GetCursorPos()));
        else
            SendMessage(owner, WM_COMMAND, e.value);
    });
    Host().OpenPopupMenu(native->WindowData().native, menu, screen, keepOpen);
}
