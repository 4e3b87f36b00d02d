#include "plugins/kinematics/planetpath/orbit.h"

#include <gtest/gtest.h>
#include <vector>

namespace
{

constexpr double gm = 3.98705736e14;

std::vector<TOrbit> OrbitsThatFitTheField()
{
    std::vector<TOrbit> orbits;
    for (double distance = 6.4e6; distance <= 2e7; distance += 1.7e6)
        for (double speed = 3000; speed <= 11000; speed += 400)
            if (const TOrbit orbit(distance, speed); orbit.IsPossible() && orbit.MajorSemiAxis() <= 4e7)
                orbits.push_back(orbit);
    return orbits;
}

} // namespace

TEST(Orbit, IsWhereGravityTakesTheSatellite)
{
    ASSERT_GT(OrbitsThatFitTheField().size(), 40u);
    for (const TOrbit& orbit : OrbitsThatFitTheField()) {
        constexpr double dt = 2;
        TVector r{-orbit.Distance(), 0};
        TVector v{0, orbit.Speed()};
        for (int step = 1; step * dt < 1.2 * orbit.Period(); ++step) {
            r += v * (dt / 2);
            v -= r * (gm * dt / std::pow(r.Length(), 3));
            r += v * (dt / 2);
            if (step % 150 == 0) {
                ASSERT_LT((orbit.PositionAt(step * dt) - r).Length(), 2e4)
                    << orbit.Distance() << " " << orbit.Speed();
                ASSERT_GT(r.Length(), 6.399e6);
            }
        }
    }
}

TEST(Orbit, FiveTrianglesOfFiveMinutesHaveTheSameAreaEverywhere)
{
    for (const TOrbit& orbit : OrbitsThatFitTheField())
        for (double start = 0; start < orbit.Period(); start += 1500) {
            double area = 0;
            for (double t = start; t < start + 1500; t += 300) {
                const TVector from = orbit.PositionAt(t), to = orbit.PositionAt(t + 300);
                area += (from.y * to.x - from.x * to.y) / 2;
            }
            ASSERT_NEAR(area / (orbit.Distance() * orbit.Speed() / 2 * 1500), 1, 0.03);
        }
}

TEST(Orbit, IsACircleAtTheCircularSpeed)
{
    for (double distance = 6.4e6; distance <= 2e7; distance += 1e5) {
        const TOrbit orbit(distance, std::sqrt(gm / distance));
        ASSERT_NEAR(orbit.Eccentricity(), 0, 1e-12);
        ASSERT_NEAR(orbit.PositionAt(1000).Length(), distance, 1);
    }
}
