#include "plugins/molecular/nonideal/real_gas.h"
#include "plugins/molecular/nonideal/resources.h"
#include "plugins/shared/molecular/tests/compression_desk.h"

struct TNonideal : testing::Test {
    TCompressionDesk desk{"nonideal.sim", ID_NONIDEAL};

    double Pressure() { return desk.Numbers("output")[0] / 1e5; }
    bool SaysTwoPhases() { return desk.Reads("output").find("двухфаз") != string::npos; }
    bool ShowsChart() { return desk.IsShown(ID_NONIDEAL + AT_CHART); }
};

// Also between the thermometer's steps, and along the whole graph.
TEST(RealGas, PressureNeverRisesWithVolumeAndThePlateauRisesWithTemperature)
{
    double lastPlateau = 0;
    for (double kelvins = 480; kelvins <= 700; kelvins += 0.5) {
        SCOPED_TRACE(kelvins);
        const TRealGas gas(kelvins);
        for (double volume = 32; volume < 209; volume += 0.5)
            ASSERT_GE(gas.PressureAt(volume) + 0.01, gas.PressureAt(volume + 0.5)) << volume;
        ASSERT_EQ(gas.VapourVolume() > 0, kelvins < 644.3);
        if (gas.VapourVolume() == 0)
            continue;
        const double plateau = gas.PressureAt(91.23);
        EXPECT_EQ(gas.PressureAt(gas.VapourVolume() - 0.01), plateau);
        EXPECT_GT(plateau, lastPlateau);
        lastPlateau = plateau;
    }
}

TEST_F(TNonideal, BoxFollowsTheIsotherm)
{
    for (const int kelvins : {480, 560, 640, 650, 660, 680, 700}) {
        desk.StartAt(kelvins);
        double last = 0;
        bool wasTwoPhase = false;
        for (int step = 4; step <= desk.strokeSteps; step += 4) {
            SCOPED_TRACE(Format("%d K, step %d", kelvins, step));
            desk.Step(4);
            const double volume = 2e-4 - 1e-4 * step / desk.strokeSteps; // m³
            const double pressure = Pressure();
            EXPECT_NEAR(desk.Numbers("output")[1], volume * 1000, 0.00501);
            EXPECT_GE(pressure, last);
            if (wasTwoPhase) {
                EXPECT_EQ(pressure, last);
            }
            if (kelvins >= 660) {
                const double pascals =
                    8.31 * (kelvins - 40) / (volume - 30.41e-6) - 0.5154 / (volume * volume);
                EXPECT_NEAR(pressure, pascals / 1e5, 3);
            }
            last = pressure;
            wasTwoPhase = SaysTwoPhases();
        }
        EXPECT_EQ(wasTwoPhase, kelvins < 650) << kelvins;
    }
}

TEST_F(TNonideal, CondensesWaitsEvaporatesAndCompletes)
{
    EXPECT_EQ(Pressure(), 59);
    EXPECT_FALSE(desk.IsEnabled("temperature"));
    desk.PressAndStep(AT_RUN);
    desk.Step(90);
    EXPECT_TRUE(ShowsChart() && !SaysTwoPhases());
    desk.Step();
    EXPECT_TRUE(!ShowsChart() && SaysTwoPhases());

    desk.Step(29);
    desk.PressAndStep(AT_STOP);
    desk.Step(30);
    EXPECT_EQ(desk.LiquidHeight(), 10);
    EXPECT_TRUE(SaysTwoPhases());
    desk.PressAndStep(AT_RUN);
    desk.Step(21 + 60); // to the bottom, and the pause
    EXPECT_EQ(desk.LiquidHeight(), 18);
    EXPECT_EQ(Pressure(), 98);

    desk.TakeReports();
    desk.Step(140);
    EXPECT_TRUE(desk.TakeReports().empty());
    desk.Step();
    EXPECT_EQ(desk.TakeReports(), std::vector<string>{"completed "});
    EXPECT_TRUE(desk.IsEnabled("temperature") && ShowsChart());
    EXPECT_NEAR(MeanSquareSpeed(desk.Gas()), 32 * 32, 200); // as cold as before the run

    desk.PressAndStep(AT_RUN);
    desk.Step(70);
    EXPECT_EQ(desk.Numbers("output")[1], 0.15);
}

TEST_F(TNonideal, ChoiceAndStopInOneTickStartAnew)
{
    desk.PressAndStep(AT_RUN);
    desk.Step(250);
    desk.Press(ID_NONIDEAL + AT_CHOICE);
    desk.PressAndStep(AT_STOP);
    desk.PressAndStep(AT_RUN);
    desk.Step(10);
    EXPECT_FALSE(SaysTwoPhases());
    EXPECT_EQ(desk.Numbers("output")[1], 0.19);
}

TEST_F(TNonideal, GasUnderTheRestingPistonKeepsItsEnergy)
{
    ExpectGasKeeps(desk.Gas(), 0.02, TRect(0, 42, 130, 200));
}
