#include "qlmislib/simulation_window.h"

#include "qlmislib/bitmaps.h"
#include "qlmislib/built_in_properties.h"
#include "qlmislib/popup_child.h"
#include "qlmislib/popup_commands.h"
#include "qlmislib/simulation_frame_base.h"
#include "winlib/window/desktop.h"

#include <algorithm>

TSimulationWindow* TSimulationWindow::active = nullptr;

TSimulationWindow::TSimulationWindow(int simResId, TModule* module) : simModule_(module), simResId_(simResId)
{
    TModule* const library = GetCursorsModule();
    TWindow::Init(nullptr, nullptr, library);
    builtIn_.push_back(std::make_unique<TSimTitleProperty>(this, 26200, library, true));
    builtIn_.push_back(std::make_unique<TSimIdProperty>(this, 26201, library, true));
    builtIn_.push_back(std::make_unique<TSimCopyrightProperty>(this, 26202, library, true));
    builtIn_.push_back(std::make_unique<TSimSizeProperty>(this, 26203, library, true));
    builtIn_.push_back(std::make_unique<TSimUserProperty>(this, 26204, library, true));
    builtIn_.push_back(std::make_unique<TSimWindowsProperty>(this, 26205, library, true));
}

TSimulationWindow::~TSimulationWindow()
{
    if (active == this)
        Deactivate();
    // Panels and controls still leave the lists below, so they go first.
    while (!WindowChildren().empty())
        delete WindowChildren().back();
}

void TSimulationWindow::SetupWindow()
{
    TWindow::SetupWindow();
    if (popups_.empty())
        return;
    Attr.AccelTable = POPUP_ACCELERATORS;
    if (!frame)
        return;
    TMenu& menu = frame->GetSystemMenu();
    if (menu.GetItemId(menu.GetItemCount() - 1) == CM_RESETPOPUPS)
        return;
    menu.AppendSeparator();
    menu.Append(CM_NEXTPOPUP, TmpString(IDS_NEXTPOPUP, GetCursorsModule()));
    menu.Append(CM_PREVPOPUP, TmpString(IDS_PREVPOPUP, GetCursorsModule()));
    menu.Append(CM_RESETPOPUPS, TmpString(IDS_RESETPOPUPS, GetCursorsModule()));
}

void TSimulationWindow::CleanupWindow()
{
    if (active == this)
        Deactivate();
    TWindow::CleanupWindow();
}

bool TSimulationWindow::Find(TEventInfo& e)
{
    using W = TSimulationWindow;
    static constexpr TResponse<W> table[] = {On<W, &W::EvEnable>(WM_ENABLE),
                                             On<W, &W::EvShowWindow>(WM_SHOWWINDOW),
                                             On<W, &W::EvMove>(WM_MOVE),
                                             OnCommand<W, &W::CmNextPopup>(CM_NEXTPOPUP),
                                             OnCommand<W, &W::CmPrevPopup>(CM_PREVPOPUP),
                                             OnCommand<W, &W::CmResetPopups>(CM_RESETPOPUPS)};
    return Lookup(e, this, table) || TWindow::Find(e);
}

void TSimulationWindow::CompleteProcess(const string& text)
{
    if (eventDevice)
        eventDevice->CompleteProcess(this, text);
}

void TSimulationWindow::FPChanged(int id, double value, bool final)
{
    if (eventDevice)
        eventDevice->FPChanged(this, id, value, final);
}

void TSimulationWindow::IPChanged(int id, short value, bool final)
{
    if (eventDevice)
        eventDevice->IPChanged(this, id, value, final);
}

void TSimulationWindow::PPChanged(int id, const TPoint& value, bool final)
{
    if (eventDevice)
        eventDevice->PPChanged(this, id, value, final);
}

void TSimulationWindow::BPChanged(int id, bool value, bool final)
{
    if (eventDevice)
        eventDevice->BPChanged(this, id, value, final);
}

void TSimulationWindow::SPChanged(int id, const string& value, bool final)
{
    if (eventDevice)
        eventDevice->SPChanged(this, id, value, final);
}

void TSimulationWindow::PrintHint(const string& text)
{
    if (hintDevice)
        hintDevice->PrintHint(text);
}

void TSimulationWindow::PrintNoUserControl()
{
    PrintHint(LoadStringA(IDS_NOUSERCONTROL, GetCursorsModule()));
}

void TSimulationWindow::ActivateExtendedHint(int id)
{
    if (hintDevice)
        hintDevice->ActivateExtendedHint(id, this);
}

void TSimulationWindow::Activate()
{
    if (active == this)
        return;
    TSimulationWindow* const before = active;
    active = this;
    if (before)
        before->OnActivate(false);
    OnActivate(true);
    if (frame && !frame->IsOrdinaryFrame())
        BringPopupsToTop();
}

void TSimulationWindow::Deactivate()
{
    TSimulationWindow* const before = active;
    active = nullptr;
    if (before)
        before->OnActivate(false);
}

void TSimulationWindow::UpdateActivation()
{
    if (active && !active->HasFocus())
        Deactivate();
}

