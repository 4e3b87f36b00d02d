#include "gliv/core/axes.h"
#include "plugins/molecular/boiloff/resources.h"
#include "plugins/shared/molecular/tests/compression_desk.h"

struct TBoiloff : testing::Test {
    TCompressionDesk desk{"boiloff.sim", ID_BOILOFF};

    bool SaysTwoPhases() { return desk.Reads("output").find("две фазы") != string::npos; }
};

TEST_F(TBoiloff, PressureIsThatOfAnIdealGasUntilItIsSaturated)
{
    for (const double kelvins : {365.0, 369.4, 373.0, 380.0, 386.0}) {
        const double saturated = 101.3 * std::exp(4893 * (kelvins - 373) / (373 * kelvins));
        desk.StartAt(kelvins);
        for (int step = 0; step <= desk.strokeSteps; step += 5, desk.Step(5)) {
            SCOPED_TRACE(Format("%g K, step %d", kelvins, step));
            const double volume = 40 - 20.0 * step / desk.strokeSteps;
            const double ideal = 8.31 * kelvins / volume;
            const std::vector<double> shown = desk.Numbers("output");
            EXPECT_NEAR(shown[0], std::min(ideal, saturated), 0.0501);
            EXPECT_NEAR(shown[1], volume, 0.0501);
            EXPECT_NEAR(shown[2], kelvins, 0.5);
            EXPECT_EQ(SaysTwoPhases(), ideal >= saturated);
        }
    }
}

TEST_F(TBoiloff, WaterBoilsAtTheNormalPressureAndTheGraphSaysSo)
{
    desk.StartAt(373);
    desk.Step(150);
    EXPECT_EQ(desk.Numbers("output")[0], 101.3);
    EXPECT_EQ(desk.LiquidHeight(), 11);
    const int rowOf100 = 158 - 88;
    EXPECT_EQ(desk.Pixel(ID_BOILOFF + AT_GRAPH, {62, rowOf100 - 1}), TColor::LtRed);
    const auto& axis = desk.Find<TVAxisDecoration>(ID_BOILOFF + AT_GRAPH);
    EXPECT_EQ(axis.GetAbsRefPoint().y + axis.CoordFromPos(axis.PosFromValue(100)), rowOf100);
}

TEST_F(TBoiloff, ChartShowsTheWorkOfTheGas)
{
    desk.StartAt(386);
    desk.Step(70); // 8.31 · 386 · ln(30/40) = −923 J
    TWindow& bars = *desk.Find<TObjWindowBase>(ID_BOILOFF + AT_CHART).GetChildObjWindows()[0]->GetOwnWindow();
    EXPECT_EQ(desk.Desk().Pixel(bars, 110 - 41, 25), TColor::LtRed);
    EXPECT_EQ(desk.Desk().Pixel(bars, 110 - 41, 42), TColor::LtBlue);
    EXPECT_EQ(desk.Desk().Pixel(bars, 110 - 43, 42), TColour::bkg);
}

TEST_F(TBoiloff, EveryRunCompletesAndLeavesTheGasAsItWas)
{
    for (const int kelvins : {365, 386}) {
        desk.StartAt(kelvins);
        desk.TakeReports();
        desk.Step(141 + 60 + 141);
        EXPECT_EQ(desk.TakeReports(), std::vector<string>{"completed "});
        EXPECT_EQ(desk.Numbers("output")[1], 40);
        EXPECT_NEAR(MeanSquareSpeed(desk.Gas()), 32 * 32, 200);
    }
}

TEST_F(TBoiloff, TemperatureCountsWhenTheThermometerIsReleased)
{
    desk.PressAndStep(AT_CHOICE);
    TWindow& thermometer = *desk.Find<TObjWindowBase>("temperature").GetOwnWindow();
    desk.Desk().Press(thermometer, 38, 80);
    EXPECT_EQ(desk.Numbers("output")[2], 375);
    desk.Desk().Release(thermometer, 38, 80);
    EXPECT_EQ(desk.Numbers("output")[2], 365);
}

TEST_F(TBoiloff, GasUnderTheRestingPistonKeepsItsEnergy)
{
    ExpectGasKeeps(desk.Gas(), 0.02, TRect(0, 42, 131, 201)); // its walls are the vessel's very edges
}
