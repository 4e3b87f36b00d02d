#include "gliv/core/host_window.h"

#include "gliv/core/region.h"
#include "qlmislib/colours.h"
#include "qlmislib/resources.h"
#include "qlmislib/simulation_frame_base.h"
#include "winlib/values/flag_guard.h"
#include "winlib/window/desktop.h"

constinit const TSize THostWindow::maxSize{400, 380};

THostWindow::THostWindow(int simResId, const TSize& size, TModule* module)
    : TSimulationWindow(simResId, module), TObjWindow(nullptr, simResId, TRect(TPoint(), size), TPoint()),
      controlColor_(GetSysColor(COLOR_WINDOW)), controlBrush_(controlColor_), hostSize_(size)
{
    objHost_ = this;
    SetHint(simResId);
    SetBkColor(TColour::host);
}

// All objects go while the host is whole: they ask it for its mode.
THostWindow::~THostWindow()
{
    closing_ = true;
    try {
        DeleteChildWindows();
    } catch (...) { // a destructor has nobody to tell
    }
    DeleteChildRgns();
}

bool THostWindow::Create()
{
    if (!IsWindow())
        HideChildrenInitially();
    return TObjWindow::Create();
}

void THostWindow::SetupWindow()
{
    TObjWindow::SetupWindow();
    TSimulationWindow::SetupWindow();
}

void THostWindow::CleanupWindow()
{
    closing_ = true;
    TSimulationWindow::CleanupWindow();
    TObjWindow::CleanupWindow();
}

bool THostWindow::Find(TEventInfo& e)
{
    return TSimulationWindow::Find(e) || TObjWindow::Find(e);
}

void THostWindow::RegisterEvHandler(TEvHandlerBase* handler)
{
    allEvHandlers_.emplace_back(handler);
}

// A step may open a message box, whose loop brings the next tick: that one is left out.
void THostWindow::DoStep(int ticks)
{
    if (stepping_)
        return;
    const TFlagGuard stepping(stepping_);
    tickCount_ = ticks;
    TObjDCPtr dc(this);
    DoStepAll(*dc);
    RenewHint();
    PerformSetMode();
}

void THostWindow::RenewHint()
{
    if (!underMouse || underMouse->GetHost() != this || !underMouse->IsWindow())
        return;
    const TPoint mouse = GetCursorPos();
    if (WindowFromPoint(mouse) != underMouse->GetHandle())
        return;
    hintWanted_ = true;
    underMouse->Help(underMouse->ScreenToClient(mouse) - underMouse->refPoint);
}

void THostWindow::SetMode(TMode mode)
{
    requestedMode_ = mode;
    if (GetSetupNumber() == 0)
        mode_ = mode;
}

void THostWindow::PerformSetMode()
{
    if (requestedMode_ == mode_)
        return;
    previousMode_ = mode_;
    mode_ = requestedMode_;
    OnModeChange();
    HideIfNeed();
    ShowIfNeed();
}

void THostWindow::CompleteProcess(int nameId)
{
    CompleteProcess(LoadName(nameId, GetSimModule()));
}

int THostWindow::GetParentIdOf(int id)
{
    const TObj* const object = GetObjWithId(id);
    return object && object->GetParentObj() ? object->GetParentObj()->GetId() : 0;
}

// The focus of the simulation goes to the window, or will when the frame becomes active. Without one the host
// takes it.
bool THostWindow::KeepFocus(HWND window)
{
    if (!window)
        window = GetHandle();
    if (!frame)
        return true;
    if (frame->IsActive())
        ::SetFocus(window);
    else
        frame->HoldFocusHWnd(window, nullptr);
    return true;
}
