#include "quarion/nodes.h"

#include "qlmislib/environment.h"
#include "qlmsmlib/manager.h"
#include "qlmsmlib/wait_cursor.h"
#include "quarion/content_context.h"
#include "quarion/exercise.h"
#include "quarion/reports.h"
#include "quarion/resources.h"
#include "quarion/simulation_frame.h"
#include "winlib/loop/application.h"
#include "winlib/system/programs.h"
#include "winlib/window/desktop.h"

static string FullName(long fileId)
{
    const auto& files = ContentContext().dataFiles;
    return files ? files->GetFullName(fileId) : string();
}

static string ProgramText(int id)
{
    return TModule::Program().LoadText(id);
}

// Sections

void TSectionNode::SetDefaultIcon()
{
    icon_ = DefIcon(ICON_SECTION);
}

void TSectionNode::SetDefaultTitle()
{
    title_ = ProgramText(TEXT_SECTION);
}

// Simulations

TSimulationNode::TSimulationNode(const string& simId) : simId_(simId)
{
    if (const auto& simulations = ContentContext().simulations)
        if (const TSimulationsList::TItem* item = (*simulations)[simId])
            item_ = {simulations, item};
}

bool TSimulationNode::Activate(TNodeReference& link)
{
    if (!item_) {
        ReportError(TEXT_NOSIMULATION);
        return false;
    }
    const TApplication* const application = TApplication::Current();
    const TWaitCursor wait(application ? application->GetMainWindow() : nullptr);
    auto frame = std::make_unique<TSimDecoratedFWW>(ContentContext().client, item_->GetFileName(),
                                                    item_->GetNo(), link);
    if (!frame->GetSimulationWindow())
        return false; // the user knows why
    frame->SetIconSm(&TModule::Program(), iconId_);
    if (frame->Create())
        frame.release(); // deleted when closed
    return false;
}

void TSimulationNode::SetDefaultIcon()
{
    const TIcon* const icon = item_ ? item_->GetIcon() : nullptr;
    icon_ = icon ? *icon : DefIcon(ICON_SIMULATION);
}

void TSimulationNode::SetDefaultTitle()
{
    title_ = item_ ? item_->GetTitle() : simId_;
}

// Films

TMovieNode::TMovieNode(long fileId) : path_(FullName(fileId)) {}

// Films look alike, whatever the record says.
void TMovieNode::ProcessRecord(const TNodeRecord& record)
{
    TNodeDescription::ProcessRecord(record);
    icon_ = DefIcon(ICON_MOVIE);
}

bool TMovieNode::Activate(TNodeReference&)
{
    const int result =
        ShellExecute(nullptr, nullptr, path_.c_str(), nullptr, TEnvironment::GetStartPath().c_str(), SW_SHOW);
    if (result >= 32)
        return false;
    switch (result) {
    case 2:
    case 3:
    case 5:
    case 11:
        ReportError(TEXT_NOMOVIE);
        break;
    case 27:
    case 31:
        ReportError(TEXT_NOPLAYER);
        break;
    default:
        ReportError(TEXT_PLAYERFAILS);
    }
    return false;
}

// Sounds

TSoundNode::TSoundNode(long fileId) : path_(FullName(fileId)) {}

bool TSoundNode::Activate(TNodeReference&)
{
    sndPlaySound(path_.c_str(), SND_ASYNC);
    return false;
}

void TSoundNode::SetDefaultIcon()
{
    icon_ = DefIcon(ICON_SOUND);
}

void TSoundNode::SetDefaultTitle()
{
    title_ = ProgramText(TEXT_SOUND);
}

// Explanations

TExplainNode::TExplainNode(long fileId, long topic) : path_(FullName(fileId)), topic_(topic) {}

TExplainNode::~TExplainNode()
{
    const TWindow* const client = ContentContext().client;
    if (client && client->IsWindow())
        WinHelp(client->GetHandle(), path_.c_str(), HELP_QUIT, 0);
}

bool TExplainNode::Activate(TNodeReference&)
{
    WinHelp(ContentContext().client->GetHandle(), path_.c_str(), HELP_CONTEXT, topic_);
    return false;
}

void TExplainNode::SetDefaultIcon()
{
    icon_ = DefIcon(ICON_EXPLANATION);
}

void TExplainNode::SetDefaultTitle()
{
    title_ = ProgramText(TEXT_EXPLANATION);
}

// Exercises

bool TProblemNode::Activate(TNodeReference&)
{
    const auto entry = ContentContext().dataFiles->LoadResource(fileId_, entryId_);
    if (entry)
        OpenExercise(*ContentContext().client, title_, *entry);
    return false;
}

void TProblemNode::SetDefaultIcon()
{
    icon_ = DefIcon(ICON_EXERCISE);
}

void TProblemNode::SetDefaultTitle()
{
    title_ = ProgramText(TEXT_EXERCISE);
}
