#include "plugins/atomic/shellatom/planetary_atom.h"
#include "plugins/atomic/shellatom/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <cmath>

TEST(PlanetaryAtom, ElectronRisesWhenThePhotonIsThere)
{
    const TPlanetaryAtom::TOrbits orbits{
        {{7, 0.5}, {17, 0.3}, {30, 0.1}, {50, 0.05}, {80, 0.03}, {120, 0.01}}};
    TPlanetaryAtom atom(orbits, {-125, -125, 125, 125}, 42);
    for (int round = 0; round < 500; ++round) {
        const int level = round % 5;
        atom.BeginTransition(level);
        atom.EndTransition();
        atom.BeginTransition(5);
        TPoint gap;
        while (atom.Photon()) {
            ASSERT_EQ(atom.Level(), level);
            gap = *atom.Photon() - atom.Electron();
            atom.Step();
        }
        EXPECT_EQ(atom.Level(), 5);
        EXPECT_LE(std::abs(gap.y), 1);
        EXPECT_LE(std::abs(gap.x), 15) << "level " << level;
    }
}

struct TShellAtom : testing::Test {
    TSimulationDesk desk{"shellatom.sim"};
    bool IsBright(int row) { return desk.Pixel(ID_LEVELS_WINDOW, {2, 6 + row}) == TColor::LtYellow; }
};

TEST_F(TShellAtom, LinesAndLevelsObeyTheSeriesFormula)
{
    for (int m = 1; m <= 6; ++m) {
        EXPECT_NEAR(desk.Numbers(ID_LEVELS_WINDOW).at(m - 1), -13.6 / (m * m), 0.005);
        for (int n = 1; n <= 6; ++n) {
            if (n == m)
                continue;
            desk.Set("level", m - 1);
            desk.Set("level", n - 1);
            const double wavelength = 91.176 / std::abs(1.0 / (m * m) - 1.0 / (n * n));
            EXPECT_NEAR(desk.Numbers(ID_SPECTRUM_WINDOW).at(0) / wavelength, 1, 0.0045) << m << " to " << n;
        }
    }
}

TEST_F(TShellAtom, ClickOnAnOrbitLiftsTheElectronLaterAndDropsItAtOnce)
{
    desk.Click(ID_ATOM_WINDOW, {125, 125 - 65}); // between two orbits
    EXPECT_EQ(desk.Get("level"), "0");
    desk.Click(ID_ATOM_WINDOW, {125, 125 - 81});
    EXPECT_EQ(desk.Get("level"), "4");
    desk.Step(15);
    EXPECT_TRUE(IsBright(155));
    EXPECT_FALSE(desk.IsEnabled(ID_FIRST_ORBIT_ITEM));
    desk.Step(15);
    EXPECT_TRUE(IsBright(20));
    EXPECT_EQ(desk.TakeReports().back(), "completed ");

    desk.Press(ID_FIRST_ORBIT_ITEM + 1);
    EXPECT_TRUE(IsBright(105));
    EXPECT_FALSE(IsBright(20));
}

TEST_F(TShellAtom, LineBlinksUntilAllIsCleared)
{
    const int texts = desk.CountPixels(ID_LEVELS_WINDOW, TColor::White);
    desk.Set("level", 1);
    desk.Set("level", 3);
    for (const bool isLit : {false, true, false}) {
        desk.Desk().Advance(101);
        desk.Step();
        EXPECT_EQ(desk.CountPixels(ID_SPECTRUM_WINDOW, TColor::LtGreen) > 0, isLit);
    }
    desk.Press(ID_CLEAR);
    desk.TakeReports();
    desk.Step(40);
    EXPECT_TRUE(desk.TakeReports().empty());
    EXPECT_EQ(desk.Get("level"), "0");
    EXPECT_EQ(desk.Reads(ID_SPECTRUM_WINDOW), "");
    EXPECT_GT(desk.CountPixels(ID_SPECTRUM_WINDOW, TColor::LtGreen), 0);
    EXPECT_EQ(desk.CountPixels(ID_LEVELS_WINDOW, TColor::White), texts);
}
