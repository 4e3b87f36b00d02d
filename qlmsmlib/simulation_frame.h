#pragma once

#include "qlmislib/simulation_frame_base.h"
#include "qlmsmlib/simulation_class.h"
#include "winlib/frames/mdi.h"

class TMDISimulationManager;
class TScriptReaderBase;
class TSimulationManager;

// Hosts exactly one simulation window: makes it, wires it to the manager's devices, steps it, and deletes it
// while its plug-in is still loaded. With a script reader, which it owns, the reader drives the window.
class TSimulationFrame : public TSimulationClass, public TSimulationFrameBase
{
public:
    TSimulationFrame(TWindow* parent, TSimulationManager* manager, const string& fileName, int index,
                     TScriptReaderBase* reader);
    ~TSimulationFrame() override;

    void Activate(bool on) override;
    bool IsActive() const override;
    bool IsOrdinaryFrame() const override { return false; }
    bool Create() override;
    void CleanupWindow() override;
    bool CanClose() override; // asks the simulation
    bool Find(TEventInfo& e) override;

    TSimulationWindow* CreateSimulation(); // replaces the one there is; null when none could be made
    void DoStep(int ticks);
    bool IsRunning() const;
    void ResumeAfterFailure() { running_ = true; } // an exception in a step stops the frame
    int GetInstanceNumber() const { return instanceNumber_; }
    TSimulationManager* GetManager() const { return manager_; }
    void EvSetFocus(HWND lost);

private:
    void DropReader();
    void DropSimulation();
    bool running_ = true;
    int instanceNumber_ = 0;
    TSimulationManager* manager_;
    std::unique_ptr<TScriptReaderBase> reader_;
};

// Has the full size of its simulation; scroll bars when smaller.
class TSeparateSimulationFrameBase : public TSimulationFrame
{
public:
    TSeparateSimulationFrameBase(TWindow* parent, TSimulationManager* manager, const string& fileName,
                                 int index, TScriptReaderBase* reader);
    void Activate(bool on) override { TSimulationFrameBase::Activate(on); }
    bool IsActive() const override { return TSimulationFrameBase::IsActive(); }
    bool IsOrdinaryFrame() const override { return TSimulationFrameBase::IsOrdinaryFrame(); }
    bool Find(TEventInfo& e) override;

    TSize GetFullSize() const { return {frameWidth_, frameHeight_}; }

protected:
    void EvGetMinMaxInfo(MINMAXINFO& info);
    void EvSize(uint kind, TSize& size); // for the tables of derived frames
    int frameWidth_;
    int frameHeight_;
};

// A top-level frame at a random place.
class TSeparateSimulationFrame : public TSeparateSimulationFrameBase
{
public:
    TSeparateSimulationFrame(TWindow* parent, TSimulationManager* manager, const string& fileName, int index,
                             TScriptReaderBase* reader = nullptr);
    void SetupWindow() override;
};

// An MDI child that knows its manager.
class TManagedMDIChild : public TMDIChild
{
public:
    TManagedMDIChild(TMDISimulationManager* manager, const string& title, TWindow* client = nullptr,
                     bool shrinkToClient = false);
    TMDISimulationManager* GetMDIManager() const { return mdiManager_; }

private:
    TMDISimulationManager* mdiManager_;
};

// The simulation frame as an MDI child of the manager.
class TMDISimulationFrame : public TSeparateSimulationFrameBase, public TManagedMDIChild
{
public:
    TMDISimulationFrame(TMDISimulationManager* manager, const string& fileName, int index,
                        TScriptReaderBase* reader = nullptr);
    void SetupWindow() override;
    void CleanupWindow() override;
    void Activate(bool on) override;
    bool IsActive() const override;
    bool IsOrdinaryFrame() const override { return false; }
    bool Find(TEventInfo& e) override;

protected:
    void EvSysCommand(uint command, TPoint& p);
    bool EvNCActivate(bool active);
};
