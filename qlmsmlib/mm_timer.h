#pragma once

#include "winlib/window/desktop.h"

#include <atomic>
#include <memory>

inline constexpr uint WM_MMTICK = WM_USER + 21; // WPARAM: the periods since the last post

// What the clock's callback and the user-interface thread share. No lock: every field is one word.
struct MMTFixedInfo {
    std::atomic<std::uint32_t> lastPostTime{0};
    HWND window = nullptr;
    std::atomic<std::uint32_t> ticks{0};
    std::atomic<bool> busy{false};
    std::atomic<bool> pending{false};
    std::atomic<int> backOff{0}; // posts again after 1000 << backOff milliseconds
};

// The clock of all running simulations: counts periods on a thread of its own and posts them to one window.
// While that window is busy it only counts; an unanswered post is repeated after a delay that doubles each
// time.
class TMMTimer
{
public:
    TMMTimer(HWND window, int resolution);
    ~TMMTimer();
    TMMTimer(const TMMTimer&) = delete;

    void Start(int interval); // milliseconds
    void Stop() { Pause(); }
    void Pause();
    void Continue();
    void BusyNow() { info_->busy = true; }
    int ReadyNow(); // answers the periods counted since the last post

    static bool PostTickMessage(MMTFixedInfo& info);
    static void resendTicks(uint id, uint message, std::uintptr_t info, std::uintptr_t, std::uintptr_t);

private:
    int resolution_;
    int interval_ = 0;
    uint timerId_ = 0;
    std::unique_ptr<MMTFixedInfo> info_;
};
