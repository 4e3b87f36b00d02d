#include "plugins/testing/simulation_desk.h"
#include "plugins/waves/pitchshift/passing.h"
#include "plugins/waves/pitchshift/resources.h"
#include "plugins/waves/pitchshift/wavefronts.h"

#include <gtest/gtest.h>

// Each speed counts towards the other one.
static double Doppler(double frequency, double listener, double source)
{
    return frequency * (1 + listener / 340) / (1 - source / 340);
}

struct TPitchShift : testing::Test {
    TSimulationDesk doppler{"pitchshift.sim"};
    static constexpr int ticksPerStep = 6;

    void Choose(double listener, double source, double frequency)
    {
        doppler.Set("listener_v", listener);
        doppler.Set("source_v", source);
        doppler.Set("source_freq", frequency);
    }
    void ExpectHeard(double heard, double sent)
    {
        EXPECT_NEAR(doppler.Numbers(ID_HEARD_BOX).at(0), heard, 0.050001);
        EXPECT_NEAR(doppler.Numbers(ID_SHIFT_BOX).at(0), heard - sent, 0.050001);
    }
};

TEST(Passing, FrequencyChangesWhenTheyPassAndEveryRunEnds)
{
    for (double listener = -4; listener <= 4; listener += 0.5) {
        for (double source = -10; source <= 10; source += 0.5) {
            SCOPED_TRACE(Format("%g and %g m/s", listener, source));
            TPassing passing({20, 370, 20, 17}, {listener, source, 20000, 340});
            EXPECT_LT(passing.ListenerX(), passing.SourceX());
            int steps = 0;
            do {
                const int toSource = passing.ListenerX() < passing.SourceX() ? 1 : -1;
                ASSERT_NEAR(passing.HeardFrequency(), Doppler(20000, toSource * listener, -toSource * source),
                            1e-6);
            } while (passing.Step() && ++steps < 400);
            EXPECT_EQ(steps == 400, listener == 0 && source == 0);
        }
    }
}

TEST(Wavefronts, CrowdAheadOfTheSourceAndLeave)
{
    for (const int perStep : {1, 2, 3}) {
        TDOPCircleList list(0, 51, perStep);
        for (int step = 1; step <= 20; ++step)
            list.Step(18 * step, 18);
        const auto& circles = list.Circles();
        EXPECT_EQ(std::ssize(circles), 7 * perStep);
        for (size_t i = 1; i < circles.size(); ++i) {
            const int moved = circles[i].centre - circles[i - 1].centre;
            const int grown = circles[i - 1].radius - circles[i].radius;
            EXPECT_NEAR(grown - moved, (51.0 - 18) / perStep, 0.6);
            EXPECT_NEAR(grown + moved, (51.0 + 18) / perStep, 0.6);
        }
    }
}

TEST_F(TPitchShift, BoxesReadTheLawBeforeTheStart)
{
    EXPECT_EQ(doppler.Reads(ID_SHIFT_BOX), "Δf_L=0.0 Гц");
    for (const double frequency : {100, 7300, 20000}) {
        for (const double listener : {-4.0, -0.5, 0.0, 1.37, 4.0}) {
            for (double source = -10; source <= 10; source += 2.5) {
                Choose(listener, source, frequency);
                ExpectHeard(Doppler(frequency, listener, -source), frequency);
            }
        }
    }
}

TEST_F(TPitchShift, ToneFallsOnPassingAndTheRunEndsAtTheEdge)
{
    Choose(4, -10, 10000);
    doppler.Press(ID_RUN);
    doppler.Step(12 * ticksPerStep - 1);
    EXPECT_FALSE(doppler.IsEnabled(ID_RUN) || doppler.IsEnabled(ID_SOURCE_SPEED));
    EXPECT_EQ(doppler.Reads(ID_HEARD_BOX), "f_L=10424.2 Гц");
    doppler.Step();
    ExpectHeard(9600, 10000);

    doppler.TakeReports();
    doppler.Step(5 * ticksPerStep - 1);
    EXPECT_TRUE(doppler.TakeReports().empty());
    doppler.Step();
    EXPECT_EQ(doppler.TakeReports(), std::vector<string>{"completed "});
    EXPECT_EQ(doppler.Reads(ID_HEARD_BOX), "f_L=10424.2 Гц");
    EXPECT_TRUE(doppler.IsEnabled(ID_RUN) && !doppler.IsEnabled(ID_INIT));
    EXPECT_EQ(doppler.CountPixels(ID_FIELD, TColor::LtGreen), 0);
}

TEST_F(TPitchShift, SettingRightAfterTheStartDoesNotStopTheRun)
{
    doppler.Press(ID_RUN);
    Choose(4, 2, 10000);
    doppler.Step(28 * ticksPerStep);
    ExpectHeard(Doppler(10000, -4, 2), 10000);
    doppler.Press(ID_INIT);
    doppler.Step(3);
    ExpectHeard(Doppler(10000, 4, -2), 10000);
    EXPECT_EQ(doppler.CountPixels(ID_FIELD, TColor::LtGreen), 0);
}
