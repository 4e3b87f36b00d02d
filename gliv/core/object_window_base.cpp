#include "gliv/core/host_window.h"
#include "gliv/core/region.h"
#include "winlib/window/desktop.h"

TObjWindowBase::TObjWindowBase(TObjWindow* parent, int id, TWindow* ownWindow, TObjWindow* window,
                               const TPoint& reference)
    : TObj(parent, id, window, reference), ownWindow_(ownWindow), parentObjWindow_(parent)
{
    if (parent)
        parent->RegisterChild(this);
}

TObjWindowBase::~TObjWindowBase()
{
    if (parentObjWindow_)
        std::erase(parentObjWindow_->childObjWindows_, this);
}

bool TObjWindowBase::IsGrayedNow() const
{
    return grayed_ || (objHost_ && objHost_->GetMode() & grayMode_);
}

bool TObjWindowBase::CanBeWorked() const
{
    return ownWindow_->IsWindowEnabled() && IsVisible();
}

void TObjWindowBase::Update_ParentsEnableWork_ForChildren()
{
    TObj::Update_ParentsEnableWork_ForChildren();
    for (size_t i = 0; i < childObjWindows_.size(); ++i)
        childObjWindows_[i]->Update_ParentsEnableWork(IsWorkEnabled() && AreParentsEnablingWork());
}

void TObjWindowBase::DoStepAll(TDC& dc)
{
    TObj::DoStepAll(dc);
    for (size_t i = 0; i < childObjWindows_.size(); ++i) {
        TObjWindowBase* const child = childObjWindows_[i];
        if (!child->IsVisible() || !child->GetObjWindow())
            continue;
        TObjDCPtr childDC(child);
        child->DoStepAll(*childDC);
    }
}

void TObjWindowBase::OnModeChange()
{
    TObj::OnModeChange();
    for (size_t i = 0; i < childObjWindows_.size(); ++i)
        childObjWindows_[i]->OnModeChange();
}

TObj* TObjWindowBase::GetObjWithId(int id)
{
    TObj* found = TObj::GetObjWithId(id);
    for (size_t i = 0; !found && i < childObjWindows_.size(); ++i)
        found = childObjWindows_[i]->GetObjWithId(id);
    return found;
}

// Before any window exists: those that the first mode does not show are made hidden.
void TObjWindowBase::HideChildrenInitially()
{
    for (size_t i = 0; i < childObjWindows_.size(); ++i) {
        TObjWindowBase* const child = childObjWindows_[i];
        uint& style = child->ownWindow_->Attr.Style;
        child->hiddenWithObject_ = !child->IsVisible();
        if (child->IsVisible() && style & WS_VISIBLE)
            child->HideChildrenInitially();
        else
            style &= ~WS_VISIBLE;
    }
    if (!parentObjWindow_)
        return;
    uint& style = ownWindow_->Attr.Style;
    style = IsGrayedNow() ? style | WS_DISABLED : style & ~WS_DISABLED;
}

void TObjWindowBase::HideIfNeed()
{
    if (!IsVisible()) {
        MoveFocusToNextTabItem();
        HideOwnWindow();
        return;
    }
    for (size_t i = 0; i < childObjWindows_.size(); ++i)
        childObjWindows_[i]->HideIfNeed();
}

void TObjWindowBase::ShowIfNeed()
{
    if (parentObjWindow_ && !ownWindow_->IsWindowVisible())
        ShowOwnWindow();
    for (size_t i = 0; i < childObjWindows_.size(); ++i)
        if (childObjWindows_[i]->IsVisible())
            childObjWindows_[i]->ShowIfNeed();
    if (IsGrayedNow())
        MoveFocusToNextTabItem();
    UpdateEnabled();
}

void TObjWindowBase::HideOwnWindow()
{
    hiddenWithObject_ = true;
    const bool wasSeen = ownWindow_->IsWindowVisible();
    ownWindow_->ShowWindow(SW_HIDE);
    if (!wasSeen || !parentObjWindow_)
        return;
    // What it covered may have changed without being drawn: the host draws nothing when the mode changes.
    const TRect place = ownWindow_->GetWindowRect();
    parentObjWindow_->InvalidateRect({parentObjWindow_->ScreenToClient(place.TopLeft()), place.Size()});
}

