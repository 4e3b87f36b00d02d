#include "gliv/controls/band.h"
#include "gliv/core/curves.h"
#include "plugins/oscillations/springswing/free_oscillator.h"
#include "plugins/oscillations/springswing/resources.h"
#include "plugins/shared/oscillations/tests/integrated_motion.h"
#include "plugins/testing/simulation_desk.h"
#include "winlib/values/angles.h"

#include <gtest/gtest.h>

#include <numbers>

namespace
{

constexpr double pi = std::numbers::pi;
constexpr double printed = 0.0051; // two decimals
enum TIndex { pendulumIndex, springIndex };

void ExpectMotion(const TFreeOscillator& model, TIntegratedMotion motion)
{
    for (; motion.t < 13; motion.Advance(0.25)) {
        ASSERT_NEAR(model.StateAt(motion.t).displacement, motion.x, 1e-6) << "t = " << motion.t;
        ASSERT_NEAR(model.StateAt(motion.t).velocity, motion.v, 1e-6) << "t = " << motion.t;
    }
}

// Runs the simulation for some seconds and holds its read-outs against the motion.
void ExpectReadOuts(TSimulationDesk& desk, TIntegratedMotion motion, double unitsPerMetre)
{
    const double beta = motion.b / (2 * motion.m);
    desk.Press(ID_RUN);
    desk.Step();
    for (int i = 0; i < 6; ++i) {
        desk.Step(7);
        motion.Advance(0.35);
        const double expected[] = {motion.t, 1 / beta, 2 * pi / std::sqrt(motion.k / motion.m - beta * beta),
                                   motion.x * unitsPerMetre, motion.v};
        const std::vector<double> shown = desk.Numbers(ID_VALUES);
        ASSERT_EQ(shown.size(), std::size(expected));
        for (size_t line = 0; line < shown.size(); ++line)
            EXPECT_NEAR(shown[line], expected[line], printed) << desk.Reads(ID_VALUES);
    }
}

// In percent. The outline covers a bar's last pixel.
int BarLength(TSimulationDesk& desk, int y, TColor color)
{
    int length = 1;
    while (desk.Desk().Pixel(desk.Find<TBufWindow>(ID_ENERGIES), 7 + length, y) == color)
        ++length;
    return length;
}

} // namespace

TEST(FreeOscillator, SolvesTheEquationOfMotion)
{
    for (const double b : {0.0, 0.02, 0.7, 2.0}) {
        for (const double m : {0.5, 0.73, 1.0})
            for (const double k : {5.0, 7.7, 10.0}) {
                TFreeOscillator body = TFreeOscillator::Body();
                body.friction = b;
                body.mass = m;
                body.rigidity = k;
                ExpectMotion(body, {.m = m, .k = k, .b = b, .x = 0.2});
            }
        for (const double length : {0.8, 1.17, 1.5})
            for (const double angle : {10 * degree, 20 * degree}) {
                TFreeOscillator pendulum = TFreeOscillator::Pendulum();
                pendulum.friction = b;
                pendulum.Hang(length, angle);
                ExpectMotion(pendulum, {.m = 1, .k = 9.81 / length, .b = b, .x = length * angle});
            }
    }
}

TEST(Springswing, BodyShowsItsMotion)
{
    TSimulationDesk spring("springswing.sim", springIndex);
    spring.Set("friction", 0.3);
    spring.Set("displacement", 14.5);
    spring.Set("mass", 0.54);
    spring.Set("rigidity", 8.3);
    EXPECT_EQ(spring.Reads(ID_MASS), "m = 0.54 кг");
    ExpectReadOuts(spring, {.m = 0.54, .k = 8.3, .b = 0.3, .x = 0.145}, 100);
}

TEST(Springswing, PendulumShowsItsMotion)
{
    TSimulationDesk pendulum("springswing.sim", pendulumIndex);
    pendulum.Set("friction", 0.5);
    pendulum.Set("displacement", 15);
    pendulum.Set("length", 90); // keeps the angle
    ExpectReadOuts(pendulum, {.m = 1, .k = 9.81 / 0.9, .b = 0.5, .x = 0.9 * 15 * degree}, 1 / (0.9 * degree));
}

TEST(Springswing, WithoutFrictionTheBarsKeepTheirSum)
{
    const struct {
        TIndex index;
        const char* setting;
        double value;
        int percent;
    } cases[] = {{pendulumIndex, "length", 80, 54},
                 {pendulumIndex, "length", 150, 101},
                 {springIndex, "displacement", 10, 13},
                 {springIndex, "rigidity", 10, 100}};
    for (const auto& c : cases) {
        TSimulationDesk desk("springswing.sim", c.index);
        desk.Set(c.setting, c.value);
        desk.Press(ID_RUN);
        for (int i = 0; i < 25; ++i, desk.Step())
            EXPECT_NEAR(BarLength(desk, 15, TColor::LtRed) + BarLength(desk, 32, TColor::LtBlue), c.percent,
                        1)
                << c.setting << " = " << c.value << ", step " << i;
    }
}

TEST(Springswing, CurvesFollowAMovingBandAndAllElseItsRelease)
{
    TSimulationDesk spring("springswing.sim", springIndex);
    const auto bodyIsAt = [&](int x) { return spring.Pixel(ID_BODY_PICTURE, {x, 108}) == TColor::LtGray; };
    spring.Find<TFloatingBand>(ID_DISPLACEMENT).SetPosition(12, evChoice);
    EXPECT_EQ(spring.Find<TCurveMarker>(ID_MARKER_X).GetPosition().value, 12);
    EXPECT_TRUE(bodyIsAt(165));
    spring.Set("displacement", 12);
    EXPECT_TRUE(bodyIsAt(151));
}

TEST(Springswing, ClockIsHeldResumedAndEnds)
{
    TSimulationDesk spring("springswing.sim", springIndex);
    spring.Press(ID_SHOW_V);
    const int curve = spring.CountPixels(ID_GRAPH, TColour::green);
    spring.Press(ID_RUN);
    spring.Step(21);
    spring.Press(ID_STOP);
    spring.Step(5);
    EXPECT_EQ(spring.Numbers(ID_VALUES)[0], 1);
    EXPECT_FALSE(spring.IsEnabled(ID_MASS));
    EXPECT_FALSE(spring.IsEnabled(ID_SHOW_V));

    spring.Press(ID_RUN);
    spring.Step(241);
    EXPECT_EQ(spring.Numbers(ID_VALUES)[0], 13);
    EXPECT_NEAR(spring.CountPixels(ID_GRAPH, TColour::green), curve, 20); // the markers leave no holes
    spring.TakeReports();
    spring.Step();
    EXPECT_EQ(spring.TakeReports(), std::vector<string>{"completed "});
    EXPECT_EQ(spring.Numbers(ID_VALUES)[0], 0);
    EXPECT_TRUE(spring.IsEnabled(ID_MASS));
    EXPECT_FALSE(spring.IsEnabled(ID_INIT));
}

TEST(Springswing, LinesOfTheReadOutCanBeHidden)
{
    TSimulationDesk pendulum("springswing.sim", pendulumIndex);
    EXPECT_NE(pendulum.Reads(ID_VALUES).find("беск."), string::npos);
    pendulum.Set("output_t", "no");
    pendulum.Set("output_v", "no");
    EXPECT_EQ(pendulum.Numbers(ID_VALUES), (std::vector<double>{0, 20}));
}
