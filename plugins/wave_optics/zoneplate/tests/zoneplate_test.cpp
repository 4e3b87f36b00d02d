#include "plugins/testing/simulation_desk.h"
#include "plugins/wave_optics/zoneplate/plate_model.h"
#include "plugins/wave_optics/zoneplate/resources.h"

#include <gtest/gtest.h>

#include <numbers>

// The first zone alone, summed point by point over its disc.
TEST(PlateModel, LightOffTheAxisIsThatOfTheIntegral)
{
    using std::numbers::pi;
    constexpr int pieces = 100;
    for (const int wavelength : {400, 550, 760}) {
        TPlateModel plate(wavelength);
        for (int zone = 0; zone <= TPlateModel::rest; ++zone)
            plate.SetOpen(zone, zone == 0);
        for (int sample = 0; sample < 50; sample += 3) {
            const double x = 0.2 * sample / std::sqrt(wavelength * 1e-2); // in radii of the zone
            TAmplitude sum;
            for (int i = 0; i < pieces; ++i)
                for (int k = 0; k < pieces; ++k) {
                    const double r = (i + 0.5) / pieces;
                    sum += std::polar(r, pi * (r * r - 2 * r * x * std::cos(pi * (k + 0.5) / pieces)));
                }
            EXPECT_NEAR(std::sqrt(plate.Intensity(sample)), std::abs(sum) * 2 * pi / pieces / pieces, 0.002);
        }
    }
}

struct TZoneplateTest : testing::Test {
    TSimulationDesk desk{"zoneplate.sim"};
    double Intensity() { return desk.Numbers(ID_VALUES).back(); }
};

TEST_F(TZoneplateTest, NeighbouringZonesCancel)
{
    for (int open = 0; open < 128; ++open) {
        if (open % 16 == 0)
            desk.Set("color", 380 + 3 * open);
        int amplitude = 0;
        for (int zone = 0; zone < 7; ++zone) {
            const bool isOpen = open >> zone & 1;
            desk.Set(ID_ZONE_1 + zone, isOpen ? "no" : "yes");
            amplitude += isOpen * (zone == 6 ? 1 : zone % 2 ? -2 : 2);
        }
        EXPECT_EQ(Intensity(), amplitude * amplitude) << open;
    }
}

TEST_F(TZoneplateTest, ClickTogglesTheZoneUnderIt)
{
    const struct {
        TPoint at;
        const char* box;
        const char* closed;
        int intensity;
    } clicks[] = {{{70, 70}, "zone1", "no", 4},
                  {{100, 70}, "zone2", "yes", 16},
                  {{3, 3}, "rest", "no", 25},
                  {{70, 128}, "zone6", "no", 9},
                  {{70, 130}, "zone6", "no", 9}};
    for (const auto& click : clicks) {
        desk.Click(ID_FACE_VIEW, click.at);
        EXPECT_EQ(desk.Get(click.box), click.closed);
        EXPECT_EQ(Intensity(), click.intensity);
    }
    EXPECT_EQ(desk.Pixel(ID_FACE_VIEW, {70, 70}), TColor::LtGreen);
    EXPECT_EQ(desk.Pixel(ID_FACE_VIEW, {100, 70}), TColor::Black);
}

TEST_F(TZoneplateTest, PhotographDevelopsOverTheOldOne)
{
    desk.Step(67);
    EXPECT_TRUE(desk.TakeReports().empty());
    desk.Step(10);
    EXPECT_EQ(desk.TakeReports(), std::vector<string>{"completed "});
    EXPECT_LT(desk.Pixel(ID_PHOTOGRAPH, {70, 70}).Green(), 5);

    const TColor outside = desk.Pixel(ID_PHOTOGRAPH, {110, 70});
    EXPECT_NE(outside, TColor::Black);
    desk.Press("zone2");
    desk.Step(5);
    EXPECT_GT(desk.Pixel(ID_PHOTOGRAPH, {70, 70}).Green(), 230);
    EXPECT_EQ(desk.Pixel(ID_PHOTOGRAPH, {110, 70}), outside);
}
