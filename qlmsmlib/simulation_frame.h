#pragma once

#include "qlmislib/simulation_frame_base.h"
#include "qlmsmlib/simulation_class.h"
#include "winlib/frames/mdi.h"

class TMDISimulationManager;
class TScriptReaderBase;
class TSimulationManager;

// Hosts exactly one simulation window: makes it, wires it to the manager's devices, steps it, and deletes it
// while its plug-in is still loaded. With a script reader, which it owns, the reader drives the window.
//
// A frame may stand empty: when the plug-in's factory failed and the user went on, or after a step that ended
// with an exception other than xmsg. GetSimulationWindow() is null then, and steps do nothing.
class TSimulationFrame : public TSimulationClass, public TSimulationFrameBase
{
public:
    // The reader is the frame's from here on, also when this throws.
    TSimulationFrame(TWindow* parent, TSimulationManager* manager, const string& fileName, int index,
                     TScriptReaderBase* reader);
    ~TSimulationFrame() override;

    void Activate(bool on) override;
    bool IsActive() const override;
    bool IsOrdinaryFrame() const override { return false; }
    bool Create() override;
    void CleanupWindow() override;
    bool CanClose() override; // not while its own step is on the stack

    // Replaces the window there is by a fresh one; a script ends with the old one. Null when none could be
    // made.
    TSimulationWindow* CreateSimulation();
    void DoStep(int ticks);
    bool IsRunning() const;
    void ResumeAfterFailure() { running_ = true; } // an exception in a step stops the frame
    int GetInstanceNumber() const { return instanceNumber_; }
    TSimulationManager* GetManager() const { return manager_; }

private:
    TSimulationFrame(TWindow* parent, TSimulationManager* manager, const string& fileName, int index,
                     std::unique_ptr<TScriptReaderBase> reader);
    void InstallSimulation();
    void DropSimulation();
    void ShowInstanceNumber();

    bool running_ = true;
    bool stepping_ = false;
    int instanceNumber_ = 0;
    TSimulationManager* manager_;
    std::unique_ptr<TScriptReaderBase> reader_;
};

// Has the full size of its simulation, also when maximised; scroll bars when smaller.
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

protected:
    // For joined classes whose title and client come from another branch.
    explicit TManagedMDIChild(TMDISimulationManager* manager);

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
    void Activate(bool on) override;
    bool IsActive() const override;
    bool IsOrdinaryFrame() const override { return false; }
    bool Find(TEventInfo& e) override;
    std::vector<TRect> Footprint() const override;

protected:
    void EvSysCommand(uint command, TPoint& p);
    void EvMove(TPoint& p);
};
