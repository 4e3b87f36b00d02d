#include "winlib/frames/frame_tracking.h"
#include "winlib/host/host.h"
#include "winlib/window/composing.h"
#include "winlib/window/panels.h"
#include "winlib/window/state.h"

// Places, sizes and the order of windows above each other.

namespace
{

// No picture is larger; what lies beyond is not drawn.
constexpr int maxSurfaceSide = 8192;

// Windows may follow things that fly away.
constexpr int farthestPlace = 1 << 28;

constexpr int captionHeight = 19;
constexpr int thickFrame = 4;
constexpr int dialogFrame = 3;
constexpr int thinBorder = 1;

bool StandsStill(const TWindow& window) // Attr keeps the normal place meanwhile
{
    return window.IsIconic() || window.IsZoomed();
}

TPoint ParentOrigin(const TWindow& window)
{
    const TWindow* around = WindowAround(window);
    return around ? ClientOrigin(*around) : TPoint();
}

std::vector<TWindow*>* StackOf(TWindow& window)
{
    TWindowData& data = window.WindowData();
    switch (data.kind) {
    case TWindowKind::Child:
        return data.parent ? &data.parent->WindowData().stack : nullptr;
    case TWindowKind::Panel: {
        TWindow* native = data.parent ? NativeOf(data.parent) : nullptr;
        return native ? &native->WindowData().panels : nullptr;
    }
    default:
        return &Desktop().natives;
    }
}

void TellPlace(TWindow& window, bool moved, bool sized)
{
    HWND handle = window.GetHandle();
    if (moved) {
        TPoint client = window.WindowData().place.TopLeft() + window.WindowData().client.TopLeft();
        window.SendMessage(WM_MOVE, 0, PackPoint(client));
    }
    if (sized && GetWindowPtr(handle) == &window)
        TellSize(window);
}

} // namespace

void TellSize(TWindow& window)
{
    uint state = window.IsIconic() ? SIZE_MINIMIZED : window.IsZoomed() ? SIZE_MAXIMIZED : SIZE_RESTORED;
    TSize inside = window.GetClientRect().Size();
    window.SendMessage(WM_SIZE, state, PackPoint(inside.cx, inside.cy));
}

void AdjustWindowRect(TRect& rect, uint style, bool menu)
{
    bool caption = (style & WS_CAPTION) == WS_CAPTION;
    int border = style & WS_THICKFRAME                   ? thickFrame
                 : caption || (style & WS_DLGFRAME) != 0 ? dialogFrame
                 : style & WS_BORDER                     ? thinBorder
                                                         : 0;
    rect = rect.InflatedBy(border, border);
    if (caption)
        rect.top -= captionHeight;
    if (menu)
        rect.top -= captionHeight;
}

int GetSystemMetrics(TUIMetric metric)
{
    switch (metric) {
    case TUIMetric::CxScreen:
    case TUIMetric::CyScreen: {
        TSize size = Host().Screens().front().Size();
        return metric == TUIMetric::CxScreen ? size.cx : size.cy;
    }
    case TUIMetric::CyCaption:
        return captionHeight;
    case TUIMetric::CxBorder:
    case TUIMetric::CyBorder:
        return thinBorder;
    default:
        return thickFrame;
    }
}

TRect RoomForMainWindows()
{
    constexpr int titleBar = 32;
    const TRect area = Host().WorkArea();
    return {area.left + thickFrame, area.top + titleBar, area.right - thickFrame, area.bottom - thickFrame};
}

TPoint ClientOrigin(const TWindow& window)
{
    const TWindowData& data = window.WindowData();
    return ParentOrigin(window) + data.place.TopLeft() + data.client.TopLeft();
}

TRect TWindow::GetClientRect() const
{
    const TWindowData& data = *windowData_;
    if (data.handle)
        return {TPoint(), data.client.Size()};
    return Attr.W == CW_USEDEFAULT || Attr.H == CW_USEDEFAULT ? TRect() : TRect(0, 0, Attr.W, Attr.H);
}

TRect TWindow::GetWindowRect() const
{
    const TWindowData& data = *windowData_;
    if (data.handle)
        return data.place.OffsetBy(ParentOrigin(*this));
    if (Attr.X == CW_USEDEFAULT || Attr.Y == CW_USEDEFAULT)
        return GetClientRect();
    return GetClientRect().OffsetBy(Attr.X, Attr.Y);
}

TPoint TWindow::ClientToScreen(const TPoint& p) const
{
    return p + ClientOrigin(*this);
}

TPoint TWindow::ScreenToClient(const TPoint& p) const
{
    return p - ClientOrigin(*this);
}

TSize ClampedSize(TWindow& window, TSize wished)
{
    wished = {std::clamp(wished.cx, 0, farthestPlace), std::clamp(wished.cy, 0, farthestPlace)};
    if (!window.WindowData().frame)
        return wished;
    MINMAXINFO info = AskMinMaxInfo(*window.WindowData().frame);
    return {std::max(std::min(wished.cx, info.ptMaxTrackSize.cx), info.ptMinTrackSize.cx),
            std::max(std::min(wished.cy, info.ptMaxTrackSize.cy), info.ptMinTrackSize.cy)};
}

TRect ClientAreaFor(TWindow& window, const TSize& outer)
{
    TRect whole(TPoint(), outer);
    TRect client = whole;
    window.SendMessage(WM_NCCALCSIZE, 0, reinterpret_cast<LPARAM>(&client));
    client.left = std::clamp(client.left, 0, whole.right);
    client.top = std::clamp(client.top, 0, whole.bottom);
    client.right = std::clamp(client.right, client.left, whole.right);
    client.bottom = std::clamp(client.bottom, client.top, whole.bottom);
    return client;
}

