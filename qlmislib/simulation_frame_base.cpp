#include "qlmislib/simulation_frame_base.h"

#include "qlmislib/simulation_window.h"
#include "winlib/draw/dc.h"
#include "winlib/window/desktop.h"

TSimulationFrameBase::TSimulationFrameBase() = default;
TSimulationFrameBase::~TSimulationFrameBase() = default;

void TSimulationFrameBase::Activate(bool on)
{
    if (on)
        ::SetActiveWindow(GetHandle());
}

bool TSimulationFrameBase::IsActive() const
{
    return IsWindow() && ::GetActiveWindow() == GetHandle();
}

bool TSimulationFrameBase::CanClose()
{
    return TWindow::CanClose() && !(simulationWindow_ && simulationWindow_->SaveOnClosing());
}

// The first tab stop among the visible, enabled descendants, depth first.
static TWindow* FirstTabStop(const TWindow& parent)
{
    constexpr uint reachable = WS_CHILD | WS_VISIBLE;
    for (TWindow* child : parent.WindowChildren()) {
        if ((child->Attr.Style & (reachable | WS_DISABLED)) != reachable || !child->IsWindow())
            continue;
        if (child->Attr.Style & WS_TABSTOP)
            return child;
        if (TWindow* const found = FirstTabStop(*child))
            return found;
    }
    return nullptr;
}

void TSimulationFrameBase::RestoreFocus()
{
    if (const HWND remembered = GetRememberedFocus(); remembered && IsActive()) {
        SetRememberedFocus(nullptr);
        if (::IsWindow(remembered))
            ::SetFocus(remembered);
        return;
    }
    TWindow* const first = simulationWindow_ ? FirstTabStop(*simulationWindow_) : nullptr;
    if (!first)
        return;
    if (IsActive()) {
        ::SetFocus(nullptr); // so that the child hears of it even if it had the focus
        ::SetFocus(first->GetHandle());
    } else {
        SetRememberedFocus(first->GetHandle());
    }
}

void TSimulationFrameBase::Paint(TDC& dc, bool, TRect& rect)
{
    if (!rect.IsNull())
        dc.FillRect(rect, TBrush(GetSysColor(COLOR_WINDOW)));
}

bool TSimulationFrameBase::Find(TEventInfo& e)
{
    using W = TSimulationFrameBase;
    static constexpr TResponse<W> table[] = {
        On<W, &W::EvMove>(WM_MOVE), On<W, &W::EvSysCommand>(WM_SYSCOMMAND),
        On<W, &W::EvNCActivate>(WM_NCACTIVATE), On<W, &W::EvSetFocus>(WM_SETFOCUS),
        On<W, &W::EvMouseMove>(WM_MOUSEMOVE)};
    return Lookup(e, this, table) || TFrameWindow::Find(e);
}

void TSimulationFrameBase::EvMove(TPoint&)
{
    if (simulationWindow_)
        simulationWindow_->MovePopups();
    DefaultProcessing();
}

// The system menu also carries commands of the simulation, below the system's own.
void TSimulationFrameBase::EvSysCommand(uint command, TPoint&)
{
    const uint id = command & 0xFFF0;
    if (id >= SC_SIZE)
        DefaultProcessing();
    else if (simulationWindow_)
        simulationWindow_->EvCommand(id, nullptr, 0);
}

bool TSimulationFrameBase::EvNCActivate(bool active)
{
    const bool result = DefaultProcessing() != 0;
    if (active && simulationWindow_)
        simulationWindow_->Activate();
    return result;
}

void TSimulationFrameBase::EvSetFocus(HWND lost)
{
    DefaultProcessing();
    DoSetFocus(lost);
}

void TSimulationFrameBase::DoSetFocus(HWND)
{
    if (simulationWindow_)
        simulationWindow_->Activate();
}

void TSimulationFrameBase::EvMouseMove(uint, TPoint&)
{
    DefaultProcessing();
    if (simulationWindow_ && !simulationWindow_->IsUserControlEnabled())
        simulationWindow_->PrintNoUserControl();
}
