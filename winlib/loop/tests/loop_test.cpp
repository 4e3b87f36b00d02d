#include "winlib/loop/application.h"
#include "winlib/loop/boxes.h"
#include "winlib/window/tests/probe.h"
#include "winlib/window/window_data.h"

#include <stdexcept>
#include <thread>

namespace
{

class Loop : public testing::Test
{
protected:
    Loop()
    {
        top.Create();
        desk.Pump();
        TProbe::TakeLog();
    }
    TTestDesk desk;
    TProbe top{"top", nullptr, {100, 100, 500, 400}, WS_VISIBLE};
};

} // namespace

TEST_F(Loop, KeepsPostsOfAllThreadsInTheirOrder)
{
    constexpr uint count = 2000;
    std::vector<WPARAM> first, second;
    top.OnMessage = [&](const TMsg& m) {
        if (m.message == WM_USER)
            (m.lParam ? second : first).push_back(m.wParam);
    };
    HWND handle = top.GetHandle();
    auto post = [handle](LPARAM who) {
        for (uint i = 0; i < count; ++i)
            PostMessage(handle, WM_USER, i, who);
    };
    std::thread other(post, 1);
    post(0);
    EXPECT_TRUE(PeekMessage(handle, WM_USER, WM_USER));
    EXPECT_FALSE(PeekMessage(handle, WM_USER + 1, WM_USER + 9));
    while (second.size() < count)
        desk.Pump();
    other.join();
    EXPECT_EQ(first.size(), count);
    EXPECT_TRUE(std::is_sorted(first.begin(), first.end()));
    EXPECT_TRUE(std::is_sorted(second.begin(), second.end()));
}

TEST_F(Loop, ReportsAnExceptionOnceAndGoesOnInModalLoopsToo)
{
    int handled = 0;
    top.OnMessage = [&](const TMsg& m) {
        switch (m.message) {
        case WM_USER: // a modal loop in which something fails
            top.PostMessage(WM_USER + 1);
            while (handled < 2)
                TLoop::Instance().Step();
            break;
        case WM_USER + 1:
            top.PostMessage(WM_USER + 2);
            ++handled;
            throw xmsg("first");
        case WM_USER + 2:
            ++handled;
            MessageBox(nullptr, "told already", "");
            throw std::runtime_error("second");
        case WM_USER + 3:
            throw 5;
        }
    };
    top.PostMessage(WM_USER);
    top.PostMessage(WM_USER + 3);
    desk.Pump();
    std::vector<string> texts;
    for (const TTestDesk::TBox& box : desk.Boxes())
        texts.push_back(box.text);
    EXPECT_EQ(handled, 2);
    EXPECT_EQ(texts, (TLog{"Unknown exception", "first", "told already"}));
}

TEST_F(Loop, PaintsAndFiresTimersWhileTheQueueNeverEmpties)
{
    int posts = 0, painted = 0, timers = 0;
    top.OnMessage = [&](const TMsg& m) {
        painted += m.message == WM_PAINT;
        timers += m.message == WM_TIMER;
        if (m.message == WM_USER && ++posts < 100) {
            Sleep(10);
            top.PostMessage(WM_USER);
            if (posts == 10)
                top.Invalidate();
            if (posts == 50) {
                EXPECT_EQ(painted, 1);
                EXPECT_GT(timers, 2);
            }
        }
    };
    top.SetTimer(1, 100);
    top.PostMessage(WM_USER);
    desk.Pump();
    EXPECT_EQ(posts, 100);
}

TEST_F(Loop, TheProgramInFrontTakesActivationAndFocusAway)
{
    TNativeId native = top.WindowData().native;
    top.Watched = {WM_NCACTIVATE, WM_KILLFOCUS, WM_SETFOCUS};
    auto activate = [&](TNativeId id) {
        PostHostEvent({.kind = THostEvent::TKind::Active, .window = id});
        desk.Pump();
    };
    activate(native);
    EXPECT_EQ(TProbe::TakeLog(), TLog{}); // it only confirms
    activate(0);
    EXPECT_EQ(GetActiveWindow(), nullptr);
    EXPECT_EQ(GetFocus(), nullptr);
    activate(native);
    EXPECT_EQ(GetFocus(), top.GetHandle());
    EXPECT_EQ(TProbe::TakeLog(), (TLog{"top 086 0", "top 008 0", "top 086 1", "top 007 0"}));
}

TEST_F(Loop, TimersFireInTimeAndEndWithTheirWindow)
{
    auto* child = new TProbe("child", &top, {0, 0, 10, 10});
    child->Create();
    child->Watched = {WM_TIMER};
    TProbe::TakeLog();
    child->SetTimer(1, 100);
    child->SetTimer(2, 250);
    desk.Advance(510);
    EXPECT_EQ(TProbe::TakeLog(), (TLog{"child 113 1", "child 113 1", "child 113 2", "child 113 1",
                                       "child 113 1", "child 113 1", "child 113 2"}));
    Sleep(1000); // late ticks are not made up for
    desk.Pump();
    EXPECT_EQ(TProbe::TakeLog().size(), 2u);
    child->KillTimer(1);
    child->Destroy();
    desk.Advance(1000);
    EXPECT_EQ(TProbe::TakeLog(), TLog{"child clean up"});
}

namespace
{
void Count(uint, uint, std::uintptr_t user, std::uintptr_t, std::uintptr_t)
{
    ++*reinterpret_cast<std::atomic<int>*>(user);
}
} // namespace

TEST_F(Loop, ClocksFollowTheDesk)
{
    std::atomic<int> ticks = 0;
    uint id = timeSetEvent(50, 2, Count, reinterpret_cast<std::uintptr_t>(&ticks), TIME_PERIODIC);
    desk.Advance(1000);
    EXPECT_EQ(ticks, 20);
    timeKillEvent(id);
    desk.Advance(1000);
    EXPECT_EQ(ticks, 20);
}

TEST(Clock, RunsOnItsOwnThreadAndIsQuietAfterItsEnd)
{
    std::atomic<int> ticks = 0;
    uint id = timeSetEvent(1, 1, Count, reinterpret_cast<std::uintptr_t>(&ticks), TIME_PERIODIC);
    while (ticks < 5)
        std::this_thread::yield();
    timeKillEvent(id);
    int after = ticks;
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
    EXPECT_EQ(ticks, after);
}

TEST_F(Loop, LateWorkWaitsForHandlersAndExceptions)
{
    bool done = false, doneInHandler = false;
    top.OnMessage = [&](const TMsg& m) {
        if (m.message != WM_USER)
            return;
        TLoop::Instance().RunLate([&] { done = true; });
        TLoop::Instance().Step();
        doneInHandler = done;
        throw xmsg("x");
    };
    top.PostMessage(WM_USER);
    desk.Pump();
    EXPECT_FALSE(doneInHandler);
    EXPECT_TRUE(done);
}
