#include "qlmislib/popup_child.h"
#include "qlmislib/simulation_window.h"
#include "qlmsmlib/manager.h"
#include "qlmsmlib/simulation_frame.h"
#include "winlib/values/numbers.h"
#include "winlib/window/desktop.h"
#include "winlib/window/window_data.h"

#include <algorithm>

// Frames of a fixed full size: top-level ones and the manager's MDI children.

namespace
{

constexpr TSize emptySize(200, 100); // of a frame without a simulation
constexpr int screenMargin = 10;

int RandomPlace(int screen, int frame)
{
    const int room = screen - frame - 2 * screenMargin;
    return screenMargin + (room > 0 ? Rand() % room : 0);
}

} // namespace

TSeparateSimulationFrameBase::TSeparateSimulationFrameBase(TWindow* parent, TSimulationManager* manager,
                                                           const string& fileName, int index,
                                                           TScriptReaderBase* reader)
    : TSimulationFrame(parent, manager, fileName, index, reader)
{
    Attr.Style |= WS_HSCROLL | WS_VSCROLL;
    Scroller = std::make_unique<TScroller>(this, 1, 1, 0, 0);
    const TSize inside =
        simulationWindow_ ? TSize(simulationWindow_->Attr.W, simulationWindow_->Attr.H) : emptySize;
    TRect outer(TPoint(), inside);
    AdjustWindowRect(outer, Attr.Style);
    frameWidth_ = outer.Width();
    frameHeight_ = outer.Height();
}

bool TSeparateSimulationFrameBase::Find(TEventInfo& e)
{
    using W = TSeparateSimulationFrameBase;
    static constexpr TResponse<W> table[] = {On<W, &W::EvGetMinMaxInfo>(WM_GETMINMAXINFO)};
    return Lookup(e, this, table) || TSimulationFrame::Find(e);
}

// A maximised frame stays where it is and takes its full size.
void TSeparateSimulationFrameBase::EvGetMinMaxInfo(MINMAXINFO& info)
{
    info.ptMaxSize = info.ptMaxTrackSize = GetFullSize();
    info.ptMaxPosition = TPoint(Attr.X, Attr.Y);
}

void TSeparateSimulationFrameBase::EvSize(uint, TSize&)
{
    DefaultProcessing();
    if (!simulationWindow_ || IsIconic())
        return;
    const TSize size = simulationWindow_->Size();
    TPoint place;
    if (Scroller) {
        // Bars that appear take room and come back here: the innermost call has the final sizes.
        const TSize outer = GetWindowRect().Size();
        const bool isSmaller = outer.cx < frameWidth_ || outer.cy < frameHeight_;
        const TSize inside = isSmaller ? GetClientRect().Size() : size;
        Scroller->SetRange(std::max(0, size.cx - inside.cx), std::max(0, size.cy - inside.cy));
        place = TPoint(-static_cast<int>(Scroller->XPos), -static_cast<int>(Scroller->YPos));
    }
    simulationWindow_->SetWindowPos(nullptr, place.x, place.y, size.cx, size.cy,
                                    SWP_NOZORDER | SWP_NOACTIVATE);
}

TSeparateSimulationFrame::TSeparateSimulationFrame(TWindow* parent, TSimulationManager* manager,
                                                   const string& fileName, int index,
                                                   TScriptReaderBase* reader)
    : TSeparateSimulationFrameBase(parent, manager, fileName, index, reader)
{
    WindowData().wishedKind = TWindowKind::Dialog; // with a frame of the size reckoned with
    DeleteOnClose();
    Attr.W = frameWidth_;
    Attr.H = frameHeight_;
    Attr.X = RandomPlace(GetSystemMetrics(TUIMetric::CxScreen), frameWidth_);
    Attr.Y = RandomPlace(GetSystemMetrics(TUIMetric::CyScreen), frameHeight_);
}

