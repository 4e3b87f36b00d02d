#include "plugins/kinematics/shooting/resources.h"
#include "plugins/kinematics/shooting/shot.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

namespace
{

constexpr TPoint origin{25, 225};
constexpr double g = 9.81;

} // namespace

TEST(Shot, KeepsItsEnergyUntilItLands)
{
    for (double speed = 0; speed <= 25; speed += 2.5)
        for (int angle = 0; angle <= 90; angle += 5)
            for (double height = 0; height <= 60; height += 7.5) {
                const TShot shot{speed, angle, height};
                const TFlightState end = shot.Landing();
                ASSERT_LE(end.velocity.y, 0);
                for (const TFlightState& state : {shot.Start(), shot.At(end.time / 3), end})
                    ASSERT_NEAR(Dot(state.velocity, state.velocity) + 2 * g * (state.place.y - height),
                                speed * speed, 1e-9);
            }
}

struct TShootingTest : testing::Test {
    TSimulationDesk shooting{"shooting.sim"};

    void Aim(double speed, double angle, double height)
    {
        shooting.Set("v0", speed);
        shooting.Set("alpha", angle);
        shooting.Set("height", height);
    }
    void Throw()
    {
        shooting.Press(ID_RUN);
        shooting.Step();
    }
    int FlyToTheEnd()
    {
        return shooting.StepUntil([&] { return shooting.IsEnabled(ID_RUN); }, 100);
    }
    TColor FlagAt(int x) { return shooting.Pixel(ID_FIELD, {x + 3, origin.y - 14}); }
};

TEST_F(TShootingTest, BoxReadsTheLawsOfFreeFallAtEveryStep)
{
    Aim(25, 60, 60);
    EXPECT_EQ(shooting.Numbers(ID_INITIAL_VALUES), (std::vector<double>{0, 60, 12.5, 21.7}));
    Throw();
    for (int step = 1; step <= 63; ++step) {
        shooting.Step();
        const std::vector<double> shown = shooting.Numbers(ID_CURRENT_VALUES); // x, y, vx, vy, t
        const double t = step / 10.0;
        EXPECT_NEAR(shown.at(0), 12.5 * t, 0.051);
        EXPECT_NEAR(shown.at(1), 60 + 21.6506 * t - g * t * t / 2, 0.051);
        EXPECT_NEAR(std::hypot(shown.at(2), shown.at(3)), std::sqrt(625 + 2 * g * (60 - shown.at(1))), 0.1);
        EXPECT_NEAR(shown.at(4), t, 1e-9);
    }
}

TEST_F(TShootingTest, LandsBetweenTwoStepsAndLeavesAFlagOfTheNextColour)
{
    const struct {
        double speed, angle, height;
        int steps;
        std::vector<double> landing;
        int flagX;
        TColor color;
    } cases[] = {{25, 45, 0, 37, {63.7, 0, 17.7, -17.7, 3.6}, 152, TColour::red},
                 {25, 0, 60, 35, {87.4, 0, 25, -34.3, 3.5}, 200, TColour::green},
                 {0, 0, 0, 1, {0, 0, 0, 0, 0}, 25, TColour::blue},
                 {20, 30.4, 0, 21, {35.3, 0, 17.3, -10, 2}, 96, TColour::yellow},
                 {15, 0, 45, 31, {45.4, 0, 15, -29.7, 3}, 116, TColour::red}};
    for (const auto& c : cases) {
        Aim(c.speed, c.angle, c.height);
        Throw();
        EXPECT_EQ(FlyToTheEnd(), c.steps);
        EXPECT_EQ(shooting.Numbers(ID_CURRENT_VALUES), c.landing);
        EXPECT_EQ(shooting.TakeReports().back(), "completed ");
    }
    for (const auto& c : cases)
        EXPECT_EQ(FlagAt(c.flagX), c.color);
    shooting.Press(ID_CLEAR);
    EXPECT_EQ(FlagAt(152), TColour::bkg);
}

TEST_F(TShootingTest, BodyLeavesNothingButWhatIsSwitchedOn)
{
    shooting.Press(ID_TRACE);
    for (const double angle : {0, 45, 88, 90}) {
        Aim(25, angle, 60);
        const int blue = shooting.CountPixels(ID_FIELD, TColour::blue);
        const int gray = shooting.CountPixels(ID_FIELD, TColour::bkGray);
        Throw();
        FlyToTheEnd();
        EXPECT_EQ(shooting.CountPixels(ID_FIELD, TColour::bkGray), gray);
        shooting.Press(ID_CLEAR);
        EXPECT_NEAR(shooting.CountPixels(ID_FIELD, TColour::blue), blue, 21); // the body may be blue too
    }
    shooting.Press(ID_STROBOSCOPE);
    Aim(25, 45, 0);
    Throw();
    FlyToTheEnd();
    for (const TPoint image : {TPoint(31, -23), TPoint(67, -31), TPoint(102, -20)}) // at 0.9, 1.9 and 2.9 s
        EXPECT_EQ(shooting.Pixel(ID_FIELD, origin + image.OffsetBy(-1, -1)), TColour::red);
}

TEST_F(TShootingTest, BandsAndBoxFollowTheMouse)
{
    const struct {
        TPoint tip;
        const char *speed, *angle;
    } cases[] = {{{0, -30}, "15", "90"}, {{70, -70}, "25", "45"}, {{21, -10}, "11.6", "25"}};
    for (const auto& [tip, speed, angle] : cases) {
        shooting.DragTo("v0_drag", tip);
        EXPECT_EQ(shooting.Get("v0"), speed);
        EXPECT_EQ(shooting.Get("alpha"), angle);
    }
    shooting.Click(ID_FIELD, origin.OffsetBy(-3, -40));
    EXPECT_EQ(shooting.Get("height"), "20");
    EXPECT_EQ(shooting.Numbers(ID_INITIAL_VALUES), (std::vector<double>{0, 20, 10.5, 4.9}));
}
