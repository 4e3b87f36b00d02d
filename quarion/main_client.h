#pragma once

#include "qlmsmlib/manager.h"

#include <memory>

class TTreeFrame;
class TTreeOfNodes;

// The inside of the main window: runs the simulations and builds the content and the window that shows it.
class TMyWWM : public TMDISimulationManager
{
public:
    TMyWWM();
    ~TMyWWM() override;
    void SetupWindow() override;
    bool Find(TEventInfo& e) override;

private:
    void CmMakeList();
    void CeMakeList(TCommandEnabler& ce);
    void BuildContent();
    void EvMDIDestroy(HWND child);
    void CmAboutSimulation();
    void CmContents();
    void CmSearchHelpOn();
    void CmCalculator();
    void CmNotepad();

    TTreeFrame* contentFrame_ = nullptr; // null while there is none
    std::shared_ptr<TTreeOfNodes> contentTree_;
};
