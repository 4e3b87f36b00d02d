#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugins/testing/simulation_desk.h"
#include "plugins/wave_optics/grating/resources.h"

#include <gtest/gtest.h>

#include <cmath>
#include <numbers>

struct TGratingTest : testing::Test {
    TSimulationDesk desk{"grating.sim"};

    static int RowOf(double centimetres) { return 140 - std::lround(24 * centimetres); }
    void Choose(int wavelength, double period)
    {
        desk.Set("color", wavelength);
        desk.Set("split_width", period);
    }
    int ClickedOrder(int row)
    {
        desk.Click(ID_PICTURE, {350, row});
        return Order();
    }
    int Order() { return static_cast<int>(desk.Numbers(ID_VALUES).front()); }
};

TEST_F(TGratingTest, MaximaStandWhereTheEquationSays)
{
    for (int wavelength = 380; wavelength <= 760; wavelength += 95)
        for (const double period : {1.0, 1.3, 2.0, 2.6, 3.0}) {
            Choose(wavelength, period);
            for (int order = -6; order <= 6; ++order) {
                const double place = order * wavelength * 1e-7 * 50 / (period * 1e-3);
                if (std::abs(place) > 4.7 || std::abs(order) > std::round(2 * period))
                    continue;
                SCOPED_TRACE(Format("%d nm, period %g, order %d", wavelength, period, order));
                EXPECT_EQ(ClickedOrder(RowOf(place) + 2), order);
                EXPECT_NEAR(desk.Numbers(ID_VALUES).back(), place, 0.00501);

                const double phase = std::numbers::pi * order * 0.5 / period;
                const int length = order == 0 ? 50 : std::lround(50 * std::pow(std::sin(phase) / phase, 2));
                const auto isLit = [&](int x) {
                    const TColor light = TSpectrum::ColorFromWave(wavelength);
                    return desk.Pixel(ID_PICTURE, {x, RowOf(place)}) == light ||
                           desk.Pixel(ID_PICTURE, {x, RowOf(place) - 1}) == light;
                };
                EXPECT_TRUE(length < 5 || isLit(335 - length + 2));
                EXPECT_FALSE(isLit(335 - length - 3));
            }
        }
}

TEST_F(TGratingTest, OrdersBeyondTheScreenKeepTheirSide)
{
    Choose(600, 1);
    EXPECT_EQ(ClickedOrder(26), 2);
    EXPECT_EQ(ClickedOrder(253), -2);
    desk.DragTo("interference_order", {350, RowOf(3)});
    EXPECT_EQ(Order(), 1);
}

TEST_F(TGratingTest, OrdersBeyondTheEnvelopeBecomeTheFirst)
{
    Choose(380, 3);
    EXPECT_EQ(ClickedOrder(RowOf(-7 * 0.633)), 1);
    EXPECT_EQ(ClickedOrder(RowOf(6 * 0.633)), 6);
    Choose(760, 3);
    EXPECT_EQ(Order(), 6);
    Choose(760, 2.7);
    EXPECT_EQ(Order(), 1);
}
