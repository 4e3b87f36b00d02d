#include "gliv_ext/gliv_mh/recorder_host.h"
#include "gliv_ext/gliv_mh/tests/resources.h"
#include "plugins/testing/random_student.h"

#include <gtest/gtest.h>

namespace
{

struct TRecording : TSimulationDesk {
    explicit TRecording(int index = 0) : TSimulationDesk("recorded_ball.sim", index) {}

    TRecordBand& band = Find<TRecordBand>("time_band_pos");
    TProcessRecorderHost& host = dynamic_cast<TProcessRecorderHost&>(Host());

    void ClickBand(int x) { Desk().Click(band, x, 8); }
    int FrameAfter(int steps)
    {
        Step(steps);
        EXPECT_EQ(Get("steps"), std::to_string(band.GetFrame()));
        return band.GetFrame();
    }
};

constexpr int reverseButton = 8, playButton = 23, previousButton = 243, nextButton = 258;

TEST(Recorder, IsPlayedReversedAndWoundByMouse)
{
    TRecording ball;
    EXPECT_FALSE(ball.IsEnabled(ID_RESET));
    ball.Press(ID_RUN);
    EXPECT_EQ(ball.FrameAfter(100), 100);
    ball.ClickBand(playButton); // it is the stop button now
    EXPECT_EQ(ball.FrameAfter(3), 100);
    EXPECT_EQ(ball.Hint(), "The process recorder: replay the process again.");

    ball.ClickBand(reverseButton);
    EXPECT_EQ(ball.FrameAfter(30), 70);
    ball.Desk().Show(ball.Host(), "recorder");
    ball.ClickBand(previousButton); // only stops
    ball.ClickBand(previousButton);
    EXPECT_EQ(ball.FrameAfter(2), 69);
    ball.ClickBand(nextButton);
    EXPECT_EQ(ball.FrameAfter(1), 70);

    ball.Desk().Drag(ball.band, {170, 8}, {133, 8});
    EXPECT_EQ(ball.FrameAfter(1), 50);
    ball.ClickBand(playButton);
    EXPECT_EQ(ball.FrameAfter(50), 100);
    EXPECT_EQ(ball.host.GetMode(), TProcessRecorderHost::modePlay);
    EXPECT_EQ(ball.FrameAfter(1), 101);
    EXPECT_EQ(ball.host.GetMode(), TProcessRecorderHost::modeRecord);

    ball.ClickBand(reverseButton);
    EXPECT_EQ(ball.FrameAfter(200), 0);
    EXPECT_EQ(ball.host.GetMode(), TProcessRecorderHost::modePause);
    ball.Press(ID_RESET);
    EXPECT_EQ(ball.FrameAfter(1), 0);
    EXPECT_EQ(ball.band.GetLastFrame(), 0);
}

TEST(Recorder, EndsAtItsLimitUntilItIsReset)
{
    TRecording ball(1);
    ball.host.Run();
    EXPECT_EQ(ball.FrameAfter(9), 5);
    EXPECT_EQ(std::ranges::count(ball.TakeReports(), "completed "), 1);
    EXPECT_FALSE(ball.IsEnabled(ID_RUN));
    ball.Set("time_band_play", "yes");
    EXPECT_EQ(ball.FrameAfter(2), 5);
    ball.Set("time_band_pos", 3);
    EXPECT_EQ(ball.FrameAfter(1), 3);
    EXPECT_TRUE(ball.IsEnabled(ID_RUN));
    ball.Set("time_band_pos", 1);
    ball.host.Run(); // before any step has followed the jump
    EXPECT_EQ(ball.FrameAfter(2), 3);

    ball.host.Run();
    ball.host.Reset(); // goes first
    EXPECT_EQ(ball.FrameAfter(2), 0);
    ball.host.Run();
    ball.Step(2);
    ball.host.End();
    EXPECT_EQ(ball.FrameAfter(3), 2);
    EXPECT_EQ(ball.host.GetEndFrame(), 2);
}

TEST(Recorder, TheStateIsThatOfTheSlidersFrameAfterAnyCommands)
{
    const char* const commands[] = {"time_band_play", "time_band_reverse", "time_band_stop", "time_band_next",
                                    "time_band_previous"};
    for (const int index : {0, 1}) {
        TRecording ball(index);
        std::mt19937 random(index);
        for (int round = 0; round < 4000 && !testing::Test::HasFailure(); ++round) {
            for (unsigned count = random() % 4; count > 0; --count) {
                const unsigned choice = random() % 100;
                if (choice < 70)
                    ball.Set(commands[random() % std::size(commands)], "yes");
                else if (choice < 82)
                    ball.Set("time_band_pos", random() % (ball.band.GetLastFrame() + 1));
                else if (choice < 94)
                    choice % 2 ? ball.host.OnRunButton() : ball.host.OnStopButton();
                else if (choice < 96)
                    choice % 2 ? ball.host.End() : ball.Set("time_band_end", "yes");
                else
                    choice % 2 ? ball.host.Reset() : ball.host.OnResetButton();
            }
            ball.FrameAfter(1);
        }
        TRandomStudent(ball, index).Work(TRandomStudent::Inputs(2000));
        ball.FrameAfter(1);
    }
}

TEST(Recorder, LongRecordingsFillBlocksAndOutgrowTheSetting)
{
    TRecording ball;
    ball.host.SetTimeMultiplier(0.5);
    ball.host.Run();
    EXPECT_EQ(ball.FrameAfter(33001), 33001);
    EXPECT_EQ(ball.Get("time_band_pos"), "32767");
    EXPECT_EQ(ball.Reads("time_band_pos"), "_16500");
    for (const int frame : {2665, 2666, 32767}) { // 2666 frames of 12 bytes fill a block
        ball.Set("time_band_pos", frame);
        EXPECT_EQ(ball.FrameAfter(1), frame);
    }
}

TEST(Recorder, RefusesRecordersThatHaveNoPlaceInTheFrames)
{
    struct TIdle : TRecorderInfoBase {
        explicit TIdle(TObj* object) : TRecorderInfoBase(object, 4) {}
        void Restore(const char*) override {}
        void Backup(char*) override {}
    };
    TRecording ball;
    EXPECT_THROW(new TIdle(&ball.band), xmsg);
    THostWindow plain(ID_THROW, {10, 10}, ball.host.GetHostModule());
    EXPECT_THROW(new TIdle(&plain), xmsg);

    struct TFaulty : TIdle {
        explicit TFaulty(TObj* object) : TIdle(object) { throw xmsg("A resource is missing"); }
    };
    TProcessRecorderHost fresh(ID_THROW, {200, 10}, 0, 0, 0, ball.host.GetHostModule());
    EXPECT_THROW(new TFaulty(&fresh), xmsg); // and its host does not delete it again
}

} // namespace