void TObjWindowBase::ShowOwnWindow()
{
    hiddenWithObject_ = false;
    ownWindow_->ShowWindow(SW_SHOWNOACTIVATE);
    InvalidateAll();
    ownWindow_->UpdateWindow();
    RestoreFocus();
}

// What was hidden may have changed without being drawn, also in the windows below.
void TObjWindowBase::InvalidateAll()
{
    ownWindow_->Invalidate();
    for (TObjWindowBase* child : childObjWindows_)
        child->InvalidateAll();
}

void TObjWindowBase::UpdateEnabled()
{
    const bool wasEnabled = ownWindow_->IsWindowEnabled();
    ownWindow_->EnableWindow(!IsGrayedNow());
    if (!wasEnabled && !IsGrayedNow())
        RestoreFocus();
}

void TObjWindowBase::EnableWork(bool on)
{
    const bool wasVisible = IsVisible();
    TObj::EnableWork(on);
    if (!ownWindow_->IsWindow())
        return;
    if (!IsVisible())
        MoveFocusToNextTabItem();
    if (IsVisible() == wasVisible)
        return;
    if (wasVisible) {
        HideOwnWindow();
        return;
    }
    CatchUp();
    ShowOwnWindow();
}

// While this window was hidden, the mode or the work of the objects in it may have changed, which moved no
// window then.
void TObjWindowBase::CatchUp()
{
    if (grayed_ || grayMode_ != modeNothing)
        UpdateEnabled();
    for (size_t i = 0; i < childObjWindows_.size(); ++i) {
        TObjWindowBase* const child = childObjWindows_[i];
        if (!child->IsVisible()) {
            child->HideOwnWindow();
            continue;
        }
        child->CatchUp();
        if (child->hiddenWithObject_)
            child->ShowOwnWindow();
    }
}

void TObjWindowBase::Gray(bool on)
{
    const bool wasGrayed = grayed_;
    grayed_ = on;
    if (!ownWindow_->IsWindow())
        return;
    if (IsGrayedNow())
        MoveFocusToNextTabItem();
    UpdateEnabled();
    if (wasGrayed && !IsGrayedNow())
        RestoreFocus();
}

void TObjWindowBase::RfGray(const TEvInfoBase* info)
{
    Gray(EvValue<bool>(info));
}

// Before the window is hidden or disabled: the focus must not stay in it.
void TObjWindowBase::MoveFocusToNextTabItem()
{
    const HWND self = ownWindow_->GetHandle();
    if (!parentObjWindow_ || !self)
        return;
    const HWND focus = parentObjWindow_->GetFocusChild();
    if (focus != self && !IsChild(self, focus))
        return;
    const HWND next = GetNextDlgTabItem(parentObjWindow_->GetHandle(), self);
    PassFocusTo(next == self ? nullptr : next);
}

// When a window appears or is enabled and none of its neighbours has the focus: the first that can take it.
void TObjWindowBase::RestoreFocus()
{
    if (!parentObjWindow_ || ::IsWindow(parentObjWindow_->GetFocusChild()))
        return;
    const TWindow* const first = parentObjWindow_->GetFirstTabChild();
    if (first && CanTakeFocus(first->GetHandle()))
        PassFocusTo(first->GetHandle());
}

// Null leaves it to the simulation. A control elsewhere in the simulation that the user is working with keeps
// the focus; the parent window then only remembers whose turn it is.
void TObjWindowBase::PassFocusTo(HWND neighbour)
{
    if (IsFocusElsewhere())
        parentObjWindow_->focusChild_ = neighbour;
    else
        parentObjWindow_->SetFocusChild(CanTakeFocus(neighbour) ? neighbour : nullptr);
}

bool TObjWindowBase::IsFocusElsewhere() const
{
    const TObjWindow* top = parentObjWindow_; // of the simulation or of the floating panel
    while (top->GetParentObjWindow() && top->Attr.Style & WS_CHILD)
        top = top->GetParentObjWindow();
    const HWND self = ownWindow_->GetHandle();
    const HWND focus = top->GetFocusChild();
    return focus != self && !IsChild(self, focus) && CanTakeFocus(focus);
}

bool TObjWindowBase::CanTakeFocus(HWND window) const
{
    for (const TWindow* w = GetWindowPtr(window); w && w != objHost_; w = w->WindowParent())
        if (!w->IsWindowEnabled())
            return false;
    return ::IsWindowVisible(window);
}
