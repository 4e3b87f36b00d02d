#include "winlib/window/state.h"

#include <mutex>

namespace
{

// Written by the user-interface thread under the lock, so that this thread reads without it.
struct THandleTable {
    std::mutex mutex;
    std::vector<TWindow*> windows = std::vector<TWindow*>(16, nullptr); // small numbers stay free for wishes
};

// Never destroyed: windows may end after the statics do.
THandleTable& Table()
{
    static auto* table = new THandleTable;
    return *table;
}

} // namespace

TDesktopState& Desktop()
{
    static auto* state = new TDesktopState;
    return *state;
}

HWND RegisterWindow(TWindow& window)
{
    THandleTable& table = Table();
    std::lock_guard lock(table.mutex);
    table.windows.push_back(&window);
    return reinterpret_cast<HWND>(table.windows.size() - 1);
}

void ForgetHandle(HWND handle)
{
    THandleTable& table = Table();
    std::lock_guard lock(table.mutex);
    table.windows[reinterpret_cast<std::size_t>(handle)] = nullptr;
}

bool IsWindowFromAnyThread(HWND handle)
{
    THandleTable& table = Table();
    std::lock_guard lock(table.mutex);
    auto number = reinterpret_cast<std::size_t>(handle);
    return number < table.windows.size() && table.windows[number];
}

TWindow* GetWindowPtr(HWND window)
{
    const std::vector<TWindow*>& windows = Table().windows;
    auto number = reinterpret_cast<std::size_t>(window);
    return number < windows.size() ? windows[number] : nullptr;
}

bool IsWindow(HWND window)
{
    return GetWindowPtr(window) != nullptr;
}

bool LiesIn(HWND window, HWND ancestor)
{
    for (TWindow* w = GetWindowPtr(window); w; w = WindowAround(*w))
        if (w->GetHandle() == ancestor)
            return true;
    return false;
}

bool IsChild(HWND ancestor, HWND window)
{
    return window != ancestor && LiesIn(window, ancestor);
}

HWND GetParent(HWND window)
{
    TWindow* w = GetWindowPtr(window);
    return w && w->WindowData().parent ? w->WindowData().parent->GetHandle() : nullptr;
}

TWindow* TopLevelOf(TWindow* window)
{
    TWindow* top = nullptr;
    for (; window; window = WindowAround(*window))
        top = window;
    return top;
}

TWindow* OwnerTopLevel(TWindow& topLevel)
{
    TWindow* owner = TopLevelOf(topLevel.WindowData().parent);
    return owner && owner->IsWindow() ? owner : nullptr;
}

TWindow* NativeOf(TWindow* window)
{
    TWindow* top = TopLevelOf(window);
    while (top && !top->WindowData().IsNative())
        top = TopLevelOf(top->WindowData().parent);
    return top;
}

TWindow* WindowOfNative(TNativeId native)
{
    for (TWindow* window : Desktop().natives)
        if (window->WindowData().native == native)
            return window;
    return nullptr;
}

bool IsWindowEnabled(HWND window)
{
    TWindow* w = GetWindowPtr(window);
    return w && w->IsWindowEnabled();
}

bool IsWindowVisible(HWND window)
{
    TWindow* w = GetWindowPtr(window);
    return w && w->IsWindowVisible();
}
