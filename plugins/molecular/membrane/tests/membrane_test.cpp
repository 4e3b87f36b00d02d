#include "gliv_ext/gliv_td/rect_gas_container.h"
#include "gliv_ext/gliv_td/tests/gas_watch.h"
#include "plugins/molecular/membrane/divided_vessel.h"
#include "plugins/molecular/membrane/resources.h"
#include "plugins/testing/simulation_desk.h"

struct TMembrane : testing::Test {
    TSimulationDesk desk{"membrane.sim"};
    TIdealGas& gas = static_cast<TIdealGas&>(*desk.Find<TRectGasContainer>(ID_VESSEL).gas);
};

TEST(DividedVessel, LetsEverySecondMoleculeThroughBothWays)
{
    const TDividedVessel vessel({386, 126});
    for (const int vx : {40, -40}) {
        int passed = 0;
        for (int i = 0; i < 2000; ++i) {
            TMolecule m{193 * 32 + vx / 4, 2000, vx, 0, redKind};
            vessel.Reflect(m);
            passed += m.vx == vx;
            ASSERT_EQ(m.x, 193 * 32 + m.vx / 4);
        }
        EXPECT_NEAR(passed, 1000, 90);
    }
}

TEST_F(TMembrane, GasKeepsItsEnergyForALesson)
{
    ExpectGasKeeps(gas, 0.02, TRect(0, 0, 385, 125));
}

// The diagram reads: red and green on the left, green and red on the right.
TEST_F(TMembrane, ChosenKindSpreadsEvenlyAndTheOtherStays)
{
    for (const int passing : {TEXT_GREEN, TEXT_RED}) {
        EXPECT_FALSE(desk.IsEnabled(passing));
        desk.Press(ID_STOP);
        desk.Step();
        desk.Press(passing);
        desk.Press(ID_RUN);
        desk.Step();
        EXPECT_EQ(desk.Numbers(ID_DIAGRAM), (std::vector<double>{50, 0, 50, 0}));

        const int passingAtHome = passing == TEXT_RED ? 0 : 2;
        double mean = 0;
        for (int step = 0; step < 50'000; ++step) {
            if (step < 10'000 || step % 100) {
                gas.CalcNext();
                continue;
            }
            desk.Step();
            const std::vector<double> counts = desk.Numbers(ID_DIAGRAM);
            ASSERT_EQ(counts[2 - passingAtHome], 50);
            ASSERT_EQ(counts[0] + counts[3], 50);
            ASSERT_EQ(counts[1] + counts[2], 50);
            mean += counts[passingAtHome] / 400;
        }
        EXPECT_NEAR(mean, 25, 2);
        EXPECT_GT(desk.TakeCompletions(), 1);
    }
}
