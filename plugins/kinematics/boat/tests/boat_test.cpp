#include "plugins/kinematics/boat/crossing.h"
#include "plugins/kinematics/boat/resources.h"
#include "plugins/testing/simulation_desk.h"
#include "winlib/values/angles.h"

#include <gtest/gtest.h>

namespace
{

constexpr TPoint origin{192, 140};

double Drift(double v, double u, double heading)
{
    return 100 * (v * std::sin(heading * degree) + u) / (v * std::cos(heading * degree));
}

} // namespace

TEST(Crossing, LandsWheneverItsWayMeetsTheFarBankInsideTheField)
{
    for (double v = 2; v <= 5; v += 0.5)
        for (double u = 0; u <= 5; u += 1.25)
            for (int heading = -70; heading <= 70; heading += 7)
                for (int start = -160; start <= 160; start += 16) {
                    TCrossing crossing;
                    crossing.boatSpeed = v;
                    crossing.currentSpeed = u;
                    crossing.heading = heading;
                    crossing.startX = start;
                    TCrossing::TOutcome outcome = TCrossing::underWay;
                    while (outcome == TCrossing::underWay)
                        outcome = crossing.Step();
                    const double x = start + Drift(v, u, heading);
                    ASSERT_EQ(outcome == TCrossing::landed, x > -188 && x < 187) << x;
                }
}

struct TBoat : testing::Test {
    TSimulationDesk boat{"boat.sim"};

    void Choose(double v, double u, double heading, double start)
    {
        boat.Set("boat_velocity", v);
        boat.Set("river_velocity", u);
        boat.Set("boat_angle", heading);
        boat.Set("boat_pos", start);
    }
    void Cross()
    {
        boat.Press(ID_RUN);
        boat.Step();
        boat.StepUntil([&] { return !boat.IsShown(ID_STOP); }, 300);
    }
    TColor FlagAt(int x) { return boat.Pixel(ID_FIELD, origin.OffsetBy(x + 3, -114)); }
};

TEST_F(TBoat, BoxReadsPlaceAndTimeOfTheLanding)
{
    const struct {
        double v, u, heading, start;
    } cases[] = {{3, 3, 0, 0},     {4, 3, 0, 0},        {4, 2, -30, 0}, {2, 0, -70, 160},
                 {5, 0, 70, -160}, {2.3, 5, -25, -100}, {5, 5, 0, 86},  {3.7, 0.9, -44, 3}};
    for (const auto& [v, u, heading, start] : cases) {
        Choose(v, u, heading, start);
        Cross();
        const std::vector<double> shown = boat.Numbers(ID_VALUES); // x, y, V, t
        const double seconds = 100 / (v * std::cos(heading * degree));
        EXPECT_NEAR(shown.at(0), start + Drift(v, u, heading), 0.051);
        EXPECT_EQ(shown.at(1), 100);
        EXPECT_NEAR(shown.at(2), std::hypot(Drift(v, u, heading), 100) / seconds, 0.051);
        EXPECT_NEAR(shown.at(3), seconds, 0.5);
    }
}

TEST_F(TBoat, FlagsTakeTurnsInColourUntilTheFieldIsCleared)
{
    const TColor colors[] = {TColor::LtRed, TColor::LtBlue, TColor::LtGreen, TColor::LtCyan, TColor::LtRed};
    for (int i = 0; i < 5; ++i) {
        Choose(5, 0, 0, 50 + 20 * i);
        Cross();
    }
    for (int i = 0; i < 5; ++i)
        EXPECT_EQ(FlagAt(50 + 20 * i), colors[i]);
    boat.Press(ID_CLEAR);
    Cross();
    EXPECT_EQ(FlagAt(50), TColor::LtYellow);
    EXPECT_EQ(FlagAt(130), TColor::LtRed);
}

TEST_F(TBoat, CarriedOffItReturnsWithoutATrack)
{
    Choose(2, 5, 0, 160);
    boat.TakeReports();
    Cross();
    EXPECT_EQ(boat.TakeReports().back(), "completed ");
    EXPECT_EQ(boat.Reads(ID_VALUES), "x =160.0 м\ny =0.0 м\nV =5.4 м/с\nt =5 с");
}

TEST_F(TBoat, PauseKeepsPlaceAndTimeAndShowsTheArrows)
{
    boat.Press(ID_RUN);
    boat.Step(20);
    EXPECT_EQ(boat.CountPixels(ID_FIELD, TColor::LtBlue), 0);
    boat.Press(ID_STOP);
    boat.Step(5);
    EXPECT_GT(boat.CountPixels(ID_FIELD, TColor::LtBlue), 0);
    EXPECT_FALSE(boat.IsEnabled("boat_angle"));
    boat.Press(ID_RUN);
    boat.Step(20);
    EXPECT_EQ(boat.Numbers(ID_VALUES), (std::vector<double>{60, 60, 4.2, 20}));
    boat.Press(ID_INIT);
    boat.Step();
    EXPECT_EQ(boat.Numbers(ID_VALUES), (std::vector<double>{0, 0, 4.2, 0}));
    boat.Set("arrow_boat_vel", "no");
    EXPECT_EQ(boat.CountPixels(ID_FIELD, TColor::LtBlue), 0);
}

TEST_F(TBoat, DraggedValuesAreThoseThatTheBandsShow)
{
    const struct {
        TPoint tip;
        const char *v, *heading;
    } cases[] = {
        {{0, -10}, "2", "0"}, {{36, -36}, "4.2", "45"}, {{100, -20}, "5", "70"}, {{-9, -90}, "5", "-6"}};
    for (const auto& [tip, v, heading] : cases) {
        boat.DragTo(ID_BOAT_HANDLE, tip);
        EXPECT_EQ(boat.Get("boat_velocity"), v);
        EXPECT_EQ(boat.Get("boat_angle"), heading);
    }
    boat.DragTo(ID_CURRENT_HANDLE, {-20, 0});
    EXPECT_EQ(boat.Get("river_velocity"), "0");
    boat.DragTo(ID_CURRENT_HANDLE, {17, 9});
    EXPECT_EQ(boat.Get("river_velocity"), "1.4");
    boat.Click(ID_FIELD, origin.OffsetBy(100, 2));
    EXPECT_EQ(boat.Get("boat_pos"), "100");
    Cross();
    EXPECT_NEAR(boat.Numbers(ID_VALUES).at(0), 100 + Drift(5, 1.4, -6), 0.051);
}
