#include "plugins/dynamics/rigidmass/resources.h"
#include "plugins/dynamics/rigidmass/sliding_model.h"
#include "plugins/testing/simulation_desk.h"
#include "winlib/values/angles.h"

#include <gtest/gtest.h>

struct TIncline {
    double degrees, mu, force, mass;

    double Normal() const { return 10 * mass * std::cos(degrees * degree); }
    double Acceleration() const
    {
        const double driving = 10 * mass * std::sin(degrees * degree) + force;
        const double excess = std::abs(driving) - mu * Normal();
        return excess < 1e-7 ? 0 : std::copysign(excess / mass, driving);
    }
};

struct TRigidmassTest : testing::Test {
    TSimulationDesk plane{"rigidmass.sim"};
    enum { tilt, mass, normal, limit, friction, resultant, acceleration }; // the numbers of the box

    void Choose(const TIncline& c)
    {
        plane.Set(ID_ANGLE, c.degrees);
        plane.Set(ID_FRICTION, c.mu);
        plane.Set(ID_FORCE, c.force);
        plane.Set(ID_MASS, c.mass);
    }
    // True when the block has slid to an end.
    bool Run()
    {
        plane.TakeReports();
        plane.Step();
        plane.StepUntil([&] { return !plane.IsShown(ID_STOP); }, 2000);
        EXPECT_TRUE(plane.IsShown(ID_RUN));
        return plane.TakeCompletions() == 1;
    }
};

// Each case but the first is chosen where the one before has ended.
TEST_F(TRigidmassTest, BlockSlidesExactlyWhenFrictionCannotHoldIt)
{
    const TIncline cases[] = {{20, 0.7, 0, 2}, {36, 0.7, 0, 2},  {20, 0.37, 0, 2},  {14, 0.2, -9, 2},
                              {30, 0, -10, 2}, {90, 0.8, 10, 3}, {0, 0, 0, 2},      {0, 0.1, -10, 2.5},
                              {30, 0.2, 0, 2}, {45, 0.5, -7, 2}, {45, 0.5, -7.1, 2}};
    for (const TIncline& c : cases) {
        SCOPED_TRACE(testing::Message() << c.degrees << " " << c.mu << " " << c.force);
        Choose(c);
        plane.Press(ID_RUN);
        EXPECT_EQ(Run(), c.Acceleration() != 0);
        const std::vector<double> box = plane.Numbers(ID_VALUES);
        EXPECT_NEAR(box.at(acceleration), c.Acceleration(), 0.0051);
        EXPECT_EQ(box[tilt], c.degrees);
        EXPECT_NEAR(box[normal], c.Normal(), 0.051);
        EXPECT_NEAR(box[limit], c.mu * c.Normal(), 0.051);
        EXPECT_EQ(plane.Numbers(ID_FRICTION).at(0), c.mu);
    }
}

TEST(SlidingModel, TakesTheTimeOfEvenAcceleration)
{
    for (int i = 0; i < 91 * 9 * 5 * 2; ++i) {
        const TIncline c{double(i % 91), i / 91 % 9 * 0.1, i / 819 % 5 * 5.0 - 10, 2.0 + i / 4095};
        TSldModel model;
        model.setAngle = c.degrees;
        model.frictionCoefficient = c.mu;
        model.externalForce = c.force;
        model.mass = c.mass;
        model.Reset();
        const double a = c.Acceleration();
        ASSERT_EQ(model.IsHeldByFriction(), a == 0) << i;
        if (a == 0)
            continue;
        int steps = 1;
        while (model.Move(0.02))
            ++steps;
        ASSERT_NEAR(steps * 0.02, std::sqrt(2 * (a > 0 ? 4 : 1) / std::abs(a)), 0.02) << i;
    }
}

TEST_F(TRigidmassTest, FreeBlockStartsWhenABandIsSet)
{
    plane.Press(ID_FIXED);
    EXPECT_FALSE(Run());
    plane.Set(ID_ANGLE, 35); // a = 0.002 m/s²
    EXPECT_FALSE(Run());
    plane.Set(ID_FRICTION, 0.1);
    EXPECT_TRUE(Run());
    EXPECT_EQ(plane.Get(ID_FIXED), "yes");
    EXPECT_EQ(plane.CountPixels(ID_SCHEME, TColor::LtRed), 0); // no forces are drawn
}

TEST_F(TRigidmassTest, StopPausesAndInitPutsTheBlockBack)
{
    plane.Set(ID_ANGLE, 60);
    plane.Press(ID_RUN);
    plane.Step(10);
    plane.Press(ID_STOP);
    plane.Step(20);
    EXPECT_EQ(plane.Numbers(ID_VALUES).at(tilt), 11); // ten steps of 0.02 rad
    plane.Press(ID_RUN);
    plane.Step(70);
    EXPECT_EQ(plane.Get(ID_FIXED), "no");
    plane.Press(ID_INIT);
    plane.Step(3);
    EXPECT_EQ(plane.Find<TObj>(ID_BODY).refPoint, TPoint(100, 54));
    EXPECT_EQ(plane.Find<TObj>(ID_MARKER).refPoint, TPoint(73, 88 + 21)); // at rest, friction −7 N
}
