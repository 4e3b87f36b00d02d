#include "gliv/core/arrows.h"
#include "plugins/electrostatics/charges/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <cmath>
#include <numbers>

struct TCharges : testing::Test {
    TSimulationDesk desk{"charges.sim"};

    // On 1 from 2 and from 3, on 2 from 1 and from 3, on 3 from 1 and from 2
    std::vector<TPoint> Arrows()
    {
        std::vector<TPoint> vectors;
        for (TObj* object : desk.AllObjects())
            if (const auto* arrow = dynamic_cast<TThickArrow*>(object))
                vectors.push_back(arrow->GetVector());
        return vectors;
    }
};

TEST_F(TCharges, ShowsCoulombsLawForEachPair)
{
    const std::vector<TPoint> atStart{{-13, -38}, {9, 3}, {13, 38}, {7, 1}, {-9, -3}, {-7, -1}};
    EXPECT_EQ(Arrows(), atStart);
    for (int trial = 0; trial <= 20; ++trial) {
        const TPoint places[] = {{7 + 5 * trial, 123}, {17 + 16 * trial, 123 - 5 * trial}, {363, 7 + trial}};
        const double charges[] = {(trial - 10) * 1e-8, (10 - trial * 8 % 21) * 1e-8,
                                  (trial * 5 % 21 - 10) * 1e-8};
        const double scale = trial % 3 ? 0.01 : 0.02;
        desk.Set("scale", scale);
        for (int i = 2; i >= 0; --i) {
            desk.Set(Format("q%d_pos_drag", i + 1), places[i]);
            desk.Set(Format("q%d", i + 1), charges[i]);
        }
        const std::vector<double> read = desk.Numbers(ID_VALUES);
        ASSERT_EQ(read.size(), 6u);
        for (int i = 0; i < 3; ++i) {
            const int j = (i + 1) % 3;
            const double r = std::hypot(places[i].x - places[j].x, places[i].y - places[j].y) * scale;
            EXPECT_NEAR(read[i], r * 100, 0.5001) << trial;
            EXPECT_NEAR(read[3 + i], charges[i] * charges[j] / (4 * std::numbers::pi * 8.85e-12 * r * r),
                        0.5001e-6)
                << trial;
        }
        const std::vector<TPoint> a = Arrows();
        for (const TPoint& sum : {a[0] + a[2], a[1] + a[4], a[3] + a[5]})
            EXPECT_LE(std::max(std::abs(sum.x), std::abs(sum.y)), 1) << trial;
    }
}

TEST_F(TCharges, DraggedChargeKeepsClearOfTheOthersAndOfTheEdges)
{
    desk.Set("q2_pos_drag", TPoint(30, 50));
    const std::pair<TPoint, const char*> drops[] = {{{33, 50}, "(40, 50)"},
                                                    {{28, 50}, "(20, 51)"},
                                                    {{30, 50}, "(20, 51)"}, // finds no rest, and stays
                                                    {{900, 900}, "(363, 123)"}};
    for (const auto& [to, place] : drops) {
        desk.Set("q1_pos_drag", to);
        EXPECT_EQ(desk.Get("q1_pos_drag"), place);
    }
    desk.DragTo("q1_pos_drag", {80, 50});
    desk.Set("q2", 4e-8);
    EXPECT_NEAR(desk.Numbers(ID_VALUES)[3], 72e-6, 1e-9);
    EXPECT_EQ(desk.Pixel(ID_PICTURE, {80, 50}), TColor::LtRed);
    desk.Set("q1", 0.0);
    EXPECT_EQ(desk.Pixel(ID_PICTURE, {80, 50}), TColour::frg);
}

TEST_F(TCharges, GridsLinesAndArrowsCanBeShownAndHidden)
{
    const int gray = desk.CountPixels(ID_PICTURE, TColor::Gray);
    desk.Set("show_hgrid", "yes");
    EXPECT_GT(desk.CountPixels(ID_PICTURE, TColor::Gray), gray + 500);
    EXPECT_EQ(desk.Pixel(ID_PICTURE, {95, 70}), TColour::frg);
    desk.Set("show_line31", "no");
    EXPECT_EQ(desk.Pixel(ID_PICTURE, {95, 70}), TColour::bkg);
    EXPECT_EQ(desk.Pixel(ID_PICTURE, {37, 95}), TColor::LtMagenta);
    desk.Set("force_arrow21", "no");
    EXPECT_NE(desk.Pixel(ID_PICTURE, {37, 95}), TColor::LtMagenta);
}
