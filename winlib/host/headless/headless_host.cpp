#include "winlib/host/headless/headless_host.h"

#include "winlib/loop/timers.h"

#include <chrono>
#include <cstdio>
#include <cstdlib>

void THeadlessHost::CreateNative(TNativeId id, const TNativeSpec& spec)
{
    natives_[id] = {spec.canvas};
}

void THeadlessHost::DestroyNative(TNativeId id)
{
    natives_.erase(id);
}

void THeadlessHost::SetNativeState(TNativeId id, TNativeState state, bool)
{
    TNative& native = natives_[id];
    if (state == TNativeState::Maximized)
        PostHostEvent({.kind = THostEvent::TKind::Placed, .window = id, .time = ticks_, .rect = screen});
    else if (native.state == TNativeState::Maximized && state == TNativeState::Normal)
        PostHostEvent(
            {.kind = THostEvent::TKind::Placed, .window = id, .time = ticks_, .rect = native.normal});
    native.state = state;
}

void THeadlessHost::PlaceNative(TNativeId id, const TRect& canvas)
{
    if (natives_[id].state != TNativeState::Maximized)
        natives_[id].normal = canvas;
}

void THeadlessHost::AskForFile(TNativeId owner, const TFileQuestion&)
{
    PostHostEvent({.kind = THostEvent::TKind::FileChosen, .window = owner, .time = ticks_});
}

void THeadlessHost::Wait(int milliseconds)
{
    if (InnermostHandling() == TurnedFrom)
        return;
    int clock = TimeToNextClock();
    int way = milliseconds < 0 ? clock : clock < 0 ? milliseconds : std::min(clock, milliseconds);
    if (way >= 0) {
        ticks_ += static_cast<std::uint32_t>(way);
        RunDueClocks();
        return;
    }
    // Only another thread can end this.
    std::unique_lock lock(mutex_);
    if (!wake_.wait_for(lock, std::chrono::seconds(20), [this] { return woken_; })) {
        std::fputs("A modal loop without a display waits for input that nobody gives.\n", stderr);
        std::abort();
    }
    woken_ = false;
}

void THeadlessHost::WakeUp()
{
    {
        std::lock_guard lock(mutex_);
        woken_ = true;
    }
    wake_.notify_all();
}
