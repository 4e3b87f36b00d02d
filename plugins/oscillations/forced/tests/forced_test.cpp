#include "gliv/controls/band.h"
#include "gliv/core/curves.h"
#include "plugins/oscillations/forced/resources.h"
#include "plugins/shared/oscillations/linear_oscillator.h"
#include "plugins/shared/oscillations/tests/integrated_motion.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <numbers>

static constexpr double drive = 0.2 / 7; // metres

TEST(DrivenOscillator, SolvesTheEquationOfMotionFromRest)
{
    for (const double b : {0.3, 1.0})
        for (const double m : {0.5, 1.0})
            for (const double k : {5.0, 8.0, 10.0})
                for (const double omega : {1.0, 2.2, 3.2, 4.0, 10.0}) {
                    const TLinearOscillator model{.mass = m,
                                                  .rigidity = k,
                                                  .friction = b,
                                                  .driveAmplitude = drive,
                                                  .driveFrequency = omega};
                    TIntegratedMotion motion{.m = m, .k = k, .b = b, .a = drive, .omega = omega};
                    for (; motion.t < 30; motion.Advance(0.25)) {
                        ASSERT_NEAR(model.StateAt(motion.t).displacement, motion.x, 1e-6);
                        ASSERT_NEAR(model.StateAt(motion.t).velocity, motion.v, 1e-6);
                    }
                }
}

struct TForced : testing::Test {
    TSimulationDesk forced{"forced.sim"};

    void Choose(double b, double omega, double m, double k)
    {
        forced.Set(ID_FRICTION, b);
        forced.Set(ID_FREQUENCY, omega);
        forced.Set(ID_MASS, m);
        forced.Set(ID_RIGIDITY, k);
    }
    TGraphPosition Marker(int id) { return forced.Find<TCurveMarker>(id).GetPosition(); }
};

TEST_F(TForced, ReadOutsAndCurveShowTheMotionUntilTheRunEnds)
{
    Choose(0.4, 3.7, 0.64, 9);
    TIntegratedMotion motion{.m = 0.64, .k = 9, .b = 0.4, .a = drive, .omega = 3.7};
    const double own = std::sqrt(9 / 0.64 - std::pow(0.4 / 1.28, 2));
    forced.Press(ID_RUN);
    forced.Step();
    for (int i = 0; i < 20; ++i) {
        forced.Step(30);
        motion.Advance(1.5);
        const double expected[] = {motion.t, 3.2, 2 * std::numbers::pi / own, 100 * motion.x, motion.v, own};
        const std::vector<double> shown = forced.Numbers(ID_VALUES);
        ASSERT_EQ(shown.size(), std::size(expected));
        for (size_t line = 0; line < shown.size(); ++line)
            EXPECT_NEAR(shown[line], expected[line], 0.0051) << forced.Reads(ID_VALUES);
        EXPECT_NEAR(Marker(ID_MARKER_X).value, 100 * motion.x, 0.5);
    }
    forced.Step();
    EXPECT_EQ(forced.TakeReports().back(), "completed ");
    EXPECT_EQ(forced.Numbers(ID_VALUES)[0], 0);
}

TEST_F(TForced, ResonanceMarkerStandsAtTheSteadyAmplitude)
{
    for (const double b : {0.3, 1.0})
        for (const double m : {0.5, 0.98, 1.0})
            for (const double k : {5.0, 9.6, 10.0}) {
                Choose(b, 1, m, k);
                for (int tenths = 10; tenths <= 100; tenths += tenths < 50 ? 1 : 10) {
                    const double omega = tenths / 10.0;
                    forced.Set(ID_FREQUENCY, omega);
                    const TGraphPosition marker = Marker(ID_MARKER_RESONANCE);
                    EXPECT_NEAR(marker.argument, omega, 0.03);
                    EXPECT_NEAR(marker.value, 100 * k * drive / std::hypot(k - m * omega * omega, b * omega),
                                0.5)
                        << "b = " << b << ", m = " << m << ", k = " << k << ", ω = " << omega;
                }
            }
}

TEST_F(TForced, CurvesFollowAMovingBandAtTheNextStepAndItsReleaseAtOnce)
{
    const auto curves = [this] {
        return std::pair(forced.CountPixels(ID_GRAPH, TColor::LtRed),
                         forced.CountPixels(ID_RESONANCE, TColor::LtRed));
    };
    const auto atStart = curves();
    forced.Find<TFloatingBand>(ID_FRICTION).SetPosition(1, evChoice);
    EXPECT_EQ(curves(), atStart);
    forced.Step();
    EXPECT_LT(curves().first, atStart.first);
    EXPECT_LT(curves().second, atStart.second);
    forced.Set(ID_FRICTION, 0.3);
    EXPECT_EQ(curves(), atStart);
}

// Above the resonance the body hardly moves, and the drive alone stretches the spring.
TEST_F(TForced, ForceArrowShowsTheRealStretch)
{
    Choose(1, 10, 1, 10);
    TIntegratedMotion motion{.m = 1, .k = 10, .b = 1, .a = drive, .omega = 10};
    forced.Press(ID_RUN);
    forced.Step();
    for (int i = 0; i < 15; ++i) {
        forced.Step();
        motion.Advance(0.05);
        const int tail = static_cast<int>(std::lround(110 + 175 * motion.x));
        int length = 0;
        for (int x = tail - 20; x <= tail + 20; ++x)
            if (forced.Pixel(ID_PICTURE, {x, 88}) == TColor::LtRed)
                length += x > tail ? 1 : x < tail ? -1 : 0;
        EXPECT_NEAR(length, -10 * (motion.x - drive * std::sin(10 * motion.t)) * 25, 1.5) << "step " << i;
    }
}
