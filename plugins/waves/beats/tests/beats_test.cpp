#include "gliv/core/mouse_regions.h"
#include "plugins/testing/simulation_desk.h"
#include "plugins/waves/beats/resources.h"

#include <gtest/gtest.h>

#include <cmath>
#include <numbers>

struct TBeatsTest : testing::Test {
    TSimulationDesk beats{"beats.sim"};
    int steps = 0;

    void Step(int count)
    {
        beats.Step(count);
        steps += count;
    }
    // Above the axis, by what the bands say; 48 samples are a millisecond.
    double Height(int wave, int sample)
    {
        return amplitudes[wave] * std::sin(2 * std::numbers::pi * kilohertz[wave] * (sample - steps) / 48);
    }
    bool PassesNear(int window, TColor color, int x, double y, double distance)
    {
        distance += 1e-6;
        for (int row = static_cast<int>(std::ceil(y - distance)); row <= y + distance; ++row)
            if (beats.Pixel(window, {x, std::min(row, 119)}) == color)
                return true;
        return false;
    }
    void ExpectPlots()
    {
        for (const int wave : {0, 1}) {
            amplitudes[wave] = beats.Numbers(ID_AMPLITUDE_1 + wave).at(0);
            kilohertz[wave] = beats.Numbers(ID_FREQUENCY_1 + wave).at(0);
        }
        for (int t = 0; t < 186; ++t)
            ASSERT_TRUE(PassesNear(ID_SUM, TColor::White, 5 + 2 * t, 60 - Height(0, t) - Height(1, t), 2))
                << t;
        for (int t = 0; t < 108; ++t)
            ASSERT_TRUE(PassesNear(ID_WAVES, TColour::green, 6 + 2 * t, 40 - Height(1, t), 1)) << t;
    }
    void ExpectBeats(double f1, double f2)
    {
        const double difference = std::abs(f1 - f2);
        EXPECT_EQ(beats.Reads(ID_BEAT_BOX),
                  Format("Частота биений:\nf= %.2f кГц\n", difference) +
                      (f1 == f2 ? "Нет биений"
                                : Format("Период биений:\nT= %.2f мс", beats.Numbers(ID_BEAT_BOX).back())));
        if (f1 != f2) {
            EXPECT_NEAR(beats.Numbers(ID_BEAT_BOX).back(), 1 / difference, 0.00501);
        }
        EXPECT_NEAR(beats.Numbers(ID_PERIOD_1).at(0), 1 / f1, 0.00501);
        EXPECT_NEAR(beats.Numbers(ID_PERIOD_2).at(0), 1 / f2, 0.00501);
    }

    double amplitudes[2] = {};
    double kilohertz[2] = {};
};

TEST_F(TBeatsTest, BoxesAndPlotsFollowEverySetting)
{
    double f2 = 3.2;
    ExpectBeats(3, f2);
    ExpectPlots();
    for (int i = 10; i <= 25; ++i) {
        const double f1 = i / 5.0;
        beats.Set("f1", f1);
        ExpectBeats(f1, f2);
        for (int k = 10; k <= 25; ++k) {
            f2 = k / 5.0;
            SCOPED_TRACE(Format("%g and %g kHz", f1, f2));
            beats.Set("f2", f2);
            ExpectBeats(f1, f2);
            beats.Set("A1", 30 - 4 * (k - 10));
            beats.Set("A2", 30 - 4 * (i - 10));
            Step(1);
            ExpectPlots();
        }
    }
}

TEST_F(TBeatsTest, HandlesSnapAndMoveTheBands)
{
    beats.DragTo("drag_1", {62, 12});
    EXPECT_EQ(beats.Get("drag_1"), "(58, 12)");
    EXPECT_EQ(beats.Reads(ID_AMPLITUDE_1), "A_1= -12.0");
    ExpectBeats(3.4, 3.2);
    beats.Set("drag_2", TPoint(200, -100));
    ExpectBeats(3.4, 5);
    Step(1);
    ExpectPlots();

    beats.Set("f2", 2);
    beats.Set("A2", -12.7);
    EXPECT_EQ(beats.Get("drag_2"), "(5, 12)");
}

TEST_F(TBeatsTest, WavesWaitForTheEndOfADrag)
{
    beats.Find<TDraggableHandle>(ID_HANDLE_2).SetPosition({120, -10}, evChoice);
    ExpectBeats(3, 5);
    EXPECT_EQ(beats.Reads(ID_FREQUENCY_2), "f_2= 3.2 кГц");
    Step(1);
    ExpectPlots();
}

TEST_F(TBeatsTest, HiddenSumStillCompletesItsCycle)
{
    const int withCurve = beats.CountPixels(ID_SUM, TColor::White);
    beats.Find<TShowHideBase>(ID_SUM).ShowData(false);
    EXPECT_LT(beats.CountPixels(ID_SUM, TColor::White), withCurve - 1000);
    beats.TakeReports();
    Step(719);
    EXPECT_TRUE(beats.TakeReports().empty());
    Step(1);
    EXPECT_EQ(beats.TakeReports(), std::vector<string>{"completed "});
}
