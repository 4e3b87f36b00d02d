#pragma once

#include "qlmislib/devices.h"
#include "qlmislib/properties.h"
#include "winlib/draw/dc.h"
#include "winlib/window/window.h"

class TPopupSWChild;
class TSimulationFrameBase;
class TSimulationSaveStream;
class TSimulationLoadStream;

// What a plug-in hands to its host: a window that is stepped, with named properties, panels of its own, and
// three pointers that the host installs after it was made: hint device, event device, frame. Until then they
// are null, and whatever would use them does nothing.
class TSimulationWindow : public virtual TWindow
{
public:
    TSimulationWindow(int simResId, TModule* module);
    ~TSimulationWindow() override;

    virtual void DoStep(int ticks) = 0; // ticks of the clock since the last step
    virtual TSize Size() const = 0;     // the client size that the simulation needs
    virtual int GetPossibilities() const = 0;
    virtual void OnActivate(bool) {}
    virtual void OnRun(bool) {}
    virtual void AdvisedPaletteIs(const TPalette*) {}
    virtual int GetParentIdOf(int /*id*/) { return 0; }
    virtual void Save(TSimulationSaveStream&) const {}
    virtual void Load(TSimulationLoadStream&) {}
    // Asked before the user closes the simulation; true keeps it open.
    virtual bool SaveOnClosing() { return false; }

    void ShowWindow(int command) override; // stays hidden while the windows are
    void SetupWindow() override;
    void CleanupWindow() override;
    bool Find(TEventInfo& e) override;

    TSimulationFrameBase* frame = nullptr;
    THintDeviceBase* hintDevice = nullptr;
    TEventDeviceBase* eventDevice = nullptr;

    TModule* GetSimModule() const { return simModule_; } // the plug-in's; GetModule() is this library's
    int GetSimResId() const { return simResId_; }

    // Reports to the event device.
    void CompleteProcess(const string& text);
    void FPChanged(int id, double value, bool final);
    void IPChanged(int id, short value, bool final);
    void PPChanged(int id, const TPoint& value, bool final);
    void BPChanged(int id, bool value, bool final);
    void SPChanged(int id, const string& value, bool final);

    void PrintHint(const string& text);
    void PrintNoUserControl(); // that the user has no control now
    void ActivateExtendedHint(int id);

    // One simulation window of the process is the active one, or none.
    static TSimulationWindow* active;
    void Activate();
    static void Deactivate();
    static void UpdateActivation(); // deactivates a window that has lost the focus
    bool HasFocus() const;

    void Run(bool on);
    bool IsRunning() const { return running_; }

    void EnableUserControl(bool on);
    bool IsUserControlEnabled() const { return userControl_; }
    void ShowWindows(bool show); // the window and its panels
    bool AreWindowsShown() const { return windowsShown_; }
    void ShowPopups(bool show);
    bool ArePopupsShown() const { return popupsShown_; }

    // Panels, in the order of their construction.
    const std::vector<TPopupSWChild*>& GetPopups() const { return popups_; }
    TSize GetPopupSize(uint index) const;
    void SetPopupPosition(uint index, const TPoint& position);
    void BringPopupsToTop();
    void MovePopups();
    void UpdatePopupsTitles();
    TPopupSWChild* GetPopup(HWND window) const;

    // Copies the picture of the window and all that is visible in it, its top left corner at `origin`.
    void RenderView(TDC& dc, const TPoint& origin) const;

    TPropertyRegistrar<TShowHideBase> showHideItems;
    TPropertyRegistrar<TFloatingPropertyBase> floatingProperties;
    TPropertyRegistrar<TIntegerPropertyBase> integerProperties;
    TPropertyRegistrar<TPointPropertyBase> pointProperties;
    TPropertyRegistrar<TBoolPropertyBase> boolProperties;
    TPropertyRegistrar<TStringPropertyBase> stringProperties;

protected:
    void EvEnable(bool enable);
    void EvShowWindow(bool show, uint status);
    void EvMove(TPoint& p);
    void CmNextPopup();
    void CmPrevPopup();
    void CmResetPopups();

private:
    friend class TPopupSWChild; // joins and leaves the list

    // Goes on to the next visible panel after `from` (null: the frame), or back, and behind the last one to
    // the frame.
    void ActivateNeighbour(const TPopupSWChild* from, int step);

    TModule* simModule_;
    int simResId_;
    bool running_ = true;
    bool popupsShown_ = true;
    bool userControl_ = true;
    bool windowsShown_ = true;
    std::vector<TPopupSWChild*> popups_;
    std::vector<std::unique_ptr<TShowHideBase>> builtIn_;
};
