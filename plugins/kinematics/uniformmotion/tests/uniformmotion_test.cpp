#include "gliv/core/films.h"
#include "plugins/kinematics/uniformmotion/accelerated_motion.h"
#include "plugins/kinematics/uniformmotion/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <cmath>
#include <gtest/gtest.h>

TEST(AcceleratedMotion, CoordinateAndPathAreTheSumsOfSmallSteps)
{
    constexpr double dt = 0.125;
    for (int tenths = -10; tenths <= 10; ++tenths)
        for (int thousandths = -100; thousandths <= 100; thousandths += 4) {
            const double v0 = tenths / 10.0, a = thousandths / 1000.0;
            double x = 0, s = 0, t = 0;
            for (; t < 200; t += dt) {
                const double v = v0 + a * (t + dt / 2);
                x += v * dt;
                s += std::abs(v) * dt;
            }
            const TAcceleratedMotion motion{v0, a, t};
            ASSERT_NEAR(motion.Coordinate(), x, 1e-6);
            ASSERT_NEAR(motion.Path(), s, 1e-3);
            ASSERT_NEAR(std::pow(motion.Velocity(), 2) - v0 * v0, 2 * a * x, 1e-6);
        }
}

struct TUniformmotion : testing::Test {
    TSimulationDesk motion{"uniformmotion.sim"};

    void Choose(double v0, double a)
    {
        motion.Press(ID_INIT);
        motion.Step();
        motion.Set(ID_VELOCITY, v0);
        motion.Set(ID_ACCELERATION, a);
    }
    void Run(int seconds)
    {
        motion.Press(ID_RUN);
        motion.Step(1 + seconds);
    }
    TTranMovie& Man(int id) { return motion.Find<TTranMovie>(id); }
    // Both value axes have 0 in the middle and a number at every 20 pixels.
    bool IsCurveAt(int graph, TColor color, int t, double numbers)
    {
        return motion.Pixel(graph, {30 + t, 80 - int(std::lround(20 * numbers))}) == color;
    }
};

TEST_F(TUniformmotion, RunsAtOnceAndReturnsWhenHeHasLeftTheField)
{
    motion.Step(117);
    EXPECT_EQ(motion.Reads(ID_VALUES), "t = 117.00 с\nv = 2.84 м/с\nx = 195.39 м\ns = 195.39 м");
    EXPECT_FALSE(motion.IsEnabled(ID_VELOCITY));
    motion.Step();
    EXPECT_EQ(motion.TakeReports().back(), "completed ");
    EXPECT_EQ(motion.Numbers(ID_VALUES), (std::vector<double>{0, 0.5, 0, 0}));
    EXPECT_EQ(motion.CountPixels(ID_VELOCITY_GRAPH, TColour::blue), 0);
    EXPECT_TRUE(motion.IsEnabled(ID_VELOCITY));
    EXPECT_FALSE(motion.IsEnabled(ID_INIT));
}

TEST_F(TUniformmotion, TurnsRoundAndGoesOnAfterAPause)
{
    Choose(1, -0.02);
    Run(50);
    EXPECT_EQ(motion.Numbers(ID_VALUES), (std::vector<double>{50, 0, 25, 25}));
    EXPECT_TRUE(Man(ID_MAN_RIGHT).IsVisible());
    motion.Press(ID_STOP);
    motion.Step(5);
    Run(10);
    EXPECT_EQ(motion.Numbers(ID_VALUES), (std::vector<double>{60, -0.2, 24, 26}));
    EXPECT_FALSE(Man(ID_MAN_RIGHT).IsVisible());
    EXPECT_EQ(Man(ID_MAN_LEFT).refPoint, TPoint(153 + 24, 5));
}

TEST_F(TUniformmotion, CurvesAgreeWithTheNumbersOfTheirAxes)
{
    Choose(1, -0.04);
    Run(120);
    for (int t = 45; t <= 115; t += 10) {
        const double x = t - 0.02 * t * t;
        EXPECT_TRUE(IsCurveAt(ID_PLACE_GRAPH, TColor::LtMagenta, t, x / 100)) << t;
        EXPECT_TRUE(IsCurveAt(ID_PLACE_GRAPH, TColour::green, t, (25 - x) / 100)) << t;
        EXPECT_TRUE(IsCurveAt(ID_VELOCITY_GRAPH, TColour::blue, t, 1 - 0.04 * t)) << t;
    }
}

TEST_F(TUniformmotion, BandsAndHandlesFollowEachOther)
{
    Choose(-0.7, 0.05);
    EXPECT_EQ(motion.Get(ID_VELOCITY_HANDLE), "(179, 5)");
    EXPECT_EQ(motion.Get(ID_ACCELERATION_HANDLE), "(243, 15)");
    motion.DragTo(ID_VELOCITY_HANDLE, {193 + 13, 40});
    EXPECT_EQ(motion.Reads(ID_VELOCITY), "v_0 = 0.70 м/с");
    EXPECT_EQ(motion.Numbers(ID_VALUES).at(1), 0.7);
    motion.DragTo(ID_ACCELERATION_HANDLE, {193 - 120, 15});
    EXPECT_EQ(motion.Get(ID_ACCELERATION), "-0.1");
    motion.DragTo(ID_ACCELERATION_HANDLE, {193 + 4, 15});
    EXPECT_EQ(motion.Reads(ID_ACCELERATION), "a = 0.004 м/с^2");
}

TEST_F(TUniformmotion, LegsKeepPaceWithTheSpeed)
{
    Choose(0.5, 0); // a frame at every step
    Run(14);
    EXPECT_EQ(Man(ID_MAN_RIGHT).currentFrame, 14);
    motion.Step();
    EXPECT_EQ(Man(ID_MAN_RIGHT).currentFrame, FIRST_STRIDE_FRAME);
    Choose(0.1, 0);
    Run(11);
    EXPECT_EQ(Man(ID_MAN_RIGHT).currentFrame, 2);
    Choose(0, 0);
    Run(20);
    EXPECT_EQ(Man(ID_MAN_RIGHT).currentFrame, 0);
    motion.Press(ID_INIT);
    EXPECT_TRUE(Man(ID_MAN_RIGHT).IsVisible());
}
