#include "qlmsmlib/simulation_frame.h"

#include "qlmislib/environment.h"
#include "qlmislib/resources.h"
#include "qlmislib/simulation_window.h"
#include "qlmsmlib/manager.h"
#include "qlmsmlib/simscript/script_reader.h"
#include "winlib/loop/application.h"
#include "winlib/window/desktop.h"

#include <utility>

TSimulationFrame::TSimulationFrame(TWindow* parent, TSimulationManager* manager, const string& fileName,
                                   int index, TScriptReaderBase* reader)
    : TSimulationFrame(parent, manager, fileName, index, std::unique_ptr<TScriptReaderBase>(reader))
{
}

TSimulationFrame::TSimulationFrame(TWindow* parent, TSimulationManager* manager, const string& fileName,
                                   int index, std::unique_ptr<TScriptReaderBase> reader)
    : TSimulationClass(fileName, index), manager_(manager), reader_(std::move(reader))
{
    const int resId = GetResId();
    TWindow::Init(parent, LoadStringA(resId, GetDLLModule()).c_str(), nullptr);
    TFrameWindow::Init(CreateSimulation(), true);
    SetIcon(GetDLLModule(), resId);
    EnableKeyboardHandling();
}

// The plug-in goes last, with the part that holds it.
TSimulationFrame::~TSimulationFrame()
{
    try {
        Destroy();
        DropSimulation(); // of a frame that never was created
    } catch (...) {       // a destructor has nobody to tell
    }
}

TSimulationWindow* TSimulationFrame::CreateSimulation()
{
    if (stepping_)
        return simulationWindow_; // a simulation can't replace itself while its step is on the stack
    std::unique_ptr<TSimulationWindow> fresh(CreateSimulationWindow(GetDLLModule(), GetSimulationIndex()));
    const bool wasActive = simulationWindow_ && simulationWindow_ == TSimulationWindow::active;
    if (simulationWindow_)
        DropSimulation();
    simulationWindow_ = fresh.release();
    if (!simulationWindow_)
        return nullptr;
    try {
        InstallSimulation();
    } catch (...) {
        DropSimulation();
        throw;
    }
    if (!IsWindow())
        return simulationWindow_; // the frame is still being made
    simulationWindow_->UpdatePopupsTitles();
    SetRememberedFocus(nullptr);
    RestoreFocus();
    if (wasActive)
        simulationWindow_->Activate();
    return simulationWindow_;
}

// Devices stand before the window is set up: its panels join the frame's system menu, and a script comes
// before the event device.
void TSimulationFrame::InstallSimulation()
{
    running_ = true;
    if (manager_) {
        simulationWindow_->hintDevice = manager_->GetHintDevice();
        simulationWindow_->eventDevice = manager_->GetEventDevice();
    }
    simulationWindow_->frame = this;
    simulationWindow_->SetCaption(GetCaption());
    if (IsWindow() && IsIconic())
        simulationWindow_->ShowPopups(false);
    if (reader_)
        reader_->SetSimulation(simulationWindow_);
    SetClientWindow(simulationWindow_);
}

// The reader first: it gives the event device back to the window.
void TSimulationFrame::DropSimulation()
{
    reader_.reset();
    const std::unique_ptr<TSimulationWindow> window(std::exchange(simulationWindow_, nullptr));
    if (window)
        window->Destroy();
}

bool TSimulationFrame::Create()
{
    if (IsWindow())
        return true;
    if (!TSimulationFrameBase::Create())
        return false;
    if (manager_)
        instanceNumber_ = manager_->AttachSimulationFrame(this);
    if (TSMCustomValues::IsShowingInstanceNumber() && instanceNumber_ >= 2)
        ShowInstanceNumber();
    return true;
}

void TSimulationFrame::ShowInstanceNumber()
{
    const string caption = Format("%s:%d", GetCaption().c_str(), instanceNumber_);
    SetCaption(caption);
    if (!simulationWindow_)
        return;
    simulationWindow_->SetCaption(caption);
    simulationWindow_->UpdatePopupsTitles();
}

void TSimulationFrame::CleanupWindow()
{
    if (manager_)
        manager_->DetachSimulationFrame(this);
    DropSimulation();
    TSimulationFrameBase::CleanupWindow();
}

bool TSimulationFrame::CanClose()
{
    return !stepping_ && TSimulationFrameBase::CanClose();
}

// When no handler is on the stack: a message box that one of its controls has opened may be running the
// clock.
static void EndLater(TSimulationWindow& simulation)
{
    simulation.DeleteOnClose();
    simulation.ShowWindows(false);
    TLoop::Instance().RunLate([handle = simulation.GetHandle()] {
        if (TWindow* const window = GetWindowPtr(handle))
            window->Destroy();
    });
}

// A simulation that fails tells so once and stands still; the others go on.
void TSimulationFrame::DoStep(int ticks)
{
    if (!IsRunning() || stepping_)
        return;
    stepping_ = true;
    try {
        if (reader_)
            reader_->DoStep();
        else if (simulationWindow_)
            simulationWindow_->DoStep(ticks);
        stepping_ = false;
    } catch (const xmsg& failure) {
        running_ = false;
        MessageBox(GetActiveWindow(), failure.what(), "Exeption has been thrown", MB_OK);
        stepping_ = false;
        throw;
    } catch (...) {
        stepping_ = false;
        reader_.reset();
        if (TSimulationWindow* const window = std::exchange(simulationWindow_, nullptr))
            EndLater(*window);
        throw;
    }
}

bool TSimulationFrame::IsRunning() const
{
    return running_ && ((manager_ && manager_->IsRunningIconic()) || !IsIconic());
}

void TSimulationFrame::Activate(bool on)
{
    if (on)
        SetFocus();
}

bool TSimulationFrame::IsActive() const
{
    const HWND focus = GetFocus();
    return IsWindow() && (focus == GetHandle() || IsChild(GetHandle(), focus));
}
