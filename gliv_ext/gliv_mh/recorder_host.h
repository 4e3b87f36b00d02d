#pragma once

#include "gliv/controls/buttons.h"
#include "gliv/core/host_window.h"
#include "gliv_ext/gliv_mh/record_band.h"

#include <memory>

class TProcessRecorderHost;

// Copies the state of one object into `size` bytes of a frame and back. The bytes are not aligned. The
// object's host owns it; xmsg tells when that is no recorder host, or is set up already.
class TRecorderInfoBase
{
public:
    TRecorderInfoBase(TObj* object, int size);
    virtual ~TRecorderInfoBase();
    TRecorderInfoBase(const TRecorderInfoBase&) = delete;

    virtual void Restore(const char* record) = 0;
    virtual void Backup(char* record) = 0;

    const int size;

private:
    TProcessRecorderHost* host_;
};

// A host that keeps every step of its process as a frame, with a band below it that replays them. Frame 0 is
// the state at the first start. Without recorders, or with more than 32000 bytes a frame, frames are only
// counted.
class TProcessRecorderHost : public THostWindow
{
public:
    static constexpr TMode modeChoice{0x10000000}; // nothing is recorded yet
    static constexpr TMode modeRecord{0x20000000}; // each step computes a frame
    static constexpr TMode modePlay{0x40000000};   // each step loads one
    static constexpr TMode modePause{INT_MIN};

    // `size` is without the band. 0 stands for no limit, no reset button, no run button; the stop button has
    // the number after the run button's.
    TProcessRecorderHost(int simResId, const TSize& size, int maxFrames, int resetId, int runId,
                         TModule* module);
    ~TProcessRecorderHost() override;

    void SetupObj() override;
    void DoStep(int ticks) override;
    void DoStep(TDC& dc) override { TObj::DoStep(dc); }

    // For derived hosts, after the state has changed.
    virtual void EvReset() {}
    virtual void EvRun() {}
    virtual void EvStop() {}
    virtual void EvJump() {}
    virtual void EvEnd() {}

    // At the start of the next step, and only the first of these that was asked for.
    void Reset() { pendingActions_ |= actReset; }
    void End() { pendingActions_ |= actEnd; } // the process is over: nothing more can be recorded
    void Stop() { pendingActions_ |= actStop; }
    void Run() { pendingActions_ |= actRun; }
    void PerformAction();

    // At once, for host and band.
    void OnRunButton();
    void OnStopButton();
    void OnResetButton();
    void OnEnd();
    void RfRun(const TEvInfoBase*) { OnRunButton(); }
    void RfStop(const TEvInfoBase*) { OnStopButton(); }
    void RfReset(const TEvInfoBase*) { OnResetButton(); }

    // The host's own side of each change.
    void DoPlay();
    void DoStop();
    void DoReverse();
    void DoJump();
    void DoEnd();
    void DoReset();
    void SetPlayOrRecordMode();

    void RegisterRecorder(TRecorderInfoBase* recorder);
    char* GetDataPtr() const; // of the frame that the slider stands on; null when nothing is stored
    void BackupCurrentData();
    void RestoreSavedData();
    int GetEndFrame() const { return band->GetEndFrame(); }
    void SetTimeMultiplier(double factor) { band->SetFactor(factor); } // of the number that the band shows

    void CreateRunStopButton(int id);
    void CreateResetButton(int id);

protected:
    TRecordBand* band;
    TRunButton* runButton = nullptr;
    int currentFrame = 0; // of this step

private:
    friend TRecorderInfoBase;
    enum TAction { actRun = 1, actStop = 2, actReset = 4, actEnd = 8 };
    void ForgetRecorder(const TRecorderInfoBase* recorder);
    void GrayRunButton(bool gray);
    template <class F>
    void ForAllRecords(F action);

    int maxFrames_;
    bool stopped_ = true; // false also for the one step after a jump
    bool recordingStep_ = false;
    int pendingActions_ = 0;
    std::vector<std::unique_ptr<TRecorderInfoBase>> recorders_;
    long recordSize_ = 0;
    int framesPerBlock_ = 0;
    std::vector<std::unique_ptr<char[]>> blocks_;
};

// Passes the user's actions on to the host.
class TPRHRecordBand : public TRecordBand
{
public:
    TPRHRecordBand(TProcessRecorderHost* host, int endFrame) : TRecordBand(host, endFrame), host_(host) {}
    void EventPlay() override { host_->DoPlay(); }
    void EventStop() override { host_->DoStop(); }
    void EventReverse() override { host_->DoReverse(); }
    void EventJump() override { host_->DoJump(); }
    void EventEnd() override { host_->DoEnd(); }

private:
    TProcessRecorderHost* host_;
};
