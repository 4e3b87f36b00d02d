#include "quarion/main_client.h"

#include "qlmislib/environment.h"
#include "qlmislib/resources.h"
#include "qlmsmlib/commands.h"
#include "qlmsmlib/simulation_frame.h"
#include "qlmsmlib/wait_cursor.h"
#include "quarion/content_context.h"
#include "quarion/node_tree.h"
#include "quarion/resources.h"
#include "quarion/tree_frame.h"
#include "winlib/frames/command_enabler.h"
#include "winlib/system/programs.h"
#include "winlib/window/desktop.h"

namespace
{

constexpr TSize browserSize(400, 300);

string InStartDirectory(const char* name)
{
    return TEnvironment::GetStartPath() + name;
}

// Without a catalogue the tree is shown all the same.
std::shared_ptr<const TSimulationsList> BuildCatalogue()
{
    try {
        return TSimulationsList::Build();
    } catch (const std::exception& failure) {
        MessageBox(GetActiveWindow(), failure.what(), TModule::Program().LoadText(TEXT_ERROR).c_str());
        return std::make_shared<TSimulationsList>(false);
    }
}

} // namespace

TMyWWM::TMyWWM() : TMDISimulationManager(&TModule::Program()) {}

TMyWWM::~TMyWWM()
{
    contentTree_.reset();
    ContentContext() = {};
}

void TMyWWM::SetupWindow()
{
    TMDISimulationManager::SetupWindow();
    CmMakeList();
}

bool TMyWWM::Find(TEventInfo& e)
{
    using W = TMyWWM;
    static constexpr TResponse<W> table[] = {On<W, &W::EvMDIDestroy>(WM_MDIDESTROY),
                                             OnCommand<W, &W::CmMakeList>(CM_MAKELIST),
                                             OnEnable<W, &W::CeMakeList>(CM_MAKELIST),
                                             OnCommand<W, &W::CmAboutSimulation>(CM_ABOUTSIMULATION),
                                             OnCommand<W, &W::CmContents>(CM_CONTENTS),
                                             OnCommand<W, &W::CmSearchHelpOn>(CM_SEARCHHELPON),
                                             OnCommand<W, &W::CmCalculator>(CM_CALCULATOR),
                                             OnCommand<W, &W::CmNotepad>(CM_NOTEPAD)};
    return Lookup(e, this, table) || TMDISimulationManager::Find(e);
}

void TMyWWM::CmMakeList()
{
    if (contentFrame_) {
        contentFrame_->ShowWindow(SW_SHOW);
        return;
    }
    const TWaitCursor wait(WindowParent());
    BuildContent();
    TModule* const program = GetModule();
    contentFrame_ =
        new TTreeFrame(this, program->LoadText(TEXT_CONTENTS), browserSize, contentTree_, true, false);
    contentFrame_->SetIcon(program, ICON_CONTENTS);
    contentFrame_->SetIconSm(program, ICON_CONTENTS);
    contentFrame_->Create();
}

// The nodes look up their files and simulations while the tree is built.
void TMyWWM::BuildContent()
{
    TContentContext& context = ContentContext();
    context.dataFiles = std::make_shared<TDataFilesList>(InStartDirectory("quarion.dfl").c_str());
    context.client = this;
    context.simulations = BuildCatalogue();
    contentTree_ = std::make_shared<TTreeOfNodes>(InStartDirectory("quarion.hrh").c_str());
}

void TMyWWM::CeMakeList(TCommandEnabler& ce)
{
    ce.Enable(!contentFrame_ || !contentFrame_->IsWindowVisible());
}

void TMyWWM::EvMDIDestroy(HWND child)
{
    if (contentFrame_ && contentFrame_->GetHandle() == child)
        contentFrame_ = nullptr;
    DefaultProcessing();
}

void TMyWWM::CmAboutSimulation()
{
    const TSimulationFrame* const frame = GetActiveSimulationFrame();
    if (frame)
        MessageBox(GetHandle(), LoadCopyright(frame->GetResId(), frame->GetDLLModule()).c_str(),
                   GetModule()->LoadText(TEXT_ABOUTSIMULATION).c_str(), MB_ICONINFORMATION);
}

void TMyWWM::CmContents()
{
    WinHelp(GetHandle(), InStartDirectory("quarion.hlp").c_str(), HELP_CONTENTS, 0);
}

void TMyWWM::CmSearchHelpOn()
{
    WinHelp(GetHandle(), InStartDirectory("quarion.hlp").c_str(), HELP_HELPONHELP, 0);
}

void TMyWWM::CmCalculator()
{
    WinExec("calc.exe", SW_SHOW);
}

void TMyWWM::CmNotepad()
{
    WinExec("notepad.exe", SW_SHOW);
}
