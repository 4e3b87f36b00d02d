#include "plugins/dynamics/impactlab/ball_collision.h"
#include "plugins/dynamics/impactlab/resources.h"
#include "plugins/testing/simulation_desk.h"
#include "winlib/values/angles.h"

#include <gtest/gtest.h>

struct TImpactlabTest : testing::Test {
    TSimulationDesk lab{"impactlab.sim"};

    // Where the red ball's values stand among the numbers of the box; the blue one's follow each.
    enum { angle = 2, speed = 4, energy = 6, momentumX = 8, momentumY = 10 };

    std::vector<double> RunToEnd()
    {
        lab.Press(ID_RUN);
        lab.Step();
        lab.StepUntil([&] { return !lab.IsEnabled(ID_PAUSE); }, 500);
        EXPECT_FALSE(lab.IsEnabled(ID_PAUSE));
        return lab.Numbers(ID_VALUES);
    }
    void Reset()
    {
        lab.Press(ID_RESET);
        lab.Step();
    }
};

TEST_F(TImpactlabTest, BoxShowsTheLawsOfConservation)
{
    const double cases[][3] = {{3, 3, 5}, {1, 5, 10}, {5, 1, 4}, {2.3, 4.1, 8}};
    for (const auto& [m1, m2, u] : cases) {
        for (const double d : {-1.99, -1.2, -0.01, 0.0, 0.5, 1.7}) {
            SCOPED_TRACE(testing::Message() << m1 << " " << m2 << " " << u << " " << d);
            lab.Set(ID_RED_MASS, m1);
            lab.Set(ID_BLUE_MASS, m2);
            lab.Set(ID_SPEED, u);
            lab.Set(ID_IMPACT, d);
            const std::vector<double> box = RunToEnd();
            const auto sum = [&box](int line) { return box.at(line) + box.at(line + 1); };
            EXPECT_NEAR(sum(momentumX), m1 * u, 0.11);
            EXPECT_EQ(sum(momentumY), 0);
            EXPECT_NEAR(sum(energy), m1 * u * u / 2, 0.005 * m1 * u * u / 2);
            EXPECT_NEAR(box[angle + 1], -std::asin(d / 2) / degree, 0.5);
            EXPECT_TRUE(m1 != m2 || d == 0 || std::abs(std::abs(box[angle] - box[angle + 1]) - 90) <= 1);
            Reset();
        }
    }
}

TEST(BallCollision, BallsHitOnceWheneverTheyAreAimedAtEachOther)
{
    for (int u = 40; u <= 100; ++u) {
        for (int d = -200; d <= 200; ++d) {
            TBallCollision balls;
            balls.Choose({2, 3, u * 0.1, d * 0.01});
            int hits = 0;
            double time = 0;
            for (; !balls.IsOver(); time += 0.05)
                hits += balls.Step(0.05);
            ASSERT_EQ(hits, std::abs(d) < 200) << u << " " << d;
            ASSERT_NEAR(balls.Red().Energy() + balls.Blue().Energy(), u * u * 0.01, 1e-9);
            // The centre of mass moves evenly through the impact.
            ASSERT_NEAR(2 * balls.Red().position.x + 3 * balls.Blue().position.x, 3 * 7 + 2 * u * 0.1 * time,
                        1e-9);
        }
    }
}

TEST_F(TImpactlabTest, EqualBallStopsDeadAfterAHeadOnHit)
{
    lab.Set(ID_RED_MASS, 23 * 0.1); // these differ in the last bit
    lab.Set(ID_BLUE_MASS, 2.3);
    lab.Set(ID_IMPACT, 0.0);
    const std::vector<double> box = RunToEnd();
    EXPECT_EQ(box.at(angle), 0);
    EXPECT_EQ(box.at(speed), 0);
    EXPECT_EQ(box.at(speed + 1), 5);
    EXPECT_EQ(RunToEnd(), box); // the same experiment again
}

TEST_F(TImpactlabTest, BandsFollowTheHandlesToTheirEnds)
{
    lab.DragTo(ID_SPEED_HANDLE, {200, 14});
    lab.DragTo(ID_IMPACT_HANDLE, {58, 170});
    EXPECT_EQ(lab.Reads(ID_SPEED), "V= 10.0 м/с");
    EXPECT_EQ(lab.Reads(ID_IMPACT), "d=-2.00 м");
    EXPECT_EQ(lab.Numbers(ID_VALUES).at(momentumX), 30);
    lab.Set(ID_IMPACT, 0.0);
    EXPECT_EQ(lab.Get(ID_IMPACT_HANDLE), "(58, 88)");
}

TEST_F(TImpactlabTest, ResetDuringARunLeavesTheBallAtItsStart)
{
    const TColor tipOfArrow = lab.Pixel(ID_FIELD, {74, 81});
    ASSERT_EQ(tipOfArrow, TColor::LtGreen);
    lab.Press(ID_RUN);
    lab.Step(30);
    EXPECT_FALSE(lab.IsEnabled(ID_SPEED));
    EXPECT_GT(lab.CountPixels(ID_DIAGRAM, TColor::LtBlue), 0);
    Reset();
    EXPECT_EQ(lab.Pixel(ID_FIELD, {74, 81}), tipOfArrow);
    EXPECT_EQ(lab.CountPixels(ID_DIAGRAM, TColor::LtBlue), 0);
}
