#include "qlmsmlib/mm_timer.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

namespace
{

struct TListener : TWindow {
    TListener() { Create(); }
    bool Find(TEventInfo& e) override
    {
        using W = TListener;
        static constexpr TResponse<W> table[] = {On<W, &W::EvTick>(WM_MMTICK)};
        return Lookup(e, this, table) || TWindow::Find(e);
    }
    LRESULT EvTick(uint ticks, long)
    {
        messages.push_back(ticks);
        return 0;
    }
    std::vector<uint> messages;
};

using TMessages = std::vector<uint>;

struct ClockTest : testing::Test {
    TTestDesk desk;
    TListener window;
};

TEST_F(ClockTest, WhileTheWindowIsBusyPeriodsAreOnlyCounted)
{
    TMMTimer timer(window.GetHandle(), 2);
    timer.Start(50);
    desk.Advance(50);
    EXPECT_EQ(window.messages, TMessages{1});
    timer.BusyNow();
    desk.Advance(500);
    EXPECT_EQ(window.messages, TMessages{1});
    EXPECT_EQ(timer.ReadyNow(), 10);
    desk.Advance(100);
    timer.ReadyNow();
    EXPECT_EQ(window.messages, (TMessages{1, 11}));

    timer.Pause();
    desk.Advance(500);
    EXPECT_EQ(window.messages.size(), 2u);
    timer.Continue(); // the period after the last post was counted before the pause
    desk.Advance(50);
    EXPECT_EQ(window.messages, (TMessages{1, 11, 2}));
}

// The window never answers: after the first post the next comes after more than 1 s, then 2 s, 4 s …
TEST_F(ClockTest, AnUnansweredPostIsRepeatedAfterDelaysThatDouble)
{
    MMTFixedInfo info;
    info.window = window.GetHandle();
    std::uint32_t now = 0u - 3000; // the clock begins anew meanwhile
    std::vector<std::uint32_t> posts;
    for (int period = 0; period < 300; ++period, now += 100) {
        desk.SetTicks(now);
        TMMTimer::resendTicks(0, 0, reinterpret_cast<std::uintptr_t>(&info), 0, 0);
        if (info.ticks == 0)
            posts.push_back(period);
    }
    EXPECT_EQ(posts, (std::vector<std::uint32_t>{0, 11, 32, 73, 154}));
    desk.Pump();
    EXPECT_EQ(window.messages, (TMessages{1, 11, 21, 41, 81})); // no period is lost
}

TEST_F(ClockTest, APostToNobodyKeepsThePeriods)
{
    MMTFixedInfo info;
    for (int period = 0; period < 3; ++period)
        TMMTimer::resendTicks(0, 0, reinterpret_cast<std::uintptr_t>(&info), 0, 0);
    EXPECT_EQ(info.ticks, 3u);
    EXPECT_FALSE(info.pending);
}

} // namespace
