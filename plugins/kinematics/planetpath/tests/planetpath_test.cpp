#include "plugins/kinematics/planetpath/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <cmath>
#include <gtest/gtest.h>
#include <numbers>

struct TPlanetpath : testing::Test {
    static constexpr TPoint earth{100, 100};
    TSimulationDesk planets{"planetpath.sim"};

    void Launch(double km, double kmPerSecond)
    {
        planets.Set(ID_DISTANCE_1, km);
        planets.Set(ID_SPEED_1, kmPerSecond);
    }
    bool Starts()
    {
        planets.Press(ID_START);
        planets.Step();
        return planets.IsEnabled(ID_STOP);
    }
    void Stop()
    {
        if (planets.IsEnabled(ID_STOP))
            planets.Press(ID_STOP);
        planets.Step();
    }
    TColor At(int x, int y) { return planets.Pixel(ID_FIELD, earth.OffsetBy(x, y)); }
};

TEST_F(TPlanetpath, BoxesReadTheThirdLaw)
{
    planets.Press(TEXT_LAW_3);
    planets.Step();
    EXPECT_EQ(planets.Numbers(ID_VALUES_1), (std::vector<double>{25329, 20164, 0.61, 669}));
    EXPECT_EQ(planets.Numbers(ID_VALUES_2), (std::vector<double>{11176, 10715, 0.28, 196}));
    for (double km = 6400; km <= 20000; km += 1700)
        for (double speed = 3; speed <= 11; speed += 0.5) {
            Launch(km, speed);
            const std::vector<double> shown = planets.Numbers(ID_VALUES_1); // a, b, e, T
            if (2 * shown.at(0) - km < 6400)
                continue;
            const double ratio = std::pow(shown.at(3) * 60, 2) / std::pow(shown.at(0) * 1000, 3);
            EXPECT_NEAR(ratio * 3.987e14 / std::pow(2 * std::numbers::pi, 2), 1, 0.012) << km << " " << speed;
        }
}

TEST_F(TPlanetpath, StartsOnlyOnAnOrbitThatCanBeShown)
{
    const struct {
        int law;
        double km, speed;
        bool starts;
    } cases[] = {{TEXT_LAW_1, 10000, 6, true},    {TEXT_LAW_1, 6400, 3, false},
                 {TEXT_LAW_1, 10000, 9, false},   {TEXT_LAW_1, 10000, 8.5, true},
                 {TEXT_LAW_2, 10000, 8.5, false}, {TEXT_LAW_2, 15400, 7, true},
                 {TEXT_LAW_2, 15500, 7, false},   {TEXT_LAW_3, 15500, 7, true}};
    for (const auto& [law, km, speed, starts] : cases) {
        Launch(km, speed);
        planets.Press(law); // counts without a step in between
        EXPECT_EQ(Starts(), starts) << km << " " << speed;
        Stop();
    }
    planets.Set(ID_SPEED_2, 11);
    EXPECT_EQ(planets.Numbers(ID_VALUES_2), std::vector<double>(4, 0));
    EXPECT_FALSE(Starts());
    planets.Press(TEXT_LAW_1);
    EXPECT_TRUE(Starts());
    Stop();
    planets.Press(ID_START);
    planets.Set(ID_SPEED_1, 11);
    planets.Step();
    EXPECT_FALSE(planets.IsEnabled(ID_STOP));
}

TEST_F(TPlanetpath, SatellitesGoRoundAndLeaveTheirOrbitsWhole)
{
    planets.Press(TEXT_LAW_3);
    ASSERT_TRUE(Starts());
    planets.Step(66); // half a period
    EXPECT_EQ(At(159, 0), TColor::LtCyan);
    EXPECT_EQ(planets.Reads(ID_TIME), "t = 330 мин");
    const int white = planets.CountPixels(ID_FIELD, TColor::White);
    planets.Step(134);
    EXPECT_NEAR(planets.CountPixels(ID_FIELD, TColor::White), white, 6);
    Stop();
    EXPECT_EQ(At(-39, 2), TColor::LtCyan);
    EXPECT_EQ(planets.Reads(ID_TIME), "t = 0 мин");
}

TEST_F(TPlanetpath, SectorsAreEqualFromTheFirstOneOn)
{
    planets.Step(3);
    planets.Press(TEXT_LAW_2);
    ASSERT_TRUE(Starts());
    planets.Step(9);
    const double sector = 1e7 * 8000 / 2 * 1500 / (256e3 * 256e3);
    EXPECT_NEAR(planets.CountPixels(ID_FIELD, TColor::LtRed), sector, 0.07 * sector);
    planets.Step(120);
    EXPECT_NEAR(planets.CountPixels(ID_FIELD, TColor::LtRed), 13 * sector, 0.05 * 13 * sector);
    planets.Step(4); // the second revolution
    EXPECT_LT(planets.CountPixels(ID_FIELD, TColor::LtRed), sector / 5);
    planets.Step(9); // its first sector is gray, and lacks a part of one step
    EXPECT_NEAR(planets.CountPixels(ID_FIELD, TColor::LtRed), sector, 0.07 * sector);
}

TEST_F(TPlanetpath, BandsAndHandlesFollowEachOther)
{
    planets.DragTo(ID_DISTANCE_HANDLE_1, {-95, 10});
    EXPECT_EQ(planets.Get(ID_DISTANCE_1), "19968");
    planets.DragTo(ID_SPEED_HANDLE_1, {5, -22});
    EXPECT_EQ(planets.Get(ID_SPEED_1), "4.4");
    EXPECT_EQ(planets.Numbers(ID_VALUES_1).at(2), 0.03);
    Launch(6400, 11);
    EXPECT_EQ(planets.Get(ID_DISTANCE_HANDLE_1), "(-25, 0)");
    EXPECT_EQ(planets.Get(ID_SPEED_HANDLE_1), "(0, -55)");
    EXPECT_FALSE(planets.IsShown(ID_PANEL_2));
}
