#include "plugins/testing/simulation_desk.h"
#include "plugins/wave_optics/crosswave/polarised_wave.h"
#include "plugins/wave_optics/crosswave/resources.h"

#include <gtest/gtest.h>

#include <numbers>

TEST(PolarisedWave, KeepsItsPhaseThroughALesson)
{
    constexpr int steps = 45 * 60 * 20;
    TPolarisedWave wave;
    for (int i = 0; i < steps; ++i)
        wave.Step();
    EXPECT_NEAR(wave.Field(0).y, std::cos(0.05 * steps), 1e-6);
}

struct TCrosswaveTest : testing::Test {
    TSimulationDesk desk{"crosswave.sim"};

    // Both pictures show the tip of the field vector in red.
    void ExpectField(double x, double y)
    {
        const auto at = [=](TPoint origin, double pixels) {
            return origin.OffsetBy(std::lround(x * pixels), -std::lround(y * pixels));
        };
        EXPECT_EQ(desk.Pixel(ID_WAVES, at({308, 103}, 50)), TColor::LtRed) << x << " " << y;
        EXPECT_EQ(desk.Pixel(ID_DIAGRAM, at({80, 55}, 38.46)), TColor::LtRed) << x << " " << y;
    }
};

TEST_F(TCrosswaveTest, BothPicturesShowTheSameField)
{
    int steps = 0;
    for (const double ratio : {0.4, 0.7, 1.0})
        for (const double phase : {0.0, 0.3, 0.5, 1.0, 1.5, 2.0}) {
            desk.Set("ratio", ratio);
            desk.Set("phase", phase);
            desk.Step(21);
            steps += 21;
            const TVector field{ratio * std::cos(0.05 * steps + phase * std::numbers::pi),
                                std::cos(0.05 * steps)};
            if (field.Length() > 0.3) // a shorter arrow has no head
                ExpectField(field.x, field.y);
        }
    EXPECT_EQ(desk.TakeCompletions(), 3); // 18.9 rad
}

TEST_F(TCrosswaveTest, StandsStillWhileABandIsMoved)
{
    TObj& band = desk.Find<TObj>(ID_RATIO);
    band.RaiseEvent(evChoice, TEvInfo<double>(1.0));
    desk.Step(30);
    ExpectField(0, 1);
    band.RaiseEvent(evSet, TEvInfo<double>(1.0));
    desk.Step(20);
    ExpectField(-std::sin(1.0), std::cos(1.0));
}

TEST_F(TCrosswaveTest, WavesStayWithinTheirWindow)
{
    for (int step = 0; step < 126; step += 6) {
        desk.Step(6);
        for (int y = 0; y < 224; ++y)
            ASSERT_EQ(desk.Pixel(ID_WAVES, {0, y}), TColor::Black) << step;
        for (int x = 0; x < 366; ++x)
            ASSERT_EQ(desk.Pixel(ID_WAVES, {x, 223}), TColor::Black) << step;
    }
}
