#include "plugins/kinematics/rotate/circular_motion.h"

#include <gtest/gtest.h>

#include <numbers>

static constexpr double tick = 0.3;

TEST(CircularMotion, TurnsEvenlyWithoutForce)
{
    TCircularMotion motion;
    EXPECT_EQ(motion.Position(), (TVector{1, 0}));
    EXPECT_NEAR(motion.Velocity().y, 0.1, 1e-12); // upwards: counter-clockwise

    // A quarter of a turn at 0.1 rad/s
    constexpr int steps = 1000;
    for (int i = 0; i < steps; ++i)
        EXPECT_TRUE(motion.Step(std::numbers::pi / 2 / 0.1 / steps));
    EXPECT_NEAR(motion.Position().x, 0, 1e-9);
    EXPECT_NEAR(motion.Position().y, 1, 1e-9);
    EXPECT_NEAR(motion.Velocity().x, -0.1, 1e-9);
    EXPECT_NEAR(motion.Velocity().Length(), 0.1, 1e-12);
    EXPECT_NEAR(motion.NormalAcceleration().y, -0.01, 1e-12);
    EXPECT_EQ(motion.TangentialValue(), 0);
}

TEST(CircularMotion, ForceEndsAtTheGreatestSpeed)
{
    TCircularMotion motion;
    ASSERT_TRUE(motion.Push(TCircularMotion::counterClockwise, tick));
    EXPECT_NEAR(motion.TangentialValue(), 0.02, 1e-12);
    int steps = 0;
    while (motion.Step(tick))
        ++steps;
    EXPECT_EQ(steps, 33); // 0.1 + 33 · 0.006 = 0.298
    EXPECT_NEAR(motion.Velocity().Length(), 0.298, 1e-9);
    EXPECT_EQ(motion.TangentialValue(), 0);
    EXPECT_FALSE(motion.Push(TCircularMotion::counterClockwise, tick));

    // Back through rest, and on clockwise
    ASSERT_TRUE(motion.Push(TCircularMotion::clockwise, tick));
    while (motion.Step(tick))
        EXPECT_LE(motion.Velocity().Length(), TCircularMotion::maxAngularSpeed);
    EXPECT_LT(motion.Velocity().x * -motion.Position().y + motion.Velocity().y * motion.Position().x, 0);
    EXPECT_FALSE(motion.Push(TCircularMotion::clockwise, tick));
    EXPECT_TRUE(motion.Push(TCircularMotion::counterClockwise, tick));
}
