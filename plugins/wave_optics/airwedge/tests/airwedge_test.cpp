#include "plugins/testing/simulation_desk.h"
#include "plugins/wave_optics/airwedge/resources.h"

#include <gtest/gtest.h>

#include <cmath>

struct TAirwedge : testing::Test {
    TSimulationDesk desk{"airwedge.sim"};

    int Brightness(int right, int down)
    {
        const TColor color = desk.Pixel(ID_DISPLAY, {85 + right, 85 + down});
        return color.Red() + color.Green() + color.Blue();
    }
};

TEST_F(TAirwedge, DarkRingsGrowAsTheRootOfTheirNumber)
{
    for (int wavelength = 380; wavelength <= 760; wavelength += 38)
        for (int radius = 50; radius <= 200; radius += 15) {
            SCOPED_TRACE(Format("%d nm, %d cm", wavelength, radius));
            desk.Set("color", wavelength);
            desk.Set("r", radius);
            desk.Step();
            const double first = std::sqrt(radius * 1e-2 * wavelength * 1e-9) * 1e3; // mm
            EXPECT_NEAR(desk.Numbers(ID_VALUES).back(), first, 0.00501);

            EXPECT_LT(Brightness(0, 0), 10);
            int ring = 1;
            for (int y = 15; y < 84; ++y) {
                const int here = Brightness(0, y);
                const int next = Brightness(0, y + 1);
                if (here < Brightness(0, y - 1) && here <= next && here < Brightness(0, y - 2) * 0.8) {
                    EXPECT_NEAR(here == next ? y + 0.5 : y, 63.25 * first * std::sqrt(ring++), 0.51);
                }
            }
            EXPECT_GT(63.25 * first * std::sqrt(ring), 83);
        }
}

TEST_F(TAirwedge, RingsDevelopOnceAndWaitForTheRelease)
{
    desk.Step(85);
    EXPECT_EQ(desk.TakeCompletions(), 0);
    EXPECT_EQ(desk.Pixel(ID_DISPLAY, {85 + 46, 85}), TColor::White); // the tip of the arrow
    desk.Step(10);
    EXPECT_EQ(desk.TakeCompletions(), 1);
    EXPECT_EQ(Brightness(-33, 0), Brightness(0, 33));

    TObj& band = desk.Find<TObj>(ID_RADIUS);
    band.RaiseEvent(evChoice, TEvInfo<double>(150.0));
    desk.Step(5);
    EXPECT_EQ(desk.CountPixels(ID_DISPLAY, TColor::Black), 170 * 170);
    EXPECT_EQ(desk.Numbers(ID_VALUES).back(), 0.9);
    band.RaiseEvent(evSet, TEvInfo<double>(150.0));
    desk.Step(86);
    EXPECT_GT(Brightness(-40, 0), 240);
    EXPECT_EQ(desk.TakeCompletions(), 1);
}
