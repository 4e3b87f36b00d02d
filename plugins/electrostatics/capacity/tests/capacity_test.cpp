#include "gliv/controls/band.h"
#include "plugins/electrostatics/capacity/plate_field.h"
#include "plugins/electrostatics/capacity/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

TEST(PlateField, IsUniformBetweenThePlatesAndWeakOutside)
{
    const TPlateField plates({50, 336, 39, 117});
    const double ideal = 4e-9 / 8.85e-12;
    double least = 2, most = 0;
    for (double x = 90; x <= 296; x += 2)
        for (double y = 45; y <= 111; y += 3) {
            least = std::min(least, plates.FieldAt({x, y}, 4e-9).y / ideal);
            most = std::max(most, plates.FieldAt({x, y}, 4e-9).Length() / ideal);
        }
    EXPECT_GT(least, 0.97);
    EXPECT_LT(most, 1.03);
    EXPECT_LT(plates.FieldAt({193, 15}, 4e-9).Length(), 0.2 * ideal);
}

struct TCapacity : testing::Test {
    TSimulationDesk desk{"capacity.sim"};

    // The steps until the probe comes
    int Finish()
    {
        int steps = 0;
        do
            desk.Step();
        while (++steps < 500 && !desk.Find<TRectRgn>(ID_PROBE).IsVisible());
        return steps;
    }
    int LinesAcross(int y)
    {
        int lines = 0;
        for (int x = 1; x < 386; ++x)
            lines += desk.Pixel(ID_PICTURE, {x, y}) == TColour::green &&
                     desk.Pixel(ID_PICTURE, {x - 1, y}) != TColour::green;
        return lines;
    }
    double Force() { return desk.Numbers(ID_FORCE_BOX).at(0); }
};

TEST_F(TCapacity, DrawsItsLinesAndThenShowsTheProbe)
{
    desk.Step(3);
    desk.Set("probe_charge", 5e-8); // must not bring the probe into the unfinished picture
    EXPECT_EQ(desk.Pixel(ID_PICTURE, {70, 67}), TColour::bkg);
    EXPECT_GT(Finish(), 20);
    EXPECT_EQ(desk.TakeReports().back(), "completed ");
    EXPECT_EQ(desk.Pixel(ID_PICTURE, {70, 67}), TColor::LtRed);
    EXPECT_NEAR(Force(), 2.2e-6, 1e-9);
    EXPECT_EQ(LinesAcross(55), 8);

    const int green = desk.CountPixels(ID_PICTURE, TColour::green);
    desk.DragTo("charge_drag", {200, 100});
    EXPECT_EQ(desk.Pixel(ID_PICTURE, {70, 67}), TColour::bkg);
    desk.DragTo("charge_drag", {70, 70});
    EXPECT_EQ(desk.CountPixels(ID_PICTURE, TColour::green), green);
}

TEST_F(TCapacity, ForceIsChargeTimesDensityOverEpsilon)
{
    desk.Set("force_lines", "no");
    desk.Set("equipotential_lines", "no");
    EXPECT_EQ(Finish(), 1);
    desk.DragTo("charge_drag", {193, 78});
    for (int density = 0; density <= 10; density += 2)
        for (int charge = -10; charge <= 10; charge += 2) {
            desk.Set("probe_charge", charge * 1e-8);
            desk.Set("density", density * 1e-6);
            const double law = desk.Numbers(ID_PROBE_CHARGE).at(0) * density * 1e-9 / 8.85e-12;
            EXPECT_NEAR(Force(), law, 0.03 * std::abs(law) + 0.05e-6) << density << " " << charge;
        }
    desk.Set("density", 6e-6);
    desk.Set("probe_charge", 4e-8);
    EXPECT_NEAR(desk.Numbers(ID_DENSITY).at(0), 0.6e-8, 1e-15);
    EXPECT_NEAR(Force(), 2.7e-6, 1e-9);
}

TEST_F(TCapacity, DrawingEndsAtEveryDensityAndWaitsWhileOneIsChosen)
{
    for (const double density : {0.0, 1e-12, 5e-7, 1e-6, 2e-6, 3e-6, 6e-6, 8e-6, 9.3e-6, 1e-5}) {
        desk.Set("density", density);
        EXPECT_LT(Finish(), 200) << density;
    }
    EXPECT_EQ(LinesAcross(55), 20);

    auto& band = desk.Find<TFloatingBand>(ID_DENSITY);
    band.SetPosition(2e-6, evChoice);
    desk.Step(5);
    EXPECT_EQ(LinesAcross(55), 0);
    band.SetPosition(2e-6, evSet);
    Finish();
    EXPECT_EQ(LinesAcross(55), 4);
}

TEST_F(TCapacity, ProbeKeepsOffThePlates)
{
    Finish();
    const std::pair<TPoint, const char*> drops[] = {{{100, 35}, "(100, 25)"},   {{100, 36}, "(100, 45)"},
                                                    {{340, 121}, "(340, 111)"}, {{340, 122}, "(340, 131)"},
                                                    {{45, 39}, "(45, 39)"},     {{0, 0}, "(5, 5)"}};
    for (const auto& [to, place] : drops) {
        desk.Set("charge_drag", to);
        EXPECT_EQ(desk.Get("charge_drag"), place);
    }
}