void TSeparateSimulationFrame::SetupWindow()
{
    TSeparateSimulationFrameBase::SetupWindow();
    if (simulationWindow_)
        simulationWindow_->MovePopups();
}

TManagedMDIChild::TManagedMDIChild(TMDISimulationManager* manager, const string& title, TWindow* client,
                                   bool shrinkToClient)
    : TMDIChild(*manager, title.c_str(), client, shrinkToClient), mdiManager_(manager)
{
}

TManagedMDIChild::TManagedMDIChild(TMDISimulationManager* manager) : mdiManager_(manager) {}

TMDISimulationFrame::TMDISimulationFrame(TMDISimulationManager* manager, const string& fileName, int index,
                                         TScriptReaderBase* reader)
    : TSeparateSimulationFrameBase(manager, manager, fileName, index, reader), TManagedMDIChild(manager)
{
    InitMDIChild(*manager, "", nullptr, false);
}

void TMDISimulationFrame::SetupWindow()
{
    TSeparateSimulationFrameBase::SetupWindow();
    TManagedMDIChild::SetupWindow();
    SetWindowPos(nullptr, Attr.X, Attr.Y, frameWidth_, frameHeight_,
                 SWP_NOZORDER | SWP_NOACTIVATE | SWP_NOREDRAW);
}

bool TMDISimulationFrame::Find(TEventInfo& e)
{
    using W = TMDISimulationFrame;
    static constexpr TResponse<W> table[] = {On<W, &W::EvSysCommand>(WM_SYSCOMMAND),
                                             On<W, &W::EvMove>(WM_MOVE)};
    return Lookup(e, this, table) || TSeparateSimulationFrameBase::Find(e) || TManagedMDIChild::Find(e);
}

// A panel that the program's edge holds back returns to its own place as soon as the frame moves away.
std::vector<TRect> TMDISimulationFrame::Footprint() const
{
    std::vector<TRect> parts{TRect(TPoint(), GetWindowRect().Size())};
    if (!simulationWindow_)
        return parts;
    const TPoint origin = simulationWindow_->GetWindowRect().TopLeft() - GetWindowRect().TopLeft();
    for (const TPopupSWChild* panel : simulationWindow_->GetPopups())
        parts.emplace_back(origin + panel->GetCurrentPos(), panel->GetWindowRect().Size());
    return parts;
}

void TMDISimulationFrame::EvMove(TPoint&)
{
    DefaultProcessing();
    if (simulationWindow_ && !IsIconic())
        simulationWindow_->MovePopups();
}

// Panels go and come with the frame.
void TMDISimulationFrame::EvSysCommand(uint command, TPoint& p)
{
    const uint id = command & 0xFFF0;
    if (id == SC_MINIMIZE && !IsIconic() && simulationWindow_)
        simulationWindow_->ShowPopups(false);
    TSeparateSimulationFrameBase::EvSysCommand(command, p);
    if ((id == SC_RESTORE || id == SC_MAXIMIZE) && simulationWindow_)
        simulationWindow_->ShowPopups(true);
}

void TMDISimulationFrame::Activate(bool on)
{
    if (!on) {
        SetWindowPos(nullptr, 0, 0, 0, 0, SWP_NOMOVE | SWP_NOSIZE | SWP_NOACTIVATE);
        return;
    }
    if (auto* const client = dynamic_cast<TMDIClient*>(WindowParent())) {
        client->SendMessage(WM_MDIACTIVATE, reinterpret_cast<WPARAM>(GetHandle()));
        SetFocus();
    }
}

bool TMDISimulationFrame::IsActive() const
{
    const auto* const client = dynamic_cast<const TMDIClient*>(WindowParent());
    const auto* const main = client ? dynamic_cast<const TMDIFrame*>(client->WindowParent()) : nullptr;
    return main && main->IsWindow() && GetActiveWindow() == main->GetHandle() &&
           client->GetActiveMDIChild() == this;
}
