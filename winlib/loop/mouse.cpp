#include "winlib/draw/objects.h"
#include "winlib/frames/frame_tracking.h"
#include "winlib/loop/input.h"
#include "winlib/loop/queue.h"
#include "winlib/window/panels.h"
#include "winlib/window/state.h"

#include <map>

// Which window the mouse reaches, and what it is told.

namespace
{

constexpr uint doubleClickTime = 400; // milliseconds
constexpr int doubleClickWay = 4;     // pixels

struct TPress {
    HWND window = nullptr;
    int button = 0;
    std::uint32_t time = 0;
    TPoint at;
};
TPress lastPress;

// The part of a window that the mouse was last found over, for the pointer.
HWND lastHitWindow = nullptr;
uint lastHitCode = HTCLIENT;

struct TPointer {
    std::shared_ptr<const TCursorImage> image;
    int system = 0;
    bool operator==(const TPointer&) const = default;
};
std::map<TNativeId, TPointer>& ShownPointers()
{
    static auto* pointers = new std::map<TNativeId, TPointer>;
    return *pointers;
}

// `p` in the window's own pixels.
TWindow* HitTree(TWindow& window, const TPoint& p)
{
    const TWindowData& data = window.WindowData();
    if (data.client.Contains(p)) {
        TPoint inClient = p - data.client.TopLeft();
        for (auto child = data.stack.rbegin(); child != data.stack.rend(); ++child) {
            const TRect& place = (*child)->WindowData().place;
            if (!HasStyle(**child, WS_VISIBLE) || !place.Contains(inClient))
                continue;
            if (TWindow* hit = HitTree(**child, inClient - place.TopLeft()))
                return hit;
        }
    }
    return data.mouseThrough ? nullptr : &window;
}

TWindow* HitNative(TWindow& native, const TPoint& screen)
{
    const TWindowData& data = native.WindowData();
    if (!HasStyle(native, WS_VISIBLE) || native.IsIconic() || !data.place.Contains(screen))
        return nullptr;
    for (const TSeenPanel& seen : PanelsWithin(native, TRect(screen, TSize(1, 1))))
        if (TWindow* hit = HitTree(*seen.panel, screen - seen.panel->WindowData().place.TopLeft()))
            return hit;
    return HitTree(native, screen - data.place.TopLeft());
}

uint ClientMessage(const THostEvent& event, bool twice)
{
    if (event.kind == THostEvent::TKind::MouseMove)
        return WM_MOUSEMOVE;
    uint first = WM_LBUTTONDOWN + 3 * static_cast<uint>(std::clamp(event.button, 1, 3) - 1);
    return event.kind == THostEvent::TKind::MouseUp ? first + 1 : twice ? first + 2 : first;
}

constexpr uint outsideClient = WM_MOUSEMOVE - WM_NCMOUSEMOVE;

bool IsSecondPress(const THostEvent& event, HWND window)
{
    TPoint way = event.screen - lastPress.at;
    bool twice = lastPress.window == window && lastPress.button == event.button &&
                 event.time - lastPress.time <= doubleClickTime && std::abs(way.x) <= doubleClickWay &&
                 std::abs(way.y) <= doubleClickWay;
    lastPress = twice ? TPress() : TPress{window, event.button, event.time, event.screen};
    return twice;
}

// A press brings the window's top-level window to the front, unless a handler refuses.
void ActivateByPress(TWindow& window, const THostEvent& event)
{
    HWND top = TopLevelOf(&window)->GetHandle();
    LRESULT answer = window.SendMessage(WM_MOUSEACTIVATE, reinterpret_cast<WPARAM>(top),
                                        static_cast<LPARAM>(ClientMessage(event, false)));
    if (answer != static_cast<LRESULT>(MA_NOACTIVATE) && IsWindow(top) && GetActiveWindow() != top)
        SetActiveWindow(top);
}

// Whether the event was for the window that holds the mouse. Once a modal window has opened above it, it only
// gets the release that it waits for.
bool HandleCapture(const THostEvent& event, const TPoint& screen)
{
    TWindow* captor = GetWindowPtr(Desktop().capture);
    if (!captor)
        return false;
    HWND handle = captor->GetHandle();
    bool blocked = IsBlocked(*TopLevelOf(captor));
    if (blocked && event.kind != THostEvent::TKind::MouseUp) {
        bool isHeld = event.keys & (MK_LBUTTON | MK_RBUTTON | MK_MBUTTON);
        if (isHeld && event.kind == THostEvent::TKind::MouseMove)
            return true;
        ReleaseCapture();
        return false;
    }
    bool twice = event.kind == THostEvent::TKind::MouseDown && IsSecondPress(event, handle);
    captor->SendMessage(ClientMessage(event, twice), event.keys, PackPoint(captor->ScreenToClient(screen)));
    if (blocked && Desktop().capture == handle)
        ReleaseCapture();
    UpdatePointer();
    return true;
}

// A picture is the window's own: over a button beside a thing that can be dragged there is no hand. The arrow
// and the hourglass hold for the windows inside too.
TPointer PointerOf(const TWindow* window)
{
    if (window && window->WindowData().cursor)
        return {window->WindowData().cursor, 0};
    for (; window; window = WindowAround(*window))
        if (window->WindowData().systemCursor)
            return {nullptr, window->WindowData().systemCursor};
    return {nullptr, IDC_ARROW};
}

} // namespace

