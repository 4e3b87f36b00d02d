#include "plugins/atomic/nuclei/nuclides.h"
#include "plugins/atomic/nuclei/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <cmath>

// The liquid-drop formula finds a mistyped energy or mass number.
TEST(Nuclides, EnergiesLieNearTheLiquidDrop)
{
    for (const TNuclide& nuclide : KnownNuclides()) {
        const double a = nuclide.MassNumber();
        if (a < 50)
            continue;
        const double drop = 15.75 * a - 17.8 * std::pow(a, 2 / 3.0) -
                            0.711 * nuclide.z * (nuclide.z - 1) / std::cbrt(a) -
                            23.7 * std::pow(nuclide.n - nuclide.z, 2) / a;
        EXPECT_NEAR(nuclide.EnergyPerNucleon(), drop / a, 0.14) << nuclide.symbol << a;
    }
}

struct TNuclei : testing::Test {
    TSimulationDesk desk{"nuclei.sim"};

    void Start(int z, int n)
    {
        desk.Set("Z", z);
        desk.Set("N", n);
        desk.Press(ID_RUN);
        desk.Step();
        desk.TakeReports();
    }
    int TicksToTheEnd() { return desk.StepUntilReport(100); }
};

TEST_F(TNuclei, StableNucleiAreMarkedAtTheirBindingEnergy)
{
    const struct {
        int z, a;
        const char* symbol;
        double perNucleon;
    } cases[] = {{2, 4, "He", 7.07},   {6, 12, "C", 7.68},    {8, 16, "O", 7.98},    {27, 59, "Co", 8.77},
                 {28, 62, "Ni", 8.79}, {52, 123, "Te", 8.47}, {58, 136, "Ce", 8.37}, {92, 238, "U", 7.57}};
    for (const auto& nucleus : cases) {
        SCOPED_TRACE(nucleus.symbol);
        Start(nucleus.z, nucleus.a - nucleus.z);
        EXPECT_NE(desk.Reads(ID_NAME_WINDOW).find(nucleus.symbol), string::npos);
        int top = 0;
        while (top < 148 && desk.Pixel(ID_ENERGY_WINDOW, {15 + nucleus.a, top}) != TColor::LtRed)
            ++top;
        EXPECT_NEAR((148 - (top + 2)) / 13.7, nucleus.perNucleon, 0.05);
        EXPECT_EQ(desk.Pixel(ID_STABILITY_WINDOW, {23 + nucleus.z, 148 - nucleus.a + nucleus.z}),
                  TColor::LtRed);
        EXPECT_EQ(TicksToTheEnd(), 51);
        EXPECT_EQ(desk.CountPixels(ID_ENERGY_WINDOW, TColor::LtRed), 0);
    }
}

TEST_F(TNuclei, OthersFlyApartUnmarked)
{
    for (const auto& [z, n] : {std::pair{94, 147}, {26, 40}, {2, 0}, {1, 160}}) {
        Start(z, n);
        EXPECT_EQ(desk.CountPixels(ID_ENERGY_WINDOW, TColor::LtRed), 0);
        EXPECT_GT(desk.CountPixels(ID_PICTURE_WINDOW, n > 0 ? TColor::LtBlue : TColor::LtRed), 0);
        EXPECT_LT(TicksToTheEnd(), 30);
        EXPECT_TRUE(desk.IsEnabled(ID_PROTONS));
    }
}

TEST_F(TNuclei, PauseHoldsTheLifeAndHidingCoversIt)
{
    Start(26, 30);
    desk.Step(9);
    desk.Press(ID_STOP);
    desk.Step(100);
    EXPECT_FALSE(desk.IsEnabled(ID_PROTONS));
    desk.Set("image", "no");
    desk.Press(ID_RUN);
    desk.Step(2);
    EXPECT_EQ(desk.CountPixels(ID_PICTURE_WINDOW, TColour::hidden), 77 * 65);
    desk.TakeReports();
    EXPECT_EQ(TicksToTheEnd(), 40);
}
