#include "winlib/loop/timers.h"

#include "winlib/host/host.h"
#include "winlib/window/state.h"

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <map>
#include <mutex>
#include <thread>

// Window timers run in the loop; clocks have a thread each, unless a test desk moves the time.

namespace
{

struct TTimer {
    HWND window;
    uint id;
    uint period;
    std::uint32_t due;
};

std::vector<TTimer>& Timers()
{
    static auto* timers = new std::vector<TTimer>;
    return *timers;
}

int TimeLeft(std::uint32_t due, std::uint32_t now) // 0: due
{
    return std::max(static_cast<std::int32_t>(due - now), 0);
}

std::uint32_t NextDue(std::uint32_t due, uint period, std::uint32_t now)
{
    due += period;
    return TimeLeft(due, now) > 0 ? due : now + period; // late ones are not made up for
}

struct TClock {
    uint period;
    TTimeCallback callback;
    std::uintptr_t user;
    std::uint32_t due; // with a manual clock only
    std::thread thread;
    std::mutex mutex;
    std::condition_variable wake;
    bool stopped = false;
};

struct TClocks {
    std::mutex mutex;
    std::map<uint, std::shared_ptr<TClock>> all;
    uint lastId = 0;
    std::atomic<bool> manual = false;
};

TClocks& Clocks()
{
    static auto* clocks = new TClocks;
    return *clocks;
}

void RunClock(const std::shared_ptr<TClock>& clock, uint id)
{
    auto period = std::chrono::milliseconds(clock->period);
    auto next = std::chrono::steady_clock::now() + period;
    std::unique_lock lock(clock->mutex);
    while (!clock->wake.wait_until(lock, next, [&clock] { return clock->stopped; })) {
        lock.unlock();
        clock->callback(id, 0, clock->user, 0, 0);
        lock.lock();
        next = std::max(next + period, std::chrono::steady_clock::now());
    }
}

} // namespace

void TWindow::SetTimer(uint id, uint milliseconds)
{
    HWND self = GetHandle();
    if (!self)
        return;
    KillTimer(id);
    uint period = std::max(milliseconds, 1u);
    Timers().push_back({self, id, period, GetTickCount() + period});
}

void TWindow::KillTimer(uint id)
{
    std::erase_if(Timers(), [&](const TTimer& t) { return t.window == GetHandle() && t.id == id; });
}

void KillTimersOf(HWND window)
{
    std::erase_if(Timers(), [window](const TTimer& t) { return t.window == window; });
}

bool FireDueTimer()
{
    std::uint32_t now = GetTickCount();
    std::vector<TTimer>& timers = Timers();
    auto longest = [now](const TTimer& a, const TTimer& b) {
        return static_cast<std::int32_t>(a.due - now) < static_cast<std::int32_t>(b.due - now);
    };
    auto timer = std::min_element(timers.begin(), timers.end(), longest);
    if (timer == timers.end() || TimeLeft(timer->due, now) > 0)
        return false;
    timer->due = NextDue(timer->due, timer->period, now);
    SendMessage(timer->window, WM_TIMER, timer->id);
    return true;
}

int Earlier(int a, int b)
{
    return a < 0 ? b : b < 0 ? a : std::min(a, b);
}

int TimeToNextTimer()
{
    int left = -1;
    for (const TTimer& timer : Timers())
        left = Earlier(left, TimeLeft(timer.due, GetTickCount()));
    return left;
}

uint timeSetEvent(uint milliseconds, uint, TTimeCallback callback, std::uintptr_t user, uint)
{
    if (!callback)
        return 0;
    TClocks& clocks = Clocks();
    auto clock = std::make_shared<TClock>();
    clock->period = std::max(milliseconds, 1u);
    clock->callback = callback;
    clock->user = user;
    clock->due = GetTickCount() + clock->period;
    std::lock_guard lock(clocks.mutex);
    uint id = ++clocks.lastId;
    clocks.all[id] = clock;
    if (!clocks.manual)
        clock->thread = std::thread(RunClock, clock, id);
    return id;
}

void timeKillEvent(uint id)
{
    TClocks& clocks = Clocks();
    std::shared_ptr<TClock> clock;
    {
        std::lock_guard lock(clocks.mutex);
        auto found = clocks.all.find(id);
        if (found == clocks.all.end())
            return;
        clock = found->second;
        clocks.all.erase(found);
    }
    {
        std::lock_guard lock(clock->mutex);
        clock->stopped = true;
    }
    clock->wake.notify_all();
    if (!clock->thread.joinable())
        return;
    if (clock->thread.get_id() == std::this_thread::get_id())
        clock->thread.detach(); // a callback ends its own clock
    else
        clock->thread.join();
}

void SetManualClock(bool manual)
{
    Clocks().manual = manual;
}

int TimeToNextClock()
{
    TClocks& clocks = Clocks();
    std::lock_guard lock(clocks.mutex);
    int left = -1;
    for (const auto& [id, clock] : clocks.all)
        left = Earlier(left, TimeLeft(clock->due, GetTickCount()));
    return left;
}

void RunDueClocks()
{
    TClocks& clocks = Clocks();
    std::vector<std::pair<uint, std::shared_ptr<TClock>>> due;
    {
        std::lock_guard lock(clocks.mutex);
        for (const auto& [id, clock] : clocks.all)
            if (TimeLeft(clock->due, GetTickCount()) == 0)
                due.emplace_back(id, clock);
    }
    for (const auto& [id, clock] : due) {
        clock->due = NextDue(clock->due, clock->period, GetTickCount());
        if (!clock->stopped)
            clock->callback(id, 0, clock->user, 0, 0);
    }
}

void StopAllTimers()
{
    Timers().clear();
    TClocks& clocks = Clocks();
    while (true) {
        uint id;
        {
            std::lock_guard lock(clocks.mutex);
            if (clocks.all.empty())
                return;
            id = clocks.all.begin()->first;
        }
        timeKillEvent(id);
    }
}
