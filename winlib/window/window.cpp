#include "winlib/window/window.h"

#include "winlib/host/host.h"
#include "winlib/loop/application.h"
#include "winlib/loop/timers.h"
#include "winlib/window/composing.h"
#include "winlib/window/state.h"

#include <exception>

// The life of a window, from its constructor to the end of its object.

namespace
{

TNativeId lastNative = 0; // numbers are never used again

TWindowKind KindFor(TWindow& window)
{
    const TWindowData& data = window.WindowData();
    if (data.wishedKind != TWindowKind::Automatic)
        return data.wishedKind;
    if (HasStyle(window, WS_CHILD) && data.parent)
        return TWindowKind::Child;
    if (data.parent && data.parent->IsWindow() && NativeOf(data.parent))
        return TWindowKind::Panel;
    return (window.Attr.Style & WS_CAPTION) == WS_CAPTION ? TWindowKind::Main : TWindowKind::Dialog;
}

void SettleWishes(TWindow& window)
{
    TWindowAttr& attr = window.Attr;
    TRect screen = Host().Screens().front();
    bool topLevel = window.WindowData().IsTopLevel();
    if (attr.W == CW_USEDEFAULT)
        attr.W = topLevel ? screen.Width() * 3 / 4 : 0;
    if (attr.H == CW_USEDEFAULT)
        attr.H = topLevel ? screen.Height() * 3 / 4 : 0;
    TSize size = ClampedSize(window, {attr.W, attr.H});
    attr.W = size.cx;
    attr.H = size.cy;
    if (attr.X == CW_USEDEFAULT)
        attr.X = topLevel ? screen.left + (screen.Width() - attr.W) / 2 : 0;
    if (attr.Y == CW_USEDEFAULT)
        attr.Y = topLevel ? screen.top + (screen.Height() - attr.H) / 2 : 0;
}

void CreateNative(TWindow& window)
{
    TWindowData& data = window.WindowData();
    data.native = ++lastNative;
    Desktop().natives.push_back(&window);
    TNativeSpec spec;
    spec.kind = data.kind == TWindowKind::Main     ? TNativeKind::Main
                : data.kind == TWindowKind::Splash ? TNativeKind::Splash
                                                   : TNativeKind::Dialog;
    TWindow* owner = data.parent ? NativeOf(data.parent) : nullptr;
    spec.owner = owner ? owner->WindowData().native : 0;
    spec.title = data.caption;
    spec.canvas = data.place;
    Host().CreateNative(data.native, spec);
}

void EnterTree(TWindow& window)
{
    TWindowData& data = window.WindowData();
    switch (data.kind) {
    case TWindowKind::Child:
        data.parent->WindowData().stack.push_back(&window);
        break;
    case TWindowKind::Panel:
        NativeOf(data.parent)->WindowData().panels.push_back(&window);
        break;
    default:
        CreateNative(window);
    }
}

TWindow* AnyLivingChild(const TWindowData& data)
{
    if (!data.stack.empty())
        return data.stack.back();
    for (TWindow* child : data.children)
        if (child->IsWindow())
            return child;
    return data.panels.empty() ? nullptr : data.panels.back();
}

// Ends the handle and everything that hangs on it, without a word to anybody.
void EndHandle(TWindow& window)
{
    TWindowData& data = window.WindowData();
    while (TWindow* child = AnyLivingChild(data))
        EndHandle(*child);
    HWND handle = data.handle;
    if (Desktop().capture == handle)
        Desktop().capture = nullptr;
    if (Desktop().focus == handle)
        Desktop().focus = nullptr;
    if (Desktop().active == handle)
        Desktop().active = nullptr;
    ExposeWindow(window);
    LeaveStack(window);
    KillTimersOf(handle);
    if (data.native) {
        ForgetPicture(data.native);
        ForgetPointer(data.native);
        if (Desktop().hostActive == data.native)
            Desktop().hostActive = 0;
        Host().DestroyNative(data.native);
        data.native = 0;
    }
    ForgetHandle(handle);
    data.handle = nullptr;
    data.surface.reset();
    data.shown = false;
    data.paintQueued = false;
    data.isBeginning = false;
    data.isEnding = false;
    data.isHiding = false;
    if (data.deleteOnClose)
        TLoop::Instance().LateDelete(&window);
}

} // namespace

TWindow::TWindow() : windowData_(std::make_unique<TWindowData>()) {}

TWindow::~TWindow()
{
    TWindowData& data = *windowData_;
    data.deleteOnClose = false;
    if (data.handle && !data.isEnding) {
        try {
            TWindow::Destroy();
        } catch (...) { // a destructor has nobody to tell
        }
    }
    while (!data.children.empty())
        delete data.children.back();
    if (data.handle)
        EndHandle(*this);
    ReleaseChild(*this);
    TLoop::Instance().ForgetLateDelete(this);
}

void TWindow::Init(TWindow* parent, const char* title, TModule* module)
{
    TWindowData& data = *windowData_;
    if (parent)
        AdoptWindow(*parent, *this);
    if (title && *title)
        data.caption = title;
    if (module)
        data.module = module;
}

void ReleaseChild(TWindow& child)
{
    TWindowData& data = child.WindowData();
    if (!data.parent)
        return;
    if (data.handle)
        ExposeWindow(child);
    TWindowData& parent = data.parent->WindowData();
    std::erase(parent.children, &child);
    if (parent.clientWindow == &child)
        parent.clientWindow = nullptr;
    if (data.handle)
        LeaveStack(child);
    data.parent = nullptr;
    data.triedBy = nullptr;
}