bool TSimulationWindow::HasFocus() const
{
    if (frame && frame->IsActive())
        return true;
    const HWND focus = ::GetFocus();
    if (!focus)
        return false;
    const auto holdsFocus = [focus](const TWindow& window) {
        return focus == window.GetHandle() || ::IsChild(window.GetHandle(), focus);
    };
    return holdsFocus(*this) || std::any_of(popups_.begin(), popups_.end(),
                                            [&](const TPopupSWChild* popup) { return holdsFocus(*popup); });
}

void TSimulationWindow::Run(bool on)
{
    if (on == running_)
        return;
    running_ = on;
    OnRun(on);
}

void TSimulationWindow::EnableUserControl(bool on)
{
    userControl_ = on;
    EnableWindow(on);
    for (TPopupSWChild* popup : popups_)
        popup->UpdateEnableing();
    if (on && frame)
        frame->RestoreFocus();
    if (!userControl_)
        PrintNoUserControl();
}

// Whoever enables the window while the user has no control finds it disabled again.
void TSimulationWindow::EvEnable(bool)
{
    if (userControl_)
        DefaultProcessing();
    else
        EnableWindow(false);
}

void TSimulationWindow::ShowWindows(bool show)
{
    windowsShown_ = show;
    ShowWindow(show ? SW_SHOWNOACTIVATE : SW_HIDE);
    for (TPopupSWChild* popup : popups_)
        popup->UpdateVisibility();
    if (show && frame)
        frame->RestoreFocus();
}

void TSimulationWindow::ShowWindow(int command)
{
    TWindow::ShowWindow(windowsShown_ ? command : SW_HIDE);
}

void TSimulationWindow::EvShowWindow(bool show, uint)
{
    if (show && !windowsShown_)
        Attr.Style &= ~WS_VISIBLE; // it was about to appear
    else
        DefaultProcessing();
}

void TSimulationWindow::ShowPopups(bool show)
{
    popupsShown_ = show;
    for (TPopupSWChild* popup : popups_)
        popup->UpdateVisibility();
}

TSize TSimulationWindow::GetPopupSize(uint index) const
{
    return popups_[index]->GetClientRect().Size();
}

void TSimulationWindow::SetPopupPosition(uint index, const TPoint& position)
{
    popups_[index]->SetWindowPos(nullptr, position.x, position.y, 0, 0,
                                 SWP_NOSIZE | SWP_NOZORDER | SWP_NOACTIVATE);
}

void TSimulationWindow::BringPopupsToTop()
{
    TPopupSWChild* const activePopup = GetPopup(::GetActiveWindow());
    for (TPopupSWChild* popup : popups_)
        if (popup != activePopup)
            popup->SetWindowPos(nullptr, 0, 0, 0, 0, SWP_NOMOVE | SWP_NOSIZE | SWP_NOACTIVATE);
    if (activePopup)
        activePopup->SetWindowPos(nullptr, 0, 0, 0, 0, SWP_NOMOVE | SWP_NOSIZE);
}

void TSimulationWindow::MovePopups()
{
    for (TPopupSWChild* popup : popups_)
        popup->Move();
}

void TSimulationWindow::UpdatePopupsTitles()
{
    for (TPopupSWChild* popup : popups_)
        popup->UpdateTitle();
}

TPopupSWChild* TSimulationWindow::GetPopup(HWND window) const
{
    if (!window)
        return nullptr;
    const auto found = std::find_if(popups_.begin(), popups_.end(), [window](const TPopupSWChild* popup) {
        return popup->GetHandle() == window;
    });
    return found == popups_.end() ? nullptr : *found;
}

void TSimulationWindow::EvMove(TPoint&)
{
    DefaultProcessing();
    MovePopups();
}

void TSimulationWindow::ActivateNeighbour(const TPopupSWChild* from, int step)
{
    const int count = static_cast<int>(popups_.size());
    int i = step > 0 ? -1 : count;
    if (from)
        i = static_cast<int>(std::find(popups_.begin(), popups_.end(), from) - popups_.begin());
    for (i += step; i >= 0 && i < count; i += step)
        if (popups_[i]->IsWindowVisible()) {
            ::SetActiveWindow(popups_[i]->GetHandle());
            return;
        }
    if (from && frame)
        frame->Activate(true);
}

void TSimulationWindow::CmNextPopup()
{
    ActivateNeighbour(nullptr, 1);
}

void TSimulationWindow::CmPrevPopup()
{
    ActivateNeighbour(nullptr, -1);
}

void TSimulationWindow::CmResetPopups()
{
    for (TPopupSWChild* popup : popups_)
        popup->MoveToDefaultPos();
}

// Copies the pictures of the window and its visible children, each clipped to those around it.
static void CopyPictures(TDC& dc, const TWindow& window, const TPoint& at)
{
    dc.SaveDC();
    const TRect area(at, window.GetClientRect().Size());
    dc.IntersectClipRect(area);
    dc.BitBlt(area, TClientDC(window), TPoint());
    const TPoint corner = window.ClientToScreen(TPoint());
    for (const TWindow* child : window.WindowChildren())
        if (child->IsWindow() &&
            (child->Attr.Style & (WS_CHILD | WS_POPUP | WS_VISIBLE)) == (WS_CHILD | WS_VISIBLE))
            CopyPictures(dc, *child, at + child->ClientToScreen(TPoint()) - corner);
    dc.RestoreDC();
}

void TSimulationWindow::RenderView(TDC& dc, const TPoint& origin) const
{
    if (IsWindow())
        CopyPictures(dc, *this, origin);
}
