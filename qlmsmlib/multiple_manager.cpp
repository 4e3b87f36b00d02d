#include "qlmislib/environment.h"
#include "qlmislib/simulation_window.h"
#include "qlmsmlib/commands.h"
#include "qlmsmlib/manager.h"
#include "qlmsmlib/simulation_frame.h"
#include "winlib/frames/command_enabler.h"

#include <algorithm>

// The open frames of a manager. Stepping or restarting one may open or close others: the loops below ask for
// their number at every turn.

TMultipleSimulationManager::TMultipleSimulationManager() : runAll_(TSMCustomValues::IsRunningAll()) {}

TMultipleSimulationManager::~TMultipleSimulationManager()
{
    TSMCustomValues::RunAll(runAll_);
}

// Top-level frames would outlive their manager.
void TMultipleSimulationManager::CleanupWindow()
{
    TSimulationManager::CleanupWindow();
    for (TSimulationFrame* frame : std::vector(frames_))
        frame->Destroy();
}

bool TMultipleSimulationManager::Find(TEventInfo& e)
{
    using W = TMultipleSimulationManager;
    static constexpr TResponse<W> table[] = {
        OnCommand<W, &W::CmRunAll>(CM_RUNALL), OnEnable<W, &W::CeRunAll>(CM_RUNALL),
        OnCommand<W, &W::CmRunActive>(CM_RUNACTIVE), OnEnable<W, &W::CeRunActive>(CM_RUNACTIVE)};
    return Lookup(e, this, table) || TSimulationManager::Find(e);
}

// One more than the highest number in use, not the lowest free one.
int TMultipleSimulationManager::AttachSimulationFrame(TSimulationFrame* frame)
{
    int number = 1;
    for (const TSimulationFrame* other : frames_)
        if (other->GetDLLFileName() == frame->GetDLLFileName() &&
            other->GetSimulationIndex() == frame->GetSimulationIndex())
            number = std::max(number, other->GetInstanceNumber() + 1);
    frames_.push_back(frame);
    return number;
}

void TMultipleSimulationManager::DetachSimulationFrame(TSimulationFrame* frame)
{
    std::erase(frames_, frame);
}

void TMultipleSimulationManager::DoStep(int ticks)
{
    const auto steps = [this](const TSimulationFrame& frame) {
        const TSimulationWindow* const window = frame.GetSimulationWindow();
        return runAll_ ||
               (window && (window == TSimulationWindow::active || !window->IsUserControlEnabled()));
    };
    for (int i = 0; i < GetFramesNum(); ++i)
        if (steps(*frames_[i]))
            frames_[i]->DoStep(ticks);
}

void TMultipleSimulationManager::MovePopups()
{
    for (int i = 0; i < GetFramesNum(); ++i)
        if (TSimulationWindow* const window = frames_[i]->GetSimulationWindow())
            window->MovePopups();
}

void TMultipleSimulationManager::RestartAllSimulations()
{
    for (int i = 0; i < GetFramesNum(); ++i)
        frames_[i]->CreateSimulation();
}

void TMultipleSimulationManager::ResumeFailedSimulations()
{
    for (TSimulationFrame* frame : frames_)
        frame->ResumeAfterFailure();
}

TSimulationFrame* TMultipleSimulationManager::GetActiveSimulationFrame() const
{
    if (!TSimulationWindow::active)
        return nullptr;
    const auto found = std::find_if(frames_.begin(), frames_.end(), [](const TSimulationFrame* frame) {
        return frame->GetSimulationWindow() == TSimulationWindow::active;
    });
    return found == frames_.end() ? nullptr : *found;
}

void TMultipleSimulationManager::CmRunAll()
{
    runAll_ = true;
    ResumeFailedSimulations();
}

void TMultipleSimulationManager::CeRunAll(TCommandEnabler& ce)
{
    ce.Enable(!runAll_);
}

void TMultipleSimulationManager::CmRunActive()
{
    runAll_ = false;
    ResumeFailedSimulations();
}

void TMultipleSimulationManager::CeRunActive(TCommandEnabler& ce)
{
    ce.Enable(runAll_);
}
