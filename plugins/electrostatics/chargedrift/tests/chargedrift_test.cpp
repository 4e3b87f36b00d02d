#include "gliv/core/curves.h"
#include "plugins/electrostatics/chargedrift/parabolic_flight.h"
#include "plugins/electrostatics/chargedrift/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

static constexpr double chargePerMass = -1.6e-19 / 9.11e-31;

TEST(ParabolicFlight, GainsTheWorkOfTheField)
{
    for (double field = -1e4; field <= 1e4; field += 2500)
        for (double vy = -5e6; vy <= 5e6; vy += 2.5e6)
            for (double time = 0; time < 2e-8; time += 3e-9) {
                const TParabolicFlight flight{-1.6e-19, 9.11e-31, field, {3e6, vy}, time};
                const double gain = flight.Velocity().y * flight.Velocity().y - vy * vy;
                EXPECT_NEAR(gain, 2 * chargePerMass * field * flight.Position().y, 1e3); // of some 10¹³
                EXPECT_NEAR(flight.Position().x, 3e6 * time, 1e-12);
            }
}

struct TChargedrift : testing::Test {
    TSimulationDesk desk{"chargedrift.sim"};

    void Start(double field, double vx, double vy)
    {
        desk.Set("field_intensity", field);
        desk.Set("velosity_x", vx);
        desk.Set("velosity_y", vy);
        desk.Press(ID_RUN);
        desk.Step();
    }
    void Reset()
    {
        desk.Press(ID_INIT);
        desk.Step();
    }
    bool IsFlying() { return desk.IsShown(ID_STOP); }
    int FlyToTheEnd()
    {
        int steps = 0;
        for (; IsFlying() && steps < 1000; ++steps)
            desk.Step();
        return steps;
    }
};

TEST_F(TChargedrift, BoxAndMarkerFollowTheParabola)
{
    const auto& marker = desk.Find<TCurveMarker>(ID_GRAPH);
    for (const double field : {-1e4, -300.0, 6e3})
        for (const auto& [vx, vy] : {std::pair{5e6, 0.0}, {0.0, -5e6}, {2.2e6, 4e6}}) {
            Start(field, vx, vy);
            desk.Step();
            for (double t = 2e-10; IsFlying(); t += 2e-10, desk.Step()) {
                const double y = vy * t + chargePerMass * field * t * t / 2;
                const double law[] = {vx * t, y, vx, vy + chargePerMass * field * t, t};
                const std::vector<double> read = desk.Numbers(ID_STATE_BOX);
                ASSERT_EQ(read.size(), 5u);
                for (int i = 0; i < 5; ++i) // to half of the second digit
                    EXPECT_NEAR(read[i], law[i],
                                0.0501 * std::pow(10, std::floor(std::log10(std::abs(law[i])))));
                EXPECT_NEAR(marker.refPoint.x, -field * y * 0.7, 0.501);
                EXPECT_NEAR(marker.refPoint.y, -std::clamp(y, -0.01, 0.01) * 3000, 0.501);
            }
            Reset();
        }
}

TEST_F(TChargedrift, LastValuesAreThoseAtThePlateOrAtTheExit)
{
    for (const double field : {-1e4, -2e3, 5e3, 1e4})
        for (const double vy : {-5e6, 0.0, 3e6}) {
            Start(field, 2e6, vy);
            FlyToTheEnd();
            const std::vector<double> read = desk.Numbers(ID_STATE_BOX);
            EXPECT_NEAR(std::abs(read[1]), 0.01, 1e-9) << field << " " << vy;
            EXPECT_NEAR(std::abs(read[3]), std::sqrt(vy * vy + 2 * chargePerMass * field * read[1]), 0.1e6);
            Reset();
        }
    Start(400, 5e6, 0);
    FlyToTheEnd();
    EXPECT_NEAR(desk.Numbers(ID_STATE_BOX)[0], 0.07, 1e-9);
    EXPECT_NEAR(desk.Numbers(ID_STATE_BOX)[1], -6.9e-3, 1e-9);
    Reset();
    Start(600, 5e6, 0); // strikes the plate just before its end
    EXPECT_EQ(FlyToTheEnd(), 71);
    EXPECT_NEAR(desk.Numbers(ID_STATE_BOX)[0], 0.069, 1e-9);
}

TEST_F(TChargedrift, FlightEndsAtAPlateOrBehindTheCapacitor)
{
    Start(5e3, 5e6, 5e6);
    EXPECT_EQ(FlyToTheEnd(), 14);
    EXPECT_EQ(desk.TakeReports().back(), "completed ");
    EXPECT_FALSE(desk.IsEnabled(ID_RUN));
    EXPECT_FALSE(desk.IsEnabled(ID_FIELD));

    desk.Press(ID_INIT);
    desk.Press(ID_RUN); // before the next step
    desk.Step();
    EXPECT_EQ(FlyToTheEnd(), 14);

    Reset();
    Start(0, 5e6, 0);
    EXPECT_EQ(FlyToTheEnd(), 71);
}

TEST_F(TChargedrift, HaltedFlightShowsItsVelocityAndGoesOnWithoutAGap)
{
    Start(6e3, 5e6, 4e6);
    FlyToTheEnd();
    const int wholeTrace = desk.CountPixels(ID_AREA, TColour::blue);
    Reset();
    Start(6e3, 5e6, 4e6);
    desk.Step(18);
    EXPECT_EQ(desk.CountPixels(ID_AREA, TColor::LtRed), 0);
    desk.Press(ID_STOP);
    desk.Step(5);
    EXPECT_NEAR(desk.Numbers(ID_STATE_BOX)[1], 7.6e-3, 1e-9); // the top
    EXPECT_GT(desk.CountPixels(ID_AREA, TColor::LtRed), 100);
    desk.Press(ID_RUN);
    desk.Step();
    EXPECT_EQ(desk.CountPixels(ID_AREA, TColor::LtRed), 0);
    FlyToTheEnd();
    EXPECT_EQ(desk.CountPixels(ID_AREA, TColour::blue), wholeTrace);
}

TEST_F(TChargedrift, LinesOfTheBoxesCanBeHidden)
{
    EXPECT_EQ(desk.Reads(ID_PARTICLE_BOX), "q = -1.60*10^-19 Кл\nm = 9.11*10^-31 кг");
    desk.Set("output_y", "no");
    EXPECT_EQ(desk.Numbers(ID_STATE_BOX), (std::vector<double>{0, 5e6, 5e6, 0}));
}
