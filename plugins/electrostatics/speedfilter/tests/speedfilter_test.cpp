#include "gliv/core/save_restore.h"
#include "plugins/electrostatics/speedfilter/resources.h"
#include "plugins/testing/simulation_desk.h"
#include "winlib/values/vector.h"

#include <gtest/gtest.h>

static constexpr struct {
    double chargePerMass, speedUnit, tick;
} kinds[] = {{-1.6e-19 / 9.11e-31, 1e7, 8e-11},
             {1.6e-19 / 1.67e-27, 1e5, 8e-9},
             {3.2e-19 / 6.64e-27, 1e5, 8e-9},
             {147e-19 / 3.9e-25, 1e4, 8e-8},
             {147e-19 / 3.95e-25, 1e4, 8e-8}};

struct TSpeedfilter : testing::Test {
    TSimulationDesk desk{"speedfilter.sim"};

    // The particle's places after each step but the last
    std::vector<TPoint> Fly(int kind, double speed, double field, double induction)
    {
        desk.Set("particle", kind);
        desk.Set("velosity", speed);
        desk.Set("el_field", field);
        desk.Set("mag_field", induction);
        desk.Press(ID_RUN);
        desk.Step();
        const TObj& particle = desk.Find<TSaveRestore>(ID_AREA);
        std::vector<TPoint> path;
        for (desk.Step(); !desk.IsEnabled(ID_RUN) && path.size() < 2000; desk.Step())
            path.push_back(particle.refPoint);
        EXPECT_EQ(desk.TakeReports().back(), "completed ");
        return path;
    }
    static bool Passes(const std::vector<TPoint>& path) { return path.back().x > 200; }
};

TEST_F(TSpeedfilter, SpeedEOverBPassesOnTheAxis)
{
    for (int kind = 0; kind < 5; ++kind)
        for (const double speed : {2.0, 3.0, 5.0}) {
            const double induction = kind == 0 ? 1e-4 : kind < 3 ? 8e-3 : 1e-2;
            const auto path = Fly(kind, speed, speed * kinds[kind].speedUnit * induction, induction);
            EXPECT_TRUE(Passes(path)) << kind << " " << speed;
            EXPECT_TRUE(std::ranges::all_of(path, [](const TPoint& p) { return p.y == 0; }));
        }
    EXPECT_EQ(Fly(0, 5, 5000, 1e-4).size() + 1, 54u);
    EXPECT_FALSE(Passes(Fly(0, 4, 5000, 1e-4)));
}

// The force is summed in small steps. With y down and B into the screen, v × B = B (vy, −vx).
TEST_F(TSpeedfilter, PathFollowsTheForce)
{
    for (int kind = 0; kind < 5; ++kind)
        for (const double speed : {1.0, 5.0})
            for (const double field : {200.0, 5000.0})
                for (const double induction : {1e-4, 1.5e-3, 1e-2}) {
                    const auto force = [&](const TVector& v) {
                        return kinds[kind].chargePerMass * TVector{v.y * induction, field - v.x * induction};
                    };
                    const auto path = Fly(kind, speed, field, induction);
                    const double dt = kinds[kind].tick / 50;
                    TVector place{0.03, 0}, v{speed * kinds[kind].speedUnit, 0};
                    auto at = path.begin() + int(place.x / (v.x * kinds[kind].tick)); // enters the fields
                    for (; at != path.end() && at->x <= 180; ++at) {
                        ASSERT_NEAR(at->x, place.x * 1000, 1.001) << kind << " " << speed << " " << induction;
                        ASSERT_NEAR(at->y, place.y * 1000, 1.001) << kind << " " << speed << " " << induction;
                        ASSERT_LE(std::abs(at->y), 30);
                        for (int i = 0; i < 50; ++i) {
                            const TVector halfway = v + force(v) * dt / 2;
                            place += halfway * dt;
                            v += force(halfway) * dt;
                        }
                    }
                }
}

TEST_F(TSpeedfilter, TraceEndsAtTheFaceOfThePlate)
{
    Fly(3, 5, 5000, 1e-4); // nine pixels a step at the end
    const TPoint origin = desk.Find<TSaveRestore>(ID_AREA).GetAbsRefPoint();
    const auto isCrossed = [&](int y) {
        return desk.CountPixels(ID_AREA, TColor::LtRed, TRect(30, y, 181, y + 1).OffsetBy(origin)) > 0;
    };
    EXPECT_TRUE(isCrossed(30));
    EXPECT_FALSE(isCrossed(32));
}

TEST_F(TSpeedfilter, BandAndBoxFollowTheKind)
{
    EXPECT_EQ(desk.Numbers(ID_SPEED), std::vector{5e7});
    EXPECT_EQ(desk.Numbers(ID_PARTICLE_BOX), (std::vector{1.0, -1.6e-19, 9.11e-31}));
    desk.Press(TEXT_URANIUM_238);
    EXPECT_EQ(desk.Numbers(ID_SPEED), std::vector{5e4});
    EXPECT_EQ(desk.Numbers(ID_PARTICLE_BOX), (std::vector{-92.0, 1.47e-17, 3.95e-25}));
}

TEST_F(TSpeedfilter, InterruptedFlightLeavesOnlyItsTrace)
{
    desk.Press(ID_RUN);
    desk.Step(31);
    EXPECT_FALSE(desk.IsEnabled(ID_SPEED));
    const TPoint aboveTrace = desk.Find<TSaveRestore>(ID_AREA).GetAbsRefPoint().OffsetBy(0, -1);
    EXPECT_EQ(desk.Pixel(ID_AREA, aboveTrace), TColour::blue);
    desk.Press(ID_PARAMETERS);
    desk.Step();
    EXPECT_NE(desk.Pixel(ID_AREA, aboveTrace), TColour::blue);
    EXPECT_EQ(desk.Pixel(ID_AREA, aboveTrace.OffsetBy(-5, 1)), TColour::blue);
    desk.Press(ID_RUN);
    desk.Step();
    EXPECT_NE(desk.Pixel(ID_AREA, aboveTrace.OffsetBy(-5, 1)), TColour::blue);
}
