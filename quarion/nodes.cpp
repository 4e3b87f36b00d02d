#include "quarion/nodes.h"

#include "qlmislib/environment.h"
#include "qlmsmlib/manager.h"
#include "qlmsmlib/wait_cursor.h"
#include "quarion/content_context.h"
#include "quarion/exercise.h"
#include "quarion/reports.h"
#include "quarion/resources.h"
#include "quarion/simulation_frame.h"
#include "winlib/system/programs.h"
#include "winlib/window/desktop.h"

static string FullName(long fileId)
{
    const auto& files = ContentContext().dataFiles;
    return files ? files->GetFullName(fileId) : string();
}

// Sections

TSectionNode::TSectionNode() : TNodeDescription(ICON_SECTION, TEXT_SECTION) {}

// Simulations

TSimulationNode::TSimulationNode(const string& simId) : TNodeDescription(ICON_SIMULATION), simId_(simId)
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
    TMDISimulationManager* const client = ContentContext().client;
    const TWaitCursor wait(client->WindowParent());
    auto frame = std::make_unique<TSimDecoratedFWW>(client, item_->GetFileName(), item_->GetNo(), link);
    if (!frame->GetSimulationWindow())
        return false; // the user knows why
    frame->SetIconSm(&TModule::Program(), iconId_);
    if (frame->Create())
        frame.release(); // deleted when closed
    return false;
}

void TSimulationNode::SetDefaultIcon()
{
    if (const TIcon* icon = item_ ? item_->GetIcon() : nullptr)
        icon_ = *icon;
    else
        TNodeDescription::SetDefaultIcon();
}

void TSimulationNode::SetDefaultTitle()
{
    title_ = item_ ? item_->GetTitle() : simId_;
}

// Films

TMovieNode::TMovieNode(long fileId) : TNodeDescription(ICON_MOVIE), path_(FullName(fileId)) {}

// Films look alike, whatever the record says.
void TMovieNode::ProcessRecord(const TNodeRecord& record)
{
    TNodeDescription::ProcessRecord(record);
    SetDefaultIcon();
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

TSoundNode::TSoundNode(long fileId) : TNodeDescription(ICON_SOUND, TEXT_SOUND), path_(FullName(fileId)) {}

bool TSoundNode::Activate(TNodeReference&)
{
    sndPlaySound(path_.c_str(), SND_ASYNC);
    return false;
}

// Explanations

TExplainNode::TExplainNode(long fileId, long topic)
    : TNodeDescription(ICON_EXPLANATION, TEXT_EXPLANATION), path_(FullName(fileId)), topic_(topic)
{
}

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

// Exercises

TProblemNode::TProblemNode(long fileId, long entryId)
    : TNodeDescription(ICON_EXERCISE, TEXT_EXERCISE), fileId_(fileId), entryId_(entryId)
{
}

bool TProblemNode::Activate(TNodeReference&)
{
    const auto entry = ContentContext().dataFiles->LoadResource(fileId_, entryId_);
    if (entry)
        OpenExercise(*ContentContext().client, title_, *entry);
    return false;
}