TWindow* HitTest(const TPoint& screen)
{
    const std::vector<TWindow*>& natives = Desktop().natives;
    for (auto native = natives.rbegin(); native != natives.rend(); ++native)
        if (TWindow* hit = HitNative(**native, screen))
            return hit;
    return nullptr;
}

TWindow* InputReceiver(TWindow* window)
{
    TWindow* receiver = window;
    for (; window; window = WindowAround(*window))
        if (!window->IsWindowEnabled())
            receiver = WindowAround(*window);
    return receiver;
}

HWND WindowFromPoint(const TPoint& screen)
{
    if (!Desktop().cursorInside && screen == Desktop().cursor)
        return nullptr;
    TWindow* window = InputReceiver(HitTest(screen));
    return window ? window->GetHandle() : nullptr;
}

TPoint GetCursorPos()
{
    return Desktop().cursor;
}

void TWindow::SetCursor(TModule* module, int id)
{
    TWindowData& data = *windowData_;
    if (data.cursorModule == module && data.cursorId == id)
        return;
    data.cursorModule = module;
    data.cursorId = id;
    data.cursor = module ? std::shared_ptr<const TCursorImage>(LoadCursorImage(*module, id)) : nullptr;
    data.systemCursor = data.cursor ? 0 : module ? IDC_ARROW : id;
    UpdatePointer();
}

void UpdatePointer()
{
    TWindow* window = GetWindowPtr(Desktop().capture);
    bool captured = window != nullptr;
    if (!window && Desktop().cursorInside)
        window = InputReceiver(HitTest(Desktop().cursor));
    TWindow* native = window ? NativeOf(window) : nullptr;
    if (!native)
        return;
    TPointer pointer = PointerOf(window);
    if (!captured && window->GetHandle() == lastHitWindow && lastHitCode != HTCLIENT)
        pointer = {nullptr, PointerOverFrame(lastHitCode)};
    TPointer& shown = ShownPointers()[native->WindowData().native];
    if (shown == pointer)
        return;
    shown = pointer;
    Host().SetPointer(native->WindowData().native, pointer.image.get(), pointer.system);
}

void ForgetPointer(TNativeId native)
{
    ShownPointers().erase(native);
}

void HandleMouse(const THostEvent& event, TWindow* native)
{
    using K = THostEvent::TKind;
    if (event.kind == K::MouseLeave) {
        Desktop().cursorInside = false;
        return;
    }
    // Places are the window tree's own: the host's may already be newer.
    TPoint screen = native ? native->WindowData().place.TopLeft() + event.position : event.screen;
    Desktop().cursor = screen;
    Desktop().cursorInside = true;
    if (event.kind == K::MouseDown || event.kind == K::MouseUp)
        NoteKeyState(ButtonKey(event.button), event.kind == K::MouseDown);

    if (event.kind != K::MouseWheel && HandleCapture(event, screen))
        return;
    TWindow* hit = native ? HitNative(*native, screen) : nullptr;
    if (!hit)
        return;
    if (IsBlocked(*TopLevelOf(hit))) {
        if (event.kind == K::MouseDown)
            SetActiveWindow(Desktop().modal);
        return;
    }
    TWindow* window = InputReceiver(hit);
    if (!window)
        return;
    HWND target = window->GetHandle();
    if (event.kind == K::MouseWheel) {
        window->SendMessage(WM_MOUSEWHEEL, static_cast<WPARAM>(event.value),
                            PackPoint(window->ScreenToClient(screen)));
        return;
    }
    if (event.kind == K::MouseDown) {
        ActivateByPress(*window, event);
        if (GetWindowPtr(target) != window)
            return;
    }
    uint code =
        window == hit ? static_cast<uint>(window->SendMessage(WM_NCHITTEST, 0, PackPoint(screen))) : HTCLIENT;
    if (GetWindowPtr(target) != window)
        return;
    lastHitWindow = target;
    lastHitCode = code;
    bool twice = event.kind == K::MouseDown && IsSecondPress(event, target);
    uint message = ClientMessage(event, twice);
    if (code == HTCLIENT)
        window->SendMessage(message, event.keys, PackPoint(window->ScreenToClient(screen)));
    else
        window->SendMessage(message - outsideClient, code, PackPoint(screen));
    UpdatePointer();
}

void ForgetInput()
{
    ReleaseKeys();
    lastPress = TPress();
    lastHitWindow = nullptr;
}
