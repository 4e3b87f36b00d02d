#include "winlib/window/painting.h"

#include "winlib/draw/dc.h"
#include "winlib/draw/target.h"
#include "winlib/window/composing.h"
#include "winlib/window/state.h"

#include <deque>

// When windows are painted, and where drawing for them goes.

namespace
{

std::deque<HWND>& PaintQueue()
{
    static auto* queue = new std::deque<HWND>;
    return *queue;
}

// The brush of windows whose class names none.
const TBrush& ClassBrush()
{
    static auto* brush = new TBrush(TColor::White);
    return *brush;
}

void Erase(TWindow& window, const TRect& damaged)
{
    const TWindowData& data = window.WindowData();
    if (data.hasBackground) {
        if (data.background != TColor::Transparent)
            TClientDC(window).FillRect(damaged, TBrush(data.background));
        return;
    }
    WNDCLASS windowClass;
    windowClass.hbrBackground = ClassBrush().GetHandle();
    window.GetWindowClass(windowClass);
    if (windowClass.hbrBackground)
        TClientDC(window).FillRect(damaged, TBrush(windowClass.hbrBackground));
}

// The frame first, then the inside. A handler that takes nothing has painted all the same.
void PaintNow(TWindow& window)
{
    TWindowData& data = window.WindowData();
    HWND self = data.handle;
    data.paintQueued = false;
    if (data.frameDamaged) {
        data.frameDamaged = false;
        if (data.client != TRect(TPoint(), data.place.Size()))
            window.SendMessage(WM_NCPAINT);
        if (GetWindowPtr(self) != &window)
            return;
    }
    if (data.damaged.IsEmpty())
        return;
    data.paintTaken = false;
    window.SendMessage(WM_PAINT);
    if (GetWindowPtr(self) == &window && !data.paintTaken) {
        data.damaged = TRect();
        data.eraseDamaged = false;
    }
}

void UpdateTree(TWindow& window)
{
    HWND self = window.GetHandle();
    PaintNow(window);
    if (GetWindowPtr(self) != &window)
        return;
    std::vector<HWND> children;
    for (TWindow* child : window.WindowData().stack)
        children.push_back(child->GetHandle());
    for (HWND handle : children)
        if (TWindow* child = GetWindowPtr(handle); child && HasStyle(*child, WS_VISIBLE))
            UpdateTree(*child);
}

bool WantsPaint(const TWindowData& data)
{
    return data.frameDamaged || !data.damaged.IsEmpty();
}

} // namespace

void QueuePaint(TWindow& window)
{
    TWindowData& data = window.WindowData();
    if (data.paintQueued || !data.handle)
        return;
    data.paintQueued = true;
    PaintQueue().push_back(data.handle);
}

void QueuePaints(TWindow& root)
{
    if (WantsPaint(root.WindowData()))
        QueuePaint(root);
    for (TWindow* child : root.WindowData().stack)
        QueuePaints(*child);
}

// A hidden window keeps its request and queues again when it appears.
static TWindow* NextToPaint()
{
    std::deque<HWND>& queue = PaintQueue();
    while (!queue.empty()) {
        TWindow* window = GetWindowPtr(queue.front());
        if (window && window->WindowData().paintQueued && window->IsWindowVisible())
            return window;
        if (window)
            window->WindowData().paintQueued = false;
        queue.pop_front();
    }
    return nullptr;
}

bool IsPaintWaiting()
{
    return NextToPaint() != nullptr;
}

bool PaintNext()
{
    TWindow* window = NextToPaint();
    if (!window)
        return false;
    PaintQueue().pop_front();
    PaintNow(*window);
    return true;
}

void PaintFrameSoon(TWindow& window)
{
    window.WindowData().frameDamaged = true;
    QueuePaint(window);
}

void TWindow::Invalidate(bool erase)
{
    InvalidateRect(GetClientRect(), erase);
}

void TWindow::InvalidateRect(const TRect& client, bool erase)
{
    TWindowData& data = *windowData_;
    TRect inside = client & GetClientRect();
    if (!data.handle || inside.IsEmpty())
        return;
    data.damaged |= inside;
    data.eraseDamaged |= erase;
    QueuePaint(*this);
}

void TWindow::UpdateWindow()
{
    HWND self = GetHandle();
    if (!self || !IsWindowVisible())
        return;
    bool native = windowData_->IsNative();
    UpdateTree(*this);
    if (native)
        ShowPictures();
}

void TWindow::Paint(TDC&, bool, TRect&) {}

void TWindow::GetWindowClass(WNDCLASS&) {}

void TWindow::SetBkgndColor(TColor color)
{
    windowData_->background = color;
    windowData_->hasBackground = true;
}

TRect BeginPaint(TWindow& window)
{
    TWindowData& data = window.WindowData();
    TRect damaged = data.damaged & window.GetClientRect();
    bool erase = data.eraseDamaged && !damaged.IsEmpty();
    data.damaged = TRect();
    data.eraseDamaged = false;
    data.paintTaken = true;
    if (erase)
        Erase(window, damaged);
    return damaged;
}

TDrawTarget ClientTarget(HWND handle)
{
    TWindow* window = GetWindowPtr(handle);
    if (!window)
        return {};
    const TWindowData& data = window->WindowData();
    return {data.surface, data.client.TopLeft(), data.client};
}

TDrawTarget WholeWindowTarget(HWND handle)
{
    TWindow* window = GetWindowPtr(handle);
    if (!window)
        return {};
    const TWindowData& data = window->WindowData();
    return {data.surface, {}, TRect(TPoint(), data.place.Size())};
}
