#include "gliv_ext/gliv_td/rect_gas_container.h"
#include "gliv_ext/gliv_td/tests/gas_watch.h"
#include "plugins/molecular/kinetic/mirror_walls.h"
#include "plugins/molecular/kinetic/resources.h"
#include "plugins/testing/simulation_desk.h"

struct TKinetic : testing::Test {
    TSimulationDesk desk{"kinetic.sim"};
    TIdealGas& gas = static_cast<TIdealGas&>(*desk.Find<TRectGasContainer>(ID_VESSEL).gas);
};

TEST(MirrorWalls, CornerReflectsTwiceAndTellsBothHits)
{
    TMolecule m{-32, 206 * 32 + 16, -64, 96};
    const TWallHits hits = MirrorAtWalls(m, {138, 206});
    EXPECT_EQ(TRect(m.x, m.y, m.vx, m.vy), TRect(32, 204 * 32 - 16, 64, -96));
    EXPECT_EQ(hits.side, TPoint(0, 205));
    EXPECT_EQ(hits.floorOrCeiling, TPoint(0, 205));
    EXPECT_FALSE(MirrorAtWalls(m, {138, 206}).side);
}

TEST_F(TKinetic, SpeedsGrowAsTheRootOfTheTemperature)
{
    for (int kelvins = 100; kelvins <= 500; kelvins += 25) {
        desk.Set("temperature", kelvins);
        desk.Step(20);
        EXPECT_NEAR(10 * std::sqrt(MeanSquareSpeed(gas)) / (640 * std::sqrt(kelvins / 200.0)), 1, 0.13)
            << kelvins;
    }
}

TEST_F(TKinetic, BoxCountsEveryChangeOfTheVelocityAndShowsTheSpeed)
{
    const TMolecule& selected = gas.molecules[0];
    for (const TColor color : {TColor::LtYellow, TColor::LtCyan}) {
        desk.Step();
        int hits = 0;
        for (int step = 0; step < 400; ++step) {
            const TPoint before(selected.vx, selected.vy);
            desk.Step();
            hits += before != TPoint(selected.vx, selected.vy);
        }
        const std::vector<double> shown = desk.Numbers("output");
        EXPECT_GT(hits, 5);
        EXPECT_EQ(shown[0], hits);
        EXPECT_NEAR(shown[1], 10 * std::hypot(selected.vx, selected.vy) - 5, 5);
        EXPECT_GT(desk.CountPixels(ID_GAS_WINDOW, color), 3);

        const int withPath = desk.CountPixels(ID_GRAPH, TColour::bkg);
        desk.Press(ID_CLEAR);
        EXPECT_GT(desk.CountPixels(ID_GRAPH, TColour::bkg), withPath + 200);
        EXPECT_EQ(desk.Numbers("output")[0], 0);
    }
}

TEST_F(TKinetic, PathHasItsCornerOnTheWall)
{
    for (TMolecule& molecule : gas.All())
        molecule = {3000, 6000, 0, 0};
    gas.molecules[0] = {Fine(9), Fine(50), -Fine(2), Fine(2)};
    desk.Step(10);
    EXPECT_EQ(desk.Pixel(ID_GRAPH, {2, 61}), TColour::frg);
    EXPECT_EQ(desk.Pixel(ID_GRAPH, {7, 66}), TColour::frg);
    EXPECT_EQ(desk.Numbers("output"), (std::vector<double>{1, 900}));
}

TEST_F(TKinetic, GasKeepsItsEnergyForALesson)
{
    ExpectGasKeeps(gas, 0.02, TRect(0, 0, 138, 206));
}