void ResizeSurface(TWindow& window)
{
    TWindowData& data = window.WindowData();
    data.client = ClientAreaFor(window, data.place.Size());
    if (!data.surface)
        return; // the handler has ended the window
    data.surface->Resize(
        {std::min(data.place.Width(), maxSurfaceSide), std::min(data.place.Height(), maxSurfaceSide)});
}

namespace
{

void ShiftPanels(TWindow& native, const TPoint& by)
{
    for (TWindow* panel : native.WindowData().panels) {
        panel->WindowData().place = panel->WindowData().place.OffsetBy(by);
        panel->Attr.X += by.x;
        panel->Attr.Y += by.y;
    }
}

enum class TFrom { Program, Host };

void Place(TWindow& window, const TRect& outer, TFrom from)
{
    TWindowData& data = window.WindowData();
    TRect old = data.place;
    if (!data.handle || outer == old)
        return;
    bool moved = outer.TopLeft() != old.TopLeft();
    bool sized = outer.Size() != old.Size();

    ExposeWindow(window);
    data.place = outer;
    if (sized) {
        ResizeSurface(window);
        window.Invalidate();
        PaintFrameSoon(window);
    }
    ExposeWindow(window);
    if (data.IsNative()) {
        if (moved)
            ShiftPanels(window, outer.TopLeft() - old.TopLeft());
        if (from == TFrom::Program)
            Host().PlaceNative(data.native, outer);
    }
    TellPlace(window, moved, sized);
}

} // namespace

void PlaceWindow(TWindow& window, const TRect& outer)
{
    Place(window, outer, TFrom::Program);
}

void HostPlaced(TWindow& native, const TRect& canvas)
{
    if (native.IsIconic())
        return;
    if (!StandsStill(native)) {
        native.Attr.X = canvas.left;
        native.Attr.Y = canvas.top;
        native.Attr.W = canvas.Width();
        native.Attr.H = canvas.Height();
    }
    Place(native, canvas, TFrom::Host);
}

void FrameChanged(TWindow& window)
{
    TWindowData& data = window.WindowData();
    if (!data.handle)
        return;
    TRect old = data.client;
    data.client = ClientAreaFor(window, data.place.Size());
    PaintFrameSoon(window);
    if (old == data.client)
        return;
    ExposeWindow(window);
    window.Invalidate();
    TellPlace(window, false, old.Size() != data.client.Size());
}

void TWindow::SetWindowPos(HWND after, int x, int y, int w, int h, uint flags)
{
    TWindowData& data = *windowData_;
    HWND self = data.handle;
    if (!self) {
        if (!(flags & SWP_NOMOVE)) {
            Attr.X = x;
            Attr.Y = y;
        }
        if (!(flags & SWP_NOSIZE)) {
            Attr.W = w;
            Attr.H = h;
        }
        return;
    }
    TPoint corner = data.place.TopLeft();
    if (!(flags & SWP_NOMOVE))
        corner = {std::clamp(x, -farthestPlace, farthestPlace), std::clamp(y, -farthestPlace, farthestPlace)};
    TSize size = flags & SWP_NOSIZE ? data.place.Size() : ClampedSize(*this, {w, h});
    if (GetWindowPtr(self) != this)
        return;
    if (!StandsStill(*this)) {
        Attr.X = corner.x;
        Attr.Y = corner.y;
        Attr.W = size.cx;
        Attr.H = size.cy;
    }
    // A panel that is only moved or sized leaves the activation where it is.
    bool onlyOrder = (flags & SWP_NOMOVE) && (flags & SWP_NOSIZE);
    bool mayActivate = data.kind == TWindowKind::Main || data.kind == TWindowKind::Dialog ||
                       (data.kind == TWindowKind::Panel && onlyOrder);
    if (!(flags & SWP_NOZORDER))
        RaiseInStack(*this, after);
    PlaceWindow(*this, {corner, size});

    auto alive = [this, self] { return GetWindowPtr(self) == this; };
    if (alive() && (flags & SWP_SHOWWINDOW))
        ShowWindow(SW_SHOWNOACTIVATE);
    if (alive() && (flags & SWP_HIDEWINDOW))
        ShowWindow(SW_HIDE);

    if (alive() && !(flags & (SWP_NOZORDER | SWP_NOACTIVATE)) && !after && mayActivate && IsWindowVisible())
        SetActiveWindow(self);
}

void TWindow::MoveWindow(const TRect& outer, bool)
{
    SetWindowPos(nullptr, outer.left, outer.top, outer.Width(), outer.Height(),
                 SWP_NOZORDER | SWP_NOACTIVATE);
}

void TWindow::BringWindowToTop()
{
    SetWindowPos(nullptr, 0, 0, 0, 0, SWP_NOMOVE | SWP_NOSIZE);
}

void LeaveStack(TWindow& window)
{
    if (std::vector<TWindow*>* stack = StackOf(window))
        std::erase(*stack, &window);
}

void RaiseInStack(TWindow& window, HWND below)
{
    std::vector<TWindow*>* stack = StackOf(window);
    if (!stack || below == window.GetHandle())
        return;
    auto place = std::find(stack->begin(), stack->end(), below ? GetWindowPtr(below) : nullptr);
    if (place == stack->end() && !stack->empty() && stack->back() == &window)
        return;
    ExposeWindow(window);
    std::erase(*stack, &window);
    place = std::find(stack->begin(), stack->end(), below ? GetWindowPtr(below) : nullptr);
    stack->insert(place, &window);
    ExposeWindow(window);
    if (window.WindowData().frame)
        for (TWindow* panel : PanelsOfFrame(window))
            ExposeWindow(*panel);
    if (window.WindowData().IsNative() && stack->back() == &window && window.IsWindowVisible())
        Host().RaiseNative(window.WindowData().native, false);
}
