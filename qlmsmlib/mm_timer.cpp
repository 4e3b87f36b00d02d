#include "qlmsmlib/mm_timer.h"

#include <algorithm>
#include <utility>

namespace
{

constexpr std::uint32_t firstDelay = 1000; // milliseconds, before an unanswered post is repeated
constexpr int longestBackOff = 10;

} // namespace

TMMTimer::TMMTimer(HWND window, int resolution)
    : resolution_(resolution), info_(std::make_unique<MMTFixedInfo>())
{
    info_->window = window;
}

TMMTimer::~TMMTimer()
{
    Pause();
}

void TMMTimer::Start(int interval)
{
    interval_ = interval;
    Continue();
}

void TMMTimer::Pause()
{
    if (timerId_)
        timeKillEvent(std::exchange(timerId_, 0));
}

// Periods that were counted before a pause come with the next post.
void TMMTimer::Continue()
{
    Pause();
    info_->lastPostTime = GetTickCount();
    info_->busy = false;
    info_->pending = false;
    info_->backOff = 0;
    timerId_ = timeSetEvent(interval_, resolution_, resendTicks,
                            reinterpret_cast<std::uintptr_t>(info_.get()), TIME_PERIODIC);
}

int TMMTimer::ReadyNow()
{
    const bool waiting = PeekMessage(info_->window, WM_MMTICK, WM_MMTICK);
    if (!waiting)
        info_->backOff = 0;
    info_->pending = waiting;
    info_->busy = false;
    return static_cast<int>(info_->ticks);
}

// A post is pending before it can be answered: set afterwards, the mark would outlast a quick answer.
bool TMMTimer::PostTickMessage(MMTFixedInfo& info)
{
    const bool before = info.pending.exchange(true);
    if (!PostMessage(info.window, WM_MMTICK, info.ticks)) {
        info.pending = before;
        return false;
    }
    info.lastPostTime = GetTickCount();
    info.ticks = 0;
    return true;
}

void TMMTimer::resendTicks(uint, uint, std::uintptr_t data, std::uintptr_t, std::uintptr_t)
{
    MMTFixedInfo& info = *reinterpret_cast<MMTFixedInfo*>(data);
    ++info.ticks;
    if (info.busy)
        return;
    if (!info.pending) {
        PostTickMessage(info);
        info.backOff = 0;
    } else if (GetTickCount() - info.lastPostTime > firstDelay << info.backOff) {
        PostTickMessage(info);
        info.backOff = std::min(info.backOff + 1, longestBackOff);
    }
}