void AdoptWindow(TWindow& parent, TWindow& child)
{
    if (child.WindowData().parent == &parent)
        return; // it keeps its first place
    ReleaseChild(child);
    child.WindowData().parent = &parent;
    parent.WindowData().children.push_back(&child);
}

bool TWindow::Create()
{
    TWindowData& data = *windowData_;
    if (data.handle)
        return true;
    data.kind = KindFor(*this);
    if (!data.IsTopLevel() && !(data.parent && data.parent->IsWindow()))
        return false;
    if (data.parent)
        data.triedBy = data.parent->GetHandle();

    HWND self = data.handle = RegisterWindow(*this);
    data.isBeginning = true;
    DefWindowProc({self, WM_NCCREATE, 0, 0});
    SettleWishes(*this);
    data.place = {TPoint(Attr.X, Attr.Y), TSize(Attr.W, Attr.H)};
    EnterTree(*this);
    data.surface = std::make_shared<TSurface>(TSize());
    ResizeSurface(*this);
    if (GetWindowPtr(self) != this)
        return false;
    Invalidate();
    PaintFrameSoon(*this);

    try {
        SetupWindow();
        if (GetWindowPtr(self) == this && data.frame)
            TellSize(*this);
        if (GetWindowPtr(self) != this)
            return false;
        data.isBeginning = false;
        if (HasStyle(*this, WS_VISIBLE))
            Appear(*this, data.kind == TWindowKind::Main || data.kind == TWindowKind::Dialog);
    } catch (...) {
        std::exception_ptr failure = std::current_exception();
        if (GetWindowPtr(self) == this) {
            try {
                Destroy();
            } catch (...) { // the first failure tells more
            }
        }
        std::rethrow_exception(failure);
    }
    return GetWindowPtr(self) == this;
}

// Runs several times on joined classes: what was tried once is left alone.
void TWindow::SetupWindow()
{
    HWND self = GetHandle();
    auto next = [this, self]() -> TWindow* {
        for (TWindow* child : windowData_->children)
            if (!child->IsWindow() && child->WindowData().triedBy != self &&
                child->WindowData().createdWithParent)
                return child;
        return nullptr;
    };
    while (self && GetWindowPtr(self) == this) {
        TWindow* child = next();
        if (!child)
            return;
        child->WindowData().triedBy = self;
        child->Create();
    }
}

void TWindow::CleanupWindow() {}

void TWindow::Destroy(int result)
{
    TWindowData& data = *windowData_;
    HWND self = data.handle;
    if (!self || data.isEnding)
        return;
    data.isEnding = true;
    data.result = result;

    // Every handler may throw, and may delete this object: the end is carried through all the same.
    std::exception_ptr failure;
    auto alive = [this, self] { return GetWindowPtr(self) == this; };
    auto attempt = [&failure, &alive](auto&& work) {
        if (!alive())
            return;
        try {
            work();
        } catch (...) {
            if (!failure)
                failure = std::current_exception();
        }
    };

    bool hadFocus = LiesIn(Desktop().focus, self);
    HWND parent = data.parent ? data.parent->GetHandle() : nullptr;
    bool isChild = !data.IsTopLevel();
    attempt([this] { GiveUpInput(*this); });
    attempt([this] { SendMessage(WM_DESTROY); });
    attempt([this] { CleanupWindow(); });
    while (alive()) {
        TWindow* child = AnyLivingChild(data);
        if (!child)
            break;
        HWND childHandle = child->GetHandle();
        attempt([child] { child->Destroy(); });
        if (alive() && GetWindowPtr(childHandle) == child)
            EndHandle(*child); // it refused, or is being destroyed further out
    }
    if (alive() && isChild && data.frame)
        attempt([&] { ::SendMessage(parent, WM_MDIDESTROY, reinterpret_cast<WPARAM>(self)); });
    if (alive())
        EndHandle(*this);

    // The object may be gone from here on.
    try {
        TWindow* above = isChild ? GetWindowPtr(parent) : nullptr;
        if (above && !above->WindowData().isEnding)
            above->DefWindowProc({parent, WM_CHILDSHOWN, reinterpret_cast<WPARAM>(self), 0});
        TWindow* active = GetWindowPtr(Desktop().active);
        if (hadFocus && isChild && !Desktop().focus && active && !active->WindowData().isEnding)
            ::SetFocus(Desktop().active);
    } catch (...) {
        if (!failure)
            failure = std::current_exception();
    }
    if (failure)
        std::rethrow_exception(failure);
}

bool TWindow::CanClose()
{
    return true;
}

void TWindow::CloseWindow(int result)
{
    if (GetHandle() && CanClose())
        Destroy(result);
}

void TWindow::DeleteOnClose(bool on)
{
    windowData_->deleteOnClose = on;
}

HWND TWindow::GetHandle() const
{
    return windowData_->handle;
}

TModule* TWindow::GetModule() const
{
    for (const TWindow* w = this; w; w = w->windowData_->parent)
        if (w->windowData_->module)
            return w->windowData_->module;
    return nullptr;
}

void TWindow::SetModule(TModule* module)
{
    windowData_->module = module;
}

TWindow* TWindow::WindowParent() const
{
    return windowData_->parent;
}

const std::vector<TWindow*>& TWindow::WindowChildren() const
{
    return windowData_->children;
}

const string& TWindow::GetCaption() const
{
    return windowData_->caption;
}

void TWindow::SetCaption(const string& caption)
{
    if (GetHandle())
        SendMessage(WM_SETTEXT, 0, reinterpret_cast<LPARAM>(caption.c_str()));
    else
        windowData_->caption = caption;
}

const char* TWindow::GetClassName()
{
    return "TWindow";
}
