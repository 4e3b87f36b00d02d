#pragma once

#include "qlmsmlib/mm_timer.h"
#include "winlib/frames/bars.h"
#include "winlib/frames/mdi.h"

#include <optional>

class TEventDeviceBase;
class THintDeviceBase;
class TSimulationFrame;

// Owns the clock and drives every open simulation frame. Settings are read at construction and written back
// at the end.
class TSimulationManager : public virtual TWindow
{
public:
    TSimulationManager();
    ~TSimulationManager() override;

    virtual void RestartAllSimulations() = 0;
    virtual void MovePopups() = 0;
    virtual TSimulationFrame* GetActiveSimulationFrame() const = 0;
    virtual void ReportTicksPerPeriod(int /*messages*/, int /*milliseconds*/) {}
    virtual int AttachSimulationFrame(TSimulationFrame* frame) = 0; // answers the instance number
    virtual void DetachSimulationFrame(TSimulationFrame* frame) = 0;
    virtual void DoStep(int ticks) = 0;
    void SetupWindow() override;
    void CleanupWindow() override;
    bool Find(TEventInfo& e) override;

    // Lent; every simulation window made later gets them.
    void SetHintDevice(THintDeviceBase* device) { hintDevice_ = device; }
    THintDeviceBase* GetHintDevice() const { return hintDevice_; }
    void SetEventDevice(TEventDeviceBase* device) { eventDevice_ = device; }
    TEventDeviceBase* GetEventDevice() const { return eventDevice_; }

    void SetInterval(int milliseconds);
    int GetInterval() const { return interval_; }
    bool IsRunning() const { return running_; }
    bool IsRunningIconic() const { return runIconic_; } // whether minimised frames run
    void RunIconic(bool on) { runIconic_ = on; }

    LRESULT EvMMTick(uint ticks, long);

protected:
    void CmPause();
    void CePause(TCommandEnabler& ce);
    void CmContinue();
    void CeContinue(TCommandEnabler& ce);
    void CmDoStep();
    void CeDoStep(TCommandEnabler& ce);
    void CmRestoreTimer();
    void CmCustomizeSimulations();
    void CmHelpOnSimulations();
    void CmAboutSimulation();
    void CeAboutSimulation(TCommandEnabler& ce);
    virtual void ResumeFailedSimulations() {} // a run command starts again what an exception had stopped

private:
    void StartTimer();
    void UpdatePeriod();
    void StepSimulations(int ticks);

    THintDeviceBase* hintDevice_ = nullptr;
    TEventDeviceBase* eventDevice_ = nullptr;
    int interval_; // milliseconds
    bool running_ = true;
    bool runIconic_;
    int pseudoPassedTicks_; // of a single step
    std::optional<std::uint32_t> periodStart_;
    int periodOfUpdating_; // milliseconds
    int messagesInPeriod_ = 0;
    bool stepping_ = false; // a tick that comes while a step is on the stack is remembered, not run
    int missedTicks_ = 0;
    std::unique_ptr<TMMTimer> timer_;
};

// Steps all its frames, or only the active one and those that a script drives.
class TMultipleSimulationManager : public TSimulationManager
{
public:
    TMultipleSimulationManager();
    ~TMultipleSimulationManager() override;

    void RestartAllSimulations() override;
    void MovePopups() override;
    TSimulationFrame* GetActiveSimulationFrame() const override;
    int AttachSimulationFrame(TSimulationFrame* frame) override;
    void DetachSimulationFrame(TSimulationFrame* frame) override;
    void DoStep(int ticks) override;
    void CleanupWindow() override;
    bool Find(TEventInfo& e) override;

    int GetFramesNum() const { return static_cast<int>(frames_.size()); }
    TSimulationFrame* GetSimulationFrame(int index) const { return frames_[index]; }
    bool IsRunningAll() const { return runAll_; }

protected:
    void CmRunAll();
    void CeRunAll(TCommandEnabler& ce);
    void CmRunActive();
    void CeRunActive(TCommandEnabler& ce);
    void ResumeFailedSimulations() override;

private:
    bool runAll_;
    std::vector<TSimulationFrame*> frames_; // in the order they were attached; the window tree owns them
};

// The manager as an MDI client: its children are the simulation frames.
class TMDISimulationManager : public TMDIClient, public TMultipleSimulationManager
{
public:
    explicit TMDISimulationManager(TModule* module = nullptr);
    ~TMDISimulationManager() override;
    bool Find(TEventInfo& e) override;

protected:
    void CeTile(TCommandEnabler& ce);
};

// A ready main frame with a hint bar for such a client.
class TMDIFrameSM : public TDecoratedMDIFrame
{
public:
    TMDIFrameSM(const string& title, const TResId& menu, TMDISimulationManager* client);
    TMDISimulationManager* GetSimulationManager() const { return manager_; }

private:
    TMDISimulationManager* manager_;
};
