#include "qlmsmlib/simscript/script_reader.h"

#include "qlmislib/simulation_window.h"
#include "winlib/window/desktop.h"

TScriptReaderBase::TScriptReaderBase(const string& script) : script_(script) {}

TScriptReaderBase::~TScriptReaderBase()
{
    ReturnEventDevice();
}

void TScriptReaderBase::SetSimulation(TSimulationWindow* window)
{
    window_ = window;
    if (ended_)
        return;
    window->EnableUserControl(false);
    window->ShowWindows(false);
    savedDevice_ = window->eventDevice;
    window->eventDevice = this;
}

void TScriptReaderBase::DoStep()
{
    if (suspended_ || !window_)
        return;
    // The difference is right also where the clock begins anew.
    if (waiting_ && static_cast<std::int32_t>(GetTickCount() - wakeUp_) >= 0)
        waiting_ = false;
    if (ready_ && !ended_ && !waiting_)
        ExecuteScript();
    window_->DoStep(1);
}

void TScriptReaderBase::WaitTimeOut(int milliseconds)
{
    waiting_ = true;
    wakeUp_ = GetTickCount() + static_cast<std::uint32_t>(milliseconds);
}

void TScriptReaderBase::EndOfScript()
{
    if (ended_)
        return;
    ended_ = true;
    if (!window_)
        return;
    window_->ShowWindows(true);
    window_->EnableUserControl(true);
    ReturnEventDevice();
}

void TScriptReaderBase::ReturnEventDevice()
{
    if (window_ && window_->eventDevice == this)
        window_->eventDevice = savedDevice_;
}
