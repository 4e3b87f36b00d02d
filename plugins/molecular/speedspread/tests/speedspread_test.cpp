#include "gliv_ext/gliv_td/rect_gas_container.h"
#include "gliv_ext/gliv_td/tests/gas_watch.h"
#include "plugins/molecular/speedspread/maxwell.h"
#include "plugins/molecular/speedspread/resources.h"
#include "plugins/testing/simulation_desk.h"

struct TSpeedSpread : testing::Test {
    static constexpr TPoint origin{12, 195};
    TSimulationDesk desk{"speedspread.sim"};
    TIdealGas& gas = static_cast<TIdealGas&>(*desk.Find<TRectGasContainer>(ID_VESSEL).gas);

    void Choose()
    {
        desk.Press(ID_CHOICE);
        desk.Step();
    }
    // The middle of the curve's highest row, in pixels from the origin. A line 2 wide covers x − 1 and x.
    double TopOfCurve()
    {
        for (int y = 0;; ++y) {
            std::vector<int> row;
            for (int x = 15; x < 100; ++x)
                if (desk.Pixel(ID_GRAPH, origin.OffsetBy(x, y - 145)) == TColor::LtBlue)
                    row.push_back(x);
            if (!row.empty())
                return (row.front() + row.back() + 1) / 2.0;
        }
    }
    int Greens() { return desk.CountPixels(ID_GAS_WINDOW, TColor::LtGreen); }
};

TEST(MaxwellGas, AllMoleculesHaveSomeSpeed)
{
    for (const double kelvins : {120, 300, 960}) {
        double share = 0;
        for (int speed = 5; speed < 10'000; speed += 10)
            share += 10 * TMaxwellGas{kelvins}.Density(speed);
        EXPECT_NEAR(share, 1, 1e-6);
    }
}

TEST_F(TSpeedSpread, BoxCurveAndMoleculesAgreeOnTheSpeeds)
{
    Choose();
    desk.Set("v_interval", 4700); // the cross is out of the way
    for (int kelvins = 120; kelvins <= 960; kelvins += 20) {
        SCOPED_TRACE(kelvins);
        desk.Set("temperature", kelvins);
        const double rms = std::sqrt(3 * 8.31 * kelvins / 0.004);
        const double probable = std::sqrt(2 * 8.31 * kelvins / 0.004);
        const std::vector<double> shown = desk.Numbers("output");
        EXPECT_NEAR(shown[0], rms, 1);
        EXPECT_NEAR(shown[1], probable, 1);
        EXPECT_NEAR(TopOfCurve(), 0.03 * probable, 1);
        EXPECT_NEAR(std::sqrt(MeanSquareSpeed(gas)) / 0.04 / rms, 1, 0.13);
    }
}

TEST_F(TSpeedSpread, PickedSpeedIsThatOfTheAxis)
{
    for (const auto& [x, speed] :
         {std::pair(30, "1000"), {31, "1000"}, {122, "4100"}, {150, "4700"}, {0, "0"}}) {
        desk.Click(ID_GRAPH, origin.OffsetBy(x, -100));
        EXPECT_EQ(desk.Get("v_interval"), speed);
    }
    desk.Drag(ID_GRAPH, origin.OffsetBy(20, -100), origin.OffsetBy(90, -40));
    EXPECT_EQ(desk.Get("v_interval"), "3000");
    desk.Set("v_interval", 1500);
    EXPECT_EQ(desk.Get("v_interval_drag"), "(45, -5)");
    EXPECT_EQ(desk.Pixel(ID_GRAPH, origin.OffsetBy(45, -30)), TColour::green);
}

TEST_F(TSpeedSpread, NoMoreMoleculesAreGreenThanTheLawExpects)
{
    for (const auto& [speed, expected] : {std::pair(2400, 3), {0, 0}, {1100, 23}}) {
        desk.Set("v_interval", speed);
        int most = 0;
        for (int i = 0; i < 10; ++i) {
            desk.Step(15);
            most = std::max(most, Greens());
        }
        EXPECT_EQ(most, 4 * expected) << speed;
    }
}

TEST_F(TSpeedSpread, LastPictureStaysDuringTheChoice)
{
    desk.Set("v_interval", 1100);
    desk.Step(50);
    const int greens = Greens();
    EXPECT_FALSE(desk.IsEnabled("temperature"));
    Choose();
    desk.Set("temperature", 900);
    desk.Step(3);
    EXPECT_EQ(Greens(), greens);
    desk.Press(ID_RUN);
    desk.Step(2);
    EXPECT_LT(Greens(), greens);
}

TEST_F(TSpeedSpread, ColdestGasKeepsItsEnergyForALesson)
{
    Choose();
    desk.Set("temperature", 120);
    ExpectGasKeeps(gas, 0.02, TRect(0, 0, 135, 210));
}
