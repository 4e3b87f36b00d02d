#pragma once

#include "winlib/host/host.h"
#include "winlib/window/window_data.h"

#include <atomic>
#include <condition_variable>
#include <map>
#include <mutex>

// A host without a display. Its clock stands still unless somebody waits or moves it.
class THeadlessHost : public THost
{
public:
    static constexpr TRect screen{0, 0, 1024, 768};

    void SetTicks(std::uint32_t ticks) { ticks_ = ticks; }
    // The handler inside which a test turns the loop; null outside all. The test knows what comes next, so
    // nobody waits there.
    const THandling* TurnedFrom = nullptr;

    void CreateNative(TNativeId id, const TNativeSpec& spec) override;
    void DestroyNative(TNativeId id) override;
    void SetNativeState(TNativeId id, TNativeState state, bool activate) override;
    void PlaceNative(TNativeId id, const TRect& canvas) override;
    void RaiseNative(TNativeId, bool) override {}
    void SetNativeTitle(TNativeId, const string&) override {}
    void SetNativeIcon(TNativeId, const TIcon&) override {}
    void SetMenuBar(TNativeId, const TMenu*) override {}
    void OpenMenuBar(TNativeId, char32_t) override {}
    void BlockMenuBar(TNativeId, bool) override {}
    void OpenPopupMenu(TNativeId, const TMenu&, const TPoint&, const TRect*) override {}
    void AskForFile(TNativeId owner, const TFileQuestion& question) override;
    void ShowPicture(TNativeId, const TSurface&, const std::vector<TRect>&) override {}
    void SetPointer(TNativeId, const TCursorImage*, int) override {}
    void TakeEvents() override {}
    // Returns at once to a test that turns the loop; a modal loop gets its time, so that its timers run.
    void Wait(int milliseconds) override;
    void WakeUp() override;
    void Pause(int milliseconds) override { ticks_ += static_cast<std::uint32_t>(milliseconds); }
    std::uint32_t Ticks() override { return ticks_; }
    std::vector<TRect> Screens() override { return {screen}; }

private:
    struct TNative {
        TRect normal;
        TNativeState state = TNativeState::Hidden;
    };
    std::map<TNativeId, TNative> natives_;
    std::atomic<std::uint32_t> ticks_ = 1'000'000;

    std::mutex mutex_;
    std::condition_variable wake_;
    bool woken_ = false;
};
