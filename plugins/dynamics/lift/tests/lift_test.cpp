#include "gliv/controls/band.h"
#include "gliv/core/films.h"
#include "plugins/dynamics/lift/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

struct TLift : testing::Test {
    TSimulationDesk lift{"lift.sim"};

    void Init()
    {
        lift.Press("init");
        lift.Step();
    }
    std::pair<double, double> Range()
    {
        const auto& band = lift.Find<TFloatingBand>("a");
        return {band.Min(), band.Max()};
    }
    int Frame() { return lift.Find<TTranMovie>(ID_BOY).currentFrame; }

    // Of the black arrow in a column of the view, from a row on.
    int ArrowLength(int x, int y, int direction)
    {
        int length = 0;
        while (lift.Pixel(ID_VIEW, {x, y + direction * (length + 1)}) == TColor::Black)
            ++length;
        return length;
    }
};

TEST_F(TLift, VelocityAndSupportFollowTheAcceleration)
{
    for (int i = -10; i <= 10; ++i) {
        const double a = i * 0.2;
        const double v0 = i % 3 * 1.5;
        SCOPED_TRACE(a);
        lift.Set("v0", v0);
        lift.Set("a", a);
        lift.Press("run");
        lift.Step(20);
        EXPECT_NEAR(ArrowLength(56, 116, -1) - ArrowLength(55, 19, 1), 30 * (1 - a), 1);
        lift.Step(100);
        const std::vector<double> box = lift.Numbers("output");
        EXPECT_EQ(box.at(0), 0.3);
        EXPECT_NEAR(box.at(1), std::clamp(v0 - 9.8 * a * 0.3, -5.0, 5.0), 0.0051);
        Init();
    }
}

TEST_F(TLift, AtTheGreatestSpeedTheBandOnlyBrakes)
{
    lift.Set("a", -2);
    lift.Press("run");
    lift.Step(110);
    EXPECT_EQ(lift.Get("a"), "0");
    EXPECT_EQ(Range(), std::pair(0.0, 2.0));
    lift.Set("a", 0.2);
    lift.Step();
    EXPECT_EQ(Range(), std::pair(-2.0, 2.0));
    Init();
    lift.Set("v0", -5);
    EXPECT_EQ(Range(), std::pair(-2.0, 0.0));
    EXPECT_EQ(lift.Get("a"), "0");
}

TEST_F(TLift, BoyTakesThePostureOfTheAcceleration)
{
    lift.Press("run");
    const std::pair<double, const char*> ways[] = {{0.6, "55"}, {1, "677"},       {1.2, "88"},
                                                   {1, "77"},   {-0.2, "612344"}, {0, "32155"},
                                                   {-1, "12"},  {0.4, "1055"}};
    for (const auto& [a, expected] : ways) {
        lift.Set("a", a);
        string frames;
        while (frames.size() < string(expected).size()) {
            lift.Step();
            frames += std::to_string(Frame());
        }
        EXPECT_EQ(frames, expected) << a;
    }
}

TEST_F(TLift, RideEndsAfterTwoSecondsAndLeavesItsGraph)
{
    lift.Set("v0", 4);
    lift.Set("a", 0.4);
    lift.Press("run");
    lift.Step(408);
    lift.Press("stop");
    lift.Step(5);
    EXPECT_EQ(lift.Reads("output"), "t=1.02 с; V=0.00 м/с");
    lift.Press("run");
    lift.Step(392);
    EXPECT_EQ(lift.Numbers("output").at(0), 2);
    lift.Step();
    EXPECT_EQ(lift.TakeCompletions(), 1);
    EXPECT_TRUE(lift.IsEnabled("v0"));
    EXPECT_GT(lift.CountPixels(ID_GRAPH, TColor::LtBlue), 200);
    lift.Press("run");
    EXPECT_EQ(lift.CountPixels(ID_GRAPH, TColor::LtBlue), 0);
}
