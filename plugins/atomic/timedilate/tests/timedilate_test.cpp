#include "plugins/atomic/timedilate/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

struct TTimeDilation : testing::Test {
    TSimulationDesk desk{"timedilate.sim"};

    int StepsToTheEnd()
    {
        desk.TakeReports();
        return desk.StepUntilReport(1000);
    }
    void Run()
    {
        desk.Press(ID_RUN);
        desk.Step();
    }
};

TEST_F(TTimeDilation, BoxAndDialsShowTheDilatedPeriod)
{
    const string atStart = desk.Reads(ID_VALUES);
    for (int hundredths = 105; hundredths <= 145; ++hundredths) {
        desk.Set("gamma", hundredths / 100.0);
        const double shown = desk.Numbers(ID_EXPERIMENT).back();
        EXPECT_NEAR(shown, hundredths / 100.0 * 2000 / 299.792458, 0.01) << hundredths;
        EXPECT_NE(desk.Reads(ID_VALUES).find(Format("= %.2f", shown)), string::npos) << hundredths;
        EXPECT_EQ(desk.Reads(ID_VALUES) == atStart, hundredths == 141);
    }
}

TEST_F(TTimeDilation, LightTakesGammaTimesAsLongInTheMovingClock)
{
    for (const auto& [gamma, steps] : {std::pair{1.05, 206}, {1.25, 245}, {1.45, 285}, {1.45, 285}}) {
        desk.Set("gamma", gamma);
        Run();
        EXPECT_FALSE(desk.IsEnabled(ID_GAMMA));
        EXPECT_EQ(StepsToTheEnd(), steps);
        EXPECT_TRUE(desk.IsEnabled(ID_GAMMA));
    }
    desk.Step(3); // the last picture stays: the source has gone from x = 127 to 333
    EXPECT_EQ(desk.Pixel(ID_EXPERIMENT, {7 + 333, 7 + 130}), TColor(0, 128, 0));
}

TEST_F(TTimeDilation, PauseKeepsThePictureAlsoWhenAClockIsHidden)
{
    desk.Set("gamma", 1.25);
    Run();
    desk.Step(98);
    desk.Press(ID_STOP);
    desk.Step(10);
    const int light = desk.CountPixels(ID_EXPERIMENT, TColor::LtYellow);
    desk.Set("clock_immov_light", "no");
    EXPECT_EQ(desk.Numbers(ID_EXPERIMENT).size(), 5u);
    for (const double reading : desk.Numbers(ID_EXPERIMENT))
        EXPECT_TRUE(reading == 2.67 || std::abs(reading - 3.335) < 0.006) << reading;
    desk.Set("clock_immov_light", "yes");
    EXPECT_EQ(desk.CountPixels(ID_EXPERIMENT, TColor::LtYellow), light); // the steps left no traces
    Run();
    EXPECT_EQ(StepsToTheEnd(), 245 - 98);
}
