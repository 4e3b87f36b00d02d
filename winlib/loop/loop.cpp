#include "winlib/frames/frame_events.h"
#include "winlib/loop/application.h"
#include "winlib/loop/boxes.h"
#include "winlib/loop/input.h"
#include "winlib/loop/queue.h"
#include "winlib/loop/timers.h"
#include "winlib/window/composing.h"
#include "winlib/window/state.h"

#include <utility>

namespace
{

// A busy queue must not keep the user's events and the picture waiting longer than this. Milliseconds.
constexpr std::uint32_t lookPeriod = 5;
constexpr std::uint32_t framePeriod = 40;
constexpr std::uint32_t paintingTime = 10;

constexpr std::uint32_t commandPeriod = 100; // from one question to the enablers to the next

struct TLoopState {
    int steps = 0; // on the stack
    bool quits = false;
    int result = 0;
    int boxes = 0; // shown while the message of the innermost step was handled
    std::uint32_t lastLook = 0;
    std::uint32_t lastFrame = 0;
    std::uint32_t lastCommands = 0;
    unsigned pointerVersion = 0; // of the tree, when the pointer was last looked at
    std::vector<TWindow*> lateDeletes;
    std::vector<std::function<void()>> lateWork;
};

TLoopState& State()
{
    static auto* state = new TLoopState;
    return *state;
}

void LookAtHost()
{
    State().lastLook = GetTickCount();
    Host().TakeEvents();
}

void ShowFrame()
{
    ShowPictures();
    if (std::exchange(State().pointerVersion, Desktop().treeVersion) != Desktop().treeVersion)
        UpdatePointer(); // something may have moved under the resting mouse
}

bool HandleRecord()
{
    std::optional<TRecord> record = TakeRecord();
    if (!record)
        return false;
    if (const TMsg* msg = std::get_if<TMsg>(&*record))
        DispatchMessage(*msg);
    else
        HandleHostEvent(std::get<THostEvent>(*record));
    return true;
}

bool DoLateWork()
{
    TLoopState& state = State();
    if (!state.lateDeletes.empty()) {
        TWindow* window = state.lateDeletes.front();
        state.lateDeletes.erase(state.lateDeletes.begin());
        delete window;
        return true;
    }
    if (!state.lateWork.empty()) {
        std::function<void()> work = std::move(state.lateWork.front());
        state.lateWork.erase(state.lateWork.begin());
        work();
        return true;
    }
    return false;
}

void FrameOutOfTurn()
{
    std::uint32_t start = GetTickCount();
    FireDueTimer();
    while (GetTickCount() - start < paintingTime && PaintNext())
        ;
    ShowFrame();
    State().lastFrame = GetTickCount();
}

// Answers in how many milliseconds it is due again, even if nothing happens; −1: need not.
int AskEnablers()
{
    std::uint32_t passed = GetTickCount() - State().lastCommands;
    if (passed < commandPeriod)
        return static_cast<int>(commandPeriod - passed);
    State().lastCommands = GetTickCount();
    UpdateCommands();
    return -1;
}

void Turn()
{
    TLoopState& state = State();
    if (TLoop::Instance().IsOutermost() && DoLateWork())
        return;
    if (GetTickCount() - state.lastLook > lookPeriod)
        LookAtHost();
    if (GetTickCount() - state.lastFrame > framePeriod)
        FrameOutOfTurn();
    if (HandleRecord())
        return;
    LookAtHost();
    if (HandleRecord() || FireDueTimer() || PaintNext())
        return;
    int commands = AskEnablers();
    ShowFrame();
    if (!TLoop::Instance().HasWork())
        Host().Wait(Earlier(TimeToNextTimer(), commands));
    state.lastFrame = GetTickCount(); // nothing was waiting
}

} // namespace

TLoop& TLoop::Instance()
{
    static TLoop loop;
    return loop;
}

void TLoop::Step()
{
    TLoopState& state = State();
    int boxesOutside = std::exchange(state.boxes, 0);
    ++state.steps;
    std::exception_ptr failure;
    try {
        Turn();
    } catch (...) {
        failure = std::current_exception();
    }
    if (failure) {
        try {
            if (TApplication* application = TApplication::Current())
                application->HandleException(std::move(failure));
            else
                ReportException(std::move(failure));
        } catch (...) { // the report failed; the loop goes on
        }
        failure = nullptr;
    }
    --state.steps;
    state.boxes = boxesOutside;
}

void TLoop::Quit(int result)
{
    State().quits = true;
    State().result = result;
}

bool TLoop::Quits() const
{
    return State().quits;
}

int TLoop::Result() const
{
    return State().result;
}

bool TLoop::IsOutermost() const
{
    return !InnermostHandling() && State().steps <= 1 && !std::current_exception();
}

void TLoop::LateDelete(TWindow* window)
{
    ForgetLateDelete(window);
    State().lateDeletes.push_back(window);
}

void TLoop::RunLate(std::function<void()> work)
{
    State().lateWork.push_back(std::move(work));
}

void TLoop::ForgetLateDelete(TWindow* window)
{
    std::erase(State().lateDeletes, window);
}

bool TLoop::HasWork()
{
    bool late = IsOutermost() && !(State().lateDeletes.empty() && State().lateWork.empty());
    return late || !IsQueueEmpty() || TimeToNextTimer() == 0 || IsPaintWaiting();
}

void TLoop::Reset()
{
    while (IsOutermost() && DoLateWork())
        ;
    State() = TLoopState();
}

void NoteBoxShown()
{
    ++State().boxes;
}

bool WasBoxShown()
{
    return State().boxes > 0;
}

std::uint32_t GetTickCount()
{
    return Host().Ticks();
}

uint GetCaretBlinkTime()
{
    return 500;
}

void Sleep(uint milliseconds)
{
    ShowFrame();
    Host().Pause(static_cast<int>(milliseconds));
}
