#include "gliv_ext/gliv_mh/recorder_host.h"

#include "qlmislib/resources.h"
#include "winlib/values/flag_guard.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr int blockSize = 32000;

} // namespace

TRecorderInfoBase::TRecorderInfoBase(TObj* object, int recordSize)
    : size(recordSize), host_(dynamic_cast<TProcessRecorderHost*>(object->GetHost()))
{
    if (!host_)
        throw xmsg("A recorder needs a host that records");
    host_->RegisterRecorder(this);
}

// One whose derived constructor throws goes while the host still holds it.
TRecorderInfoBase::~TRecorderInfoBase()
{
    host_->ForgetRecorder(this);
}

TProcessRecorderHost::TProcessRecorderHost(int simResId, const TSize& size, int maxFrames, int resetId,
                                           int runId, TModule* module)
    : THostWindow(simResId, size + TSize(0, TRecordBand::height), module),
      maxFrames_(maxFrames == 0 ? TRecordBand::noEnd : maxFrames)
{
    SetMode(modeChoice);
    band = new TPRHRecordBand(this, maxFrames_);
    if (resetId)
        CreateResetButton(resetId);
    if (runId)
        CreateRunStopButton(runId);
}

TProcessRecorderHost::~TProcessRecorderHost()
{
    const auto leaving = std::exchange(recorders_, {}); // they look for themselves in the list
}

void TProcessRecorderHost::CreateRunStopButton(int id)
{
    const TRect place = LoadRect(id, GetHostModule());
    runButton = new TRunButton(this, id, place, true);
    *runButton >> modePause >> modeChoice;
    *new TStopButton(this, id + 1, place) >> modeRecord >> modePlay;
    Bind(this, id, evDefault, &TProcessRecorderHost::RfRun);
    Bind(this, id + 1, evDefault, &TProcessRecorderHost::RfStop);
}

void TProcessRecorderHost::CreateResetButton(int id)
{
    (new TInitButton(this, id, LoadRect(id, GetHostModule())))->SetGrayMode(modeChoice);
    Bind(this, id, evDefault, &TProcessRecorderHost::RfReset);
}

void TProcessRecorderHost::RegisterRecorder(TRecorderInfoBase* recorder)
{
    if (GetSetupNumber() != 0)
        throw xmsg("Recorders must be made before their host is set up");
    recordSize_ += recorder->size;
    recorders_.emplace_back(recorder);
}

void TProcessRecorderHost::ForgetRecorder(const TRecorderInfoBase* recorder)
{
    const auto held = std::ranges::find(recorders_, recorder, &std::unique_ptr<TRecorderInfoBase>::get);
    if (held == recorders_.end())
        return;
    recordSize_ -= held->release()->size;
    recorders_.erase(held);
}

void TProcessRecorderHost::SetupObj()
{
    TObj::SetupObj();
    framesPerBlock_ = recordSize_ > 0 ? static_cast<int>(blockSize / recordSize_) : 0;
    if (framesPerBlock_ > 0)
        blocks_.push_back(std::make_unique<char[]>(blockSize));
    if (runButton)
        SetFocusChild(runButton->GetHandle());
}

char* TProcessRecorderHost::GetDataPtr() const
{
    if (framesPerBlock_ == 0)
        return nullptr;
    const int frame = band->GetFrame();
    return blocks_.at(frame / framesPerBlock_).get() + frame % framesPerBlock_ * recordSize_;
}

template <class F>
void TProcessRecorderHost::ForAllRecords(F action)
{
    if (framesPerBlock_ == 0)
        return;
    while (band->GetLastFrame() >= std::ssize(blocks_) * framesPerBlock_)
        blocks_.push_back(std::make_unique<char[]>(blockSize));
    char* record = GetDataPtr();
    for (const auto& recorder : recorders_) {
        action(*recorder, record);
        record += recorder->size;
    }
}

void TProcessRecorderHost::BackupCurrentData()
{
    ForAllRecords([](TRecorderInfoBase& recorder, char* record) { recorder.Backup(record); });
}

void TProcessRecorderHost::RestoreSavedData()
{
    ForAllRecords([](TRecorderInfoBase& recorder, const char* record) { recorder.Restore(record); });
}

void TProcessRecorderHost::SetPlayOrRecordMode()
{
    SetMode(band->GetFrame() < band->GetLastFrame() ? modePlay : modeRecord);
}

// A step may open a message box, whose loop brings the next tick: that one is left out.
void TProcessRecorderHost::DoStep(int ticks)
{
    if (recordingStep_)
        return;
    const TFlagGuard stepping(recordingStep_);
    if (pendingActions_)
        PerformAction();
    band->PreDoStep();
    currentFrame = band->GetFrame();
    if ((GetRequestedMode() & modePlay) || ((GetRequestedMode() & modePause) && !stopped_))
        RestoreSavedData();
    PerformSetMode();
    pendingActions_ = 0;

    // An object may stop the process from inside its step: the frame that it has computed counts.
    const bool isComputing = GetMode() & modeRecord;
    THostWindow::DoStep(ticks);
    if (isComputing && !(GetMode() & modeChoice))
        BackupCurrentData();
    if (GetMode() & modePlay)
        SetPlayOrRecordMode();
    if (GetRequestedMode() & modePause)
        stopped_ = true;
}

void TProcessRecorderHost::PerformAction()
{
    if (pendingActions_ & actReset)
        OnResetButton();
    else if (pendingActions_ & actEnd)
        OnEnd();
    else if (pendingActions_ & actStop)
        OnStopButton();
    else
        OnRunButton();
}

void TProcessRecorderHost::OnRunButton()
{
    const bool hasJustJumped = GetRequestedMode() & modePause;
    if (!stopped_ && !hasJustJumped)
        return;
    DoPlay();
    band->DoPlay();
}

void TProcessRecorderHost::OnStopButton()
{
    if (stopped_)
        return;
    DoStop();
    band->DoStop();
}

void TProcessRecorderHost::OnResetButton()
{
    if (GetMode() & modeChoice)
        return;
    band->DoReset();
    band->SetEndFrame(maxFrames_);
    DoReset();
}

void TProcessRecorderHost::OnEnd()
{
    if (!(GetMode() & modeRecord))
        return;
    DoEnd();
    band->DoEnd();
}

void TProcessRecorderHost::GrayRunButton(bool gray)
{
    if (runButton)
        runButton->Gray(gray);
}

void TProcessRecorderHost::DoPlay()
{
    stopped_ = false;
    if (GetMode() & modeChoice)
        BackupCurrentData();
    SetPlayOrRecordMode();
    EvRun();
}

void TProcessRecorderHost::DoStop()
{
    stopped_ = true;
    SetMode(modePause);
    EvStop();
    CompleteProcess("");
}

void TProcessRecorderHost::DoReverse()
{
    stopped_ = false;
    GrayRunButton(false);
    SetMode(modePlay);
    EvRun();
}

// The frame is loaded at once: the next step may already compute from it.
void TProcessRecorderHost::DoJump()
{
    stopped_ = !(GetRequestedMode() & modePause);
    GrayRunButton(GetEndFrame() == band->GetFrame());
    RestoreSavedData();
    EvJump();
}

void TProcessRecorderHost::DoEnd()
{
    stopped_ = true;
    GrayRunButton(true);
    SetMode(modePause);
    EvEnd();
    CompleteProcess("");
}

void TProcessRecorderHost::DoReset()
{
    stopped_ = true;
    GrayRunButton(false);
    SetMode(modeChoice);
    RestoreSavedData();
    EvReset();
}
