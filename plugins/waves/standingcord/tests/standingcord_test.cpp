#include "plugins/testing/simulation_desk.h"
#include "plugins/waves/standingcord/driven_string.h"
#include "plugins/waves/standingcord/resources.h"

#include <gtest/gtest.h>

#include <cmath>
#include <numbers>

struct TStandingCord : testing::Test {
    TSimulationDesk cord{"standingcord.sim"};
    static constexpr TPoint origin{25, 125}; // of the graph

    // How far the string swings at each of its points between coil and reel, in a good half of a period.
    std::vector<int> Envelope(double frequency)
    {
        std::vector<int> heights(62);
        for (int step = 0; step < 40 / frequency + 1; ++step) {
            cord.Step();
            for (int i = 0; i < std::ssize(heights); ++i)
                for (int y = -20; y <= 20; ++y)
                    if (cord.Pixel(ID_SCENE, {30 + 5 * i, 40 + y}) == TColor::Black)
                        heights[i] = std::max(heights[i], std::abs(y));
        }
        return heights;
    }
    bool HasGridLineAt(int x)
    {
        return cord.CountPixels(ID_GRAPH, TColour::bkGray, TRect(x, -97, x + 1, 0).OffsetBy(origin)) > 25;
    }
    int Completions(int steps)
    {
        cord.TakeReports();
        cord.Step(steps);
        return static_cast<int>(cord.TakeReports().size());
    }
};

TEST_F(TStandingCord, ResonancesAreMultiplesOfTheFundamentalWithTheirNodes)
{
    for (const double mass : {10, 30, 57, 100}) {
        for (const double tension : {1.0, 2.3, 5.0}) {
            cord.Set("mass", mass);
            cord.Set("force", tension);
            cord.Press(ID_CLEAR);
            const double f1 = std::sqrt(tension / (mass / 1000)) / 2;
            for (int n = 1; n * f1 < 12; ++n) {
                SCOPED_TRACE(Format("%g g/m, %g N, mode %d", mass, tension, n));
                EXPECT_TRUE(HasGridLineAt(static_cast<int>(std::lround(15 * n * f1))));
                cord.Set("frequency", n * f1);
                const std::vector<int> heights = Envelope(n * f1);
                int nodes = 0;
                for (int i = 0; i < std::ssize(heights); ++i) {
                    const double place = (20 + 5 * i) / 340.0;
                    EXPECT_NEAR(heights[i], 20 * std::abs(std::sin(n * std::numbers::pi * place)), 3.5) << i;
                    nodes += i > 0 && heights[i - 1] < 6 && heights[i] >= 6 && place > 0.13;
                }
                EXPECT_EQ(nodes, n - 1);
            }
        }
    }
}

TEST_F(TStandingCord, HardlyMovesBetweenResonances)
{
    cord.Set("frequency", 7.5);
    EXPECT_LE(std::ranges::max(Envelope(7.5)), 2);
}

TEST_F(TStandingCord, HandleAndBandFollowEachOther)
{
    EXPECT_EQ(cord.Pixel(ID_GRAPH, origin.OffsetBy(75, -14)), TColour::bkg); // the marker covers the line
    cord.DragTo("frequency_drag", {150, -28});
    EXPECT_EQ(cord.Reads(ID_FREQUENCY), "f=10.0 Гц");
    EXPECT_LE(Envelope(10)[30], 1); // the node in the middle
    cord.Set("frequency", 2.6);
    EXPECT_TRUE(cord.Get("frequency_drag").starts_with("(39, "));
    cord.DragTo("frequency_drag", {-10, 10});
    EXPECT_EQ(cord.Reads(ID_FREQUENCY), "f=1.0 Гц");
}

TEST_F(TStandingCord, CompletesEveryPeriodAlsoAfterTheFrequencyFell)
{
    EXPECT_EQ(Completions(1515), 100); // 2π · 12 / 5 = 15.08 steps
    cord.Set("frequency", 1);
    EXPECT_EQ(Completions(754), 10);
}

TEST_F(TStandingCord, FormerLinesStayUntilCleared)
{
    const int gray = cord.CountPixels(ID_GRAPH, TColour::bkGray);
    const int black = cord.CountPixels(ID_SCENE, TColor::Black);
    cord.Set("force", 5);
    cord.Set("force", 3);
    EXPECT_GT(cord.CountPixels(ID_GRAPH, TColour::bkGray), gray + 100);
    cord.Press(ID_CLEAR);
    EXPECT_EQ(cord.CountPixels(ID_GRAPH, TColour::bkGray), gray);
    EXPECT_NEAR(cord.CountPixels(ID_SCENE, TColor::Black), black, 5) << "the larger weight leaves no trace";
}

TEST_F(TStandingCord, HiddenGraphTellsNothing)
{
    cord.Find<TShowHideBase>(ID_GRAPH).ShowData(false);
    const int axes = cord.CountPixels(ID_GRAPH, TColour::frg);
    cord.Set("frequency", 8);
    cord.DragTo("frequency_drag", {150, -28});
    EXPECT_EQ(cord.CountPixels(ID_GRAPH, TColour::frg), axes);
    EXPECT_EQ(cord.Reads(ID_GRAPH), "f\nN");
}

TEST(DrivenString, KeepsItsShapeForDays)
{
    TDrivenString cord;
    cord.SetFrequency(10);
    double highest = 0;
    for (int step = 10'000'000; step < 10'000'100; ++step) {
        cord.GoTo(step);
        EXPECT_NEAR(cord.Displacement(0.5), 0, 1e-6);
        EXPECT_NEAR(cord.Displacement(0.25), -cord.Displacement(0.75), 1e-6);
        highest = std::max(highest, cord.Displacement(0.25));
    }
    EXPECT_NEAR(highest, 1, 0.01);
}
