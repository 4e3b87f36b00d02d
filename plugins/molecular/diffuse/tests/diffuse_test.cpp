#include "gliv_ext/gliv_td/rect_gas_container.h"
#include "gliv_ext/gliv_td/tests/gas_watch.h"
#include "plugins/molecular/diffuse/resources.h"
#include "plugins/testing/simulation_desk.h"

struct TDiffuse : testing::Test {
    TSimulationDesk desk{"diffuse.sim"};
    TIdealGas& gas = static_cast<TIdealGas&>(*desk.Find<TRectGasContainer>(ID_VESSELS).gas);

    void Stop()
    {
        desk.Press(ID_STOP);
        desk.Step();
    }
    // The width comes in the very tick of the start.
    void StartWith(double width)
    {
        Stop();
        desk.Press(ID_RUN);
        desk.Set(ID_WIDTH, width);
        desk.Step();
    }
    int OnTheLeft(int kind) const
    {
        return static_cast<int>(std::ranges::count_if(gas.All(), [kind](const auto& m) {
            return m.kind == kind && m.x < 195 * 32 + (kind == 1); // the line itself is home to both
        }));
    }
    // Whether a molecule's square is clear of all frames.
    static auto Room(double width)
    {
        return [width](const TPoint& p) {
            const TRect square(p, TSize(2, 2));
            const TRect tube(140, int(65 - width / 2) + 2, 250, int(65 + width / 2) - 2);
            return TRect(2, 2, 148, 128).Contains(square) || TRect(242, 2, 388, 128).Contains(square) ||
                   tube.Contains(square);
        };
    }
};

TEST_F(TDiffuse, GasKeepsItsEnergyForALesson)
{
    ExpectGasKeeps(gas, 0.02, Room(30));
}

TEST_F(TDiffuse, NoMoleculeEntersAWall)
{
    for (const double width : {10.0, 13.7, 128.0, 130.0}) {
        StartWith(width);
        for (int step = 0; step < 5000; ++step, gas.CalcNext())
            ASSERT_TRUE(std::ranges::all_of(gas.All(), Room(width), &TGasBase::TMolecule::Pixel)) << width;
    }
}

TEST_F(TDiffuse, BothGasesSpreadEvenly)
{
    for (const int width : {30, 130}) {
        StartWith(width);
        double red = 0, green = 0;
        for (int step = 0; step < 100'000; ++step) {
            gas.CalcNext();
            if (step >= 50'000 && step % 50 == 0) {
                red += OnTheLeft(1) / 1000.0;
                green += OnTheLeft(2) / 1000.0;
            }
        }
        EXPECT_NEAR(red, 50, 3) << width;
        EXPECT_NEAR(green, 50, 3) << width;
    }
}

TEST_F(TDiffuse, DiagramCountsAndEachArrivalAtOneHalfIsReported)
{
    StartWith(130);
    EXPECT_EQ(desk.Numbers(ID_DIAGRAM), (std::vector<double>{100, 0, 100, 0}));
    for (int step = 0; step < 5000; ++step)
        gas.CalcNext();
    desk.TakeReports();
    size_t arrivals = 0;
    int red = 100, green = 0;
    for (int step = 0; step < 1019; ++step) {
        desk.Step();
        arrivals += std::exchange(red, OnTheLeft(1)) != 50 && red == 50;
        arrivals += std::exchange(green, OnTheLeft(2)) != 50 && green == 50;
    }
    EXPECT_EQ(desk.Numbers(ID_DIAGRAM),
              (std::vector<double>{1.0 * red, 1.0 * green, 100.0 - green, 100.0 - red}));
    EXPECT_GT(arrivals, 1u);
    EXPECT_EQ(desk.TakeReports(), std::vector<string>(arrivals, "completed "));
    EXPECT_EQ(desk.Reads(ID_TIME), "t = 50 с");

    Stop();
    EXPECT_EQ(desk.Reads(ID_TIME), "t = 0 с");
    EXPECT_EQ(desk.Reads(ID_DIAGRAM), "");
    EXPECT_EQ(desk.CountPixels(ID_GAS_WINDOW, TColor::LtRed), 0);
}

TEST_F(TDiffuse, MousePicksTheWidthOnlyWhileStopped)
{
    desk.Click(ID_GAS_WINDOW, {195, 20});
    EXPECT_EQ(desk.Get(ID_WIDTH), "30");
    Stop();
    for (const auto& [y, width] : {std::pair(65, "10"), {0, "130"}, {100, "70"}}) {
        desk.Click(ID_GAS_WINDOW, {180, y});
        EXPECT_EQ(desk.Get(ID_WIDTH), width);
    }
    EXPECT_EQ(desk.Pixel(ID_GAS_WINDOW, {170, 32}), TColor::Black);
    EXPECT_EQ(desk.Pixel(ID_GAS_WINDOW, {170, 28}), TColour::host);
}
