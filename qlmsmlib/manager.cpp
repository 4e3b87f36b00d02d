#include "qlmsmlib/manager.h"

#include "qlmislib/environment.h"
#include "qlmislib/simulation_window.h"
#include "qlmsmlib/commands.h"
#include "qlmsmlib/devices.h"
#include "qlmsmlib/dialogs.h"
#include "winlib/frames/command_enabler.h"
#include "winlib/system/programs.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr int timerResolution = 2; // milliseconds

} // namespace

TSimulationManager::TSimulationManager()
    : interval_(static_cast<int>(1000 / std::max(1u, TSMCustomValues::GetSpeed()))),
      runIconic_(TSMCustomValues::IsRunningIcons()),
      pseudoPassedTicks_(static_cast<int>(TSMCustomValues::GetPseudoPassedTicks())),
      periodOfUpdating_(static_cast<int>(TSMCustomValues::GetPeriodOfUpdating()))
{
}

TSimulationManager::~TSimulationManager()
{
    TSMCustomValues::RunIcons(runIconic_);
    TSMCustomValues::SetSpeed(static_cast<uint>(1000 / interval_));
    TSMCustomValues::SetPseudoPassedTicks(static_cast<uint>(pseudoPassedTicks_));
}

void TSimulationManager::SetupWindow()
{
    TWindow::SetupWindow();
    StartTimer();
}

// The clock stops before the first frame goes.
void TSimulationManager::CleanupWindow()
{
    timer_.reset();
    WinHelp(GetHandle(), TEnvironment::GetCommonHlpFullName(), HELP_QUIT, 0);
    TWindow::CleanupWindow();
}

bool TSimulationManager::Find(TEventInfo& e)
{
    using W = TSimulationManager;
    static constexpr TResponse<W> table[] = {
        On<W, &W::EvMMTick>(WM_MMTICK),
        OnCommand<W, &W::CmPause>(CM_PAUSE),
        OnEnable<W, &W::CePause>(CM_PAUSE),
        OnCommand<W, &W::CmContinue>(CM_CONTINUE),
        OnEnable<W, &W::CeContinue>(CM_CONTINUE),
        OnCommand<W, &W::CmDoStep>(CM_DOSTEP),
        OnEnable<W, &W::CeDoStep>(CM_DOSTEP),
        OnCommand<W, &W::CmRestoreTimer>(CM_RESTORETIMER),
        OnCommand<W, &W::CmCustomizeSimulations>(CM_CUSTOMIZESIMULATIONS),
        OnCommand<W, &W::CmHelpOnSimulations>(CM_HELPONSIMULATIONS),
        OnCommand<W, &W::CmAboutSimulation>(CM_ABOUTSIMULATION),
        OnEnable<W, &W::CeAboutSimulation>(CM_ABOUTSIMULATION)};
    return Lookup(e, this, table) || TWindow::Find(e);
}

void TSimulationManager::StartTimer()
{
    timer_ = std::make_unique<TMMTimer>(GetHandle(), timerResolution);
    timer_->Start(interval_);
}

void TSimulationManager::SetInterval(int milliseconds)
{
    interval_ = std::max(1, milliseconds);
    if (!timer_)
        return;
    timer_->Stop();
    timer_->Start(interval_);
}

LRESULT TSimulationManager::EvMMTick(uint ticks, long)
{
    if (stepping_) { // a message box runs its loop inside a step
        missedTicks_ += static_cast<int>(ticks);
        return 0;
    }
    UpdatePeriod();
    ++messagesInPeriod_;
    const int passed = static_cast<int>(ticks) + std::exchange(missedTicks_, 0);
    if (running_)
        StepSimulations(passed);
    else if (timer_)
        timer_->ReadyNow();
    return 0;
}

// What need not be done at every tick.
void TSimulationManager::UpdatePeriod()
{
    const std::uint32_t now = GetTickCount();
    const int elapsed = periodStart_ ? static_cast<int>(now - *periodStart_) : periodOfUpdating_;
    if (elapsed < periodOfUpdating_)
        return;
    if (periodStart_)
        ReportTicksPerPeriod(messagesInPeriod_, elapsed);
    periodStart_ = now;
    messagesInPeriod_ = 0;
    MovePopups();
    TSimulationWindow::UpdateActivation();
}

// While it steps the clock only counts. Exceptions pass on to the loop; the clock goes on all the same.
void TSimulationManager::StepSimulations(int ticks)
{
    struct TBusy {
        explicit TBusy(TSimulationManager& m) : manager(m)
        {
            manager.stepping_ = true;
            if (manager.timer_)
                manager.timer_->BusyNow();
        }
        ~TBusy()
        {
            manager.stepping_ = false;
            if (manager.timer_)
                manager.timer_->ReadyNow();
        }
        TSimulationManager& manager;
    };
    const TBusy busy(*this);
    DoStep(ticks);
}

void TSimulationManager::CmPause()
{
    running_ = false;
}

void TSimulationManager::CePause(TCommandEnabler& ce)
{
    ce.Enable(running_);
}

void TSimulationManager::CmContinue()
{
    running_ = true;
    ResumeFailedSimulations();
}

void TSimulationManager::CeContinue(TCommandEnabler& ce)
{
    ce.Enable(!running_);
}

void TSimulationManager::CmDoStep()
{
    ResumeFailedSimulations();
    if (!stepping_)
        StepSimulations(pseudoPassedTicks_);
}

void TSimulationManager::CeDoStep(TCommandEnabler& ce)
{
    ce.Enable(!running_);
}

void TSimulationManager::CmRestoreTimer()
{
    StartTimer();
}

void TSimulationManager::CmCustomizeSimulations()
{
    TCustomizeSimulationsDialog(this, this).Execute();
}

void TSimulationManager::CmHelpOnSimulations()
{
    WinHelp(GetHandle(), TEnvironment::GetCommonHlpFullName(), HELP_CONTEXT, HELP_SIMULATIONS);
}

void TSimulationManager::CmAboutSimulation()
{
    if (TSimulationFrame* const frame = GetActiveSimulationFrame())
        TAboutSimulationDlg(this, frame).Execute();
}

void TSimulationManager::CeAboutSimulation(TCommandEnabler& ce)
{
    ce.Enable(GetActiveSimulationFrame() != nullptr);
}

TMDISimulationManager::TMDISimulationManager(TModule* module) : TMDIClient(module) {}

// Frames detach themselves while the whole manager still stands.
TMDISimulationManager::~TMDISimulationManager()
{
    try {
        Destroy();
    } catch (...) { // a destructor has nobody to tell
    }
}

bool TMDISimulationManager::Find(TEventInfo& e)
{
    using W = TMDISimulationManager;
    static constexpr TResponse<W> table[] = {OnEnable<W, &W::CeTile>(CM_TILECHILDRENHORIZ)};
    return Lookup(e, this, table) || TMultipleSimulationManager::Find(e) || TMDIClient::Find(e);
}

void TMDISimulationManager::CeTile(TCommandEnabler& ce)
{
    ce.Enable(GetActiveMDIChild() != nullptr);
}

TMDIFrameSM::TMDIFrameSM(const string& title, const TResId& menu, TMDISimulationManager* client)
    : TDecoratedMDIFrame(title.c_str(), menu, *client, true), manager_(client)
{
    auto* const hints = new THintDevice(this);
    Insert(*hints, TLocation::Bottom);
    client->SetHintDevice(hints);
}
