#pragma once

#include "winlib/controls/buttons.h"
#include "winlib/controls/dialog.h"
#include "winlib/controls/simple_controls.h"

class TSimulationFrame;
class TSimulationManager;
class TSimulationWindow;

TModule* GetManagerModule(); // this library's own

// The speed of the clock, and whether minimised simulations run.
class TCustomizeSimulationsDialog : public TDialog
{
public:
    TCustomizeSimulationsDialog(TWindow* parent, TSimulationManager* manager);
    void SetupWindow() override;
    void Destroy(int result = 0) override; // IDOK takes the settings over
    bool Find(TEventInfo& e) override;

    static bool isOpen;

protected:
    void CmSpeedChanged();
    void CmHelp();
    void EvHScroll(uint code, uint position, HWND from);

private:
    TSimulationManager* manager_;
    TScrollBar* speed_;
    TStatic* speedText_;
    TCheckBox* runIconic_;
    string speedFormat_;
};

// What is known of the simulation in a frame.
class TAboutSimulationDlg : public TDialog
{
public:
    class TPropertyListDlg : public TDialog
    {
    public:
        TPropertyListDlg(TWindow* parent, TSimulationWindow* window);
        void SetupWindow() override;

    private:
        TSimulationWindow* window_;
    };

    TAboutSimulationDlg(TWindow* parent, TSimulationFrame* frame);
    void SetupWindow() override;
    void Paint(TDC& dc, bool erase, TRect& rect) override;
    bool Find(TEventInfo& e) override;

protected:
    void CmPropertyList();

private:
    TSimulationFrame* frame_;
};

// Fills the texts 22001 to 22003 of any dialog from the version block of its module.
class TAboutDialog : public TDialog
{
public:
    TAboutDialog(TWindow* parent, const TResId& id, TModule* module);
    void SetupWindow() override;
};
