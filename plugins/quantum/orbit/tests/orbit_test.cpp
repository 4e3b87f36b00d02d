#include "plugins/quantum/orbit/orbit_wave.h"
#include "plugins/quantum/orbit/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

struct TOrbit : testing::Test {
    static constexpr int centre = 104;
    static constexpr int side = 209;

    TSimulationDesk orbit{"orbit.sim"};

    // Down the middle column, which every wave crosses.
    bool Shows(TColor color)
    {
        return orbit.CountPixels(ID_PICTURE, color, {centre, 0, centre + 1, side}) > 0;
    }
    bool ShowsClosedWave(int n)
    {
        const TPoint onCircle(centre + 3 * n * n, centre - 4 * n * n);
        return Shows(TColour::green) && !Shows(TColour::blue) &&
               orbit.Pixel(ID_PICTURE, onCircle) == TColour::frg;
    }
};

TEST(OrbitWave, AStateHasAsManyWavesAsItsNumber)
{
    for (int n = 2; n <= 4; ++n) {
        const TOrbitWave wave = TOrbitWave::OfState(n);
        int nodes = 0;
        for (double angle = 0.005; angle < 6.285; angle += 0.01)
            nodes += wave.Swing(angle) * wave.Swing(angle + 0.01) < 0;
        EXPECT_EQ(nodes, 2 * n);
    }
}

TEST_F(TOrbit, OnlyTheSquaresOfWholeNumbersClose)
{
    orbit.Press(TEXT_BY_RADIUS);
    orbit.Step();
    for (int mark = 15; mark <= 85; ++mark) {
        orbit.Set("radius", mark * 0.2);
        const bool isSquare = mark == 20 || mark == 45 || mark == 80;
        EXPECT_EQ(Shows(TColour::green), isSquare) << mark;
        EXPECT_EQ(Shows(TColour::blue), !isSquare) << mark;
    }
    orbit.Press(TEXT_BY_STATE);
    EXPECT_TRUE(ShowsClosedWave(3));
}

TEST_F(TOrbit, TheWidestWaveStaysInTheWindow)
{
    orbit.Set("mode", 0);
    orbit.Step();
    orbit.Set("radius", 17);
    ASSERT_TRUE(Shows(TColour::blue));
    for (int i = 0; i < side; ++i)
        for (const TPoint rim : {TPoint(i, 0), TPoint(0, i), TPoint(i, side - 1), TPoint(side - 1, i)})
            ASSERT_EQ(orbit.Pixel(ID_PICTURE, rim), TColour::bkg);
}

TEST_F(TOrbit, ATransitionTakesFifteenTicksByHandAndByScript)
{
    orbit.Press(TEXT_STATE_4);
    orbit.TakeReports();
    orbit.Step(14);
    EXPECT_TRUE(Shows(TColour::blue));
    EXPECT_FALSE(orbit.IsEnabled(TEXT_STATE_2) || orbit.IsEnabled(TEXT_BY_RADIUS));
    EXPECT_TRUE(orbit.TakeReports().empty());
    orbit.Step();
    EXPECT_EQ(orbit.TakeReports(), std::vector<string>{"completed "});
    EXPECT_TRUE(ShowsClosedWave(4));

    orbit.Set("state", 0);
    orbit.Step(15);
    EXPECT_TRUE(ShowsClosedWave(2));
    orbit.Set("mode", 0);
    EXPECT_EQ(orbit.Get("radius"), "4");
}

TEST_F(TOrbit, ClicksBetweenTwoStepsAllCount)
{
    orbit.Press(TEXT_BY_RADIUS);
    orbit.Press(TEXT_STATE_4);
    orbit.Step(15);
    EXPECT_TRUE(orbit.IsShown("radius"));
    EXPECT_EQ(orbit.Get("radius"), "16");
    EXPECT_TRUE(ShowsClosedWave(4));
}
