#include "plugins/atomic/lightemission/photocell.h"
#include "plugins/atomic/lightemission/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

// How many steps of a long run see an electron near the anode.
static int Arrivals(int wavelength, double volts)
{
    TElectronFlow flow({0, 0, 102, 23});
    int arrivals = 0;
    for (int step = 0; step < 100000; ++step) {
        flow.Step({wavelength, 1, volts});
        arrivals += step > 90000 && std::ranges::any_of(flow.Electrons(), [](const TPEElectron& electron) {
                        return electron.position.x < 4;
                    });
    }
    return arrivals;
}

TEST(ElectronFlow, ReachesTheAnodeOnlyWhenThereIsACurrent)
{
    EXPECT_GT(Arrivals(400, 0), 100); // it never runs dry
    EXPECT_GT(Arrivals(400, -0.9), 0);
    EXPECT_EQ(Arrivals(400, -1.2), 0);
    EXPECT_EQ(Arrivals(624, 3), 0);
}

struct TPhotoEffectTest : testing::Test {
    TSimulationDesk desk{"lightemission.sim"};

    double Current(double volts, double milliwatts)
    {
        desk.Set("voltage", volts);
        desk.Set("light_intensity", milliwatts);
        return desk.Numbers(ID_VALUES).at(1);
    }
    bool IsPlusLeft() { return desk.Pixel(ID_AREA, {120, 147}) == TColor::Black; }
};

TEST_F(TPhotoEffectTest, BoxObeysTheLawsOfTheEffect)
{
    for (int nm = 380; nm <= 760; nm += 4) {
        SCOPED_TRACE(nm);
        desk.Set("color", nm);
        const double photon = 1239.84 / nm;
        EXPECT_NEAR(desk.Numbers(ID_VALUES).at(0), photon, 0.014);
        if (nm >= 624) {
            EXPECT_EQ(Current(3, 1), 0);
            continue;
        }
        const double stopping = 1.995 - photon;
        EXPECT_EQ(Current(stopping, 1), 0);
        EXPECT_GT(Current(stopping + 0.1, 1), 0);
        EXPECT_NEAR(Current(1, 0.9), 3 * Current(1, 0.3), 0.0021);
    }
}

TEST_F(TPhotoEffectTest, SliderSourceAndBandFollowEachOther)
{
    desk.Click(ID_AREA, {90 + 21, 120});
    EXPECT_EQ(desk.Numbers(ID_VOLTAGE).at(0), 1.05);
    EXPECT_TRUE(IsPlusLeft());
    desk.Click(ID_AREA, {122, 152});
    EXPECT_EQ(desk.Numbers(ID_VOLTAGE).at(0), -1.05);
    EXPECT_EQ(desk.Numbers(ID_VALUES).at(1), 0);
    EXPECT_FALSE(IsPlusLeft());

    desk.Drag(ID_AREA, {111, 120}, {20, 120}); // at no voltage the source stays as it is
    EXPECT_EQ(desk.Reads(ID_VOLTAGE), "U = 0.00 В");
    EXPECT_FALSE(IsPlusLeft());
    desk.Set("resistor_click", TPoint(60, 0));
    EXPECT_EQ(desk.Get("voltage"), "-3");

    desk.Set("voltage", 2);
    EXPECT_TRUE(IsPlusLeft());
    EXPECT_EQ(desk.Pixel(ID_AREA, {90 + 40, 126}), TColor::Black);
    EXPECT_EQ(desk.Pixel(ID_GRAPH, {84 + 48, 130 - 47}), TColour::red);
}

TEST_F(TPhotoEffectTest, CurveAndMarkerAreHiddenSingly)
{
    desk.Set("curve", "no");
    EXPECT_EQ(desk.CountPixels(ID_GRAPH, TColour::green), 0);
    EXPECT_GT(desk.CountPixels(ID_GRAPH, TColour::red), 0);
    desk.Set("marker", "no");
    desk.Set("voltage", 1);
    EXPECT_EQ(desk.CountPixels(ID_GRAPH, TColour::red), 0);
}
