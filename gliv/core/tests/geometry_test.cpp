#include "gliv/core/geometry.h"

#include <gtest/gtest.h>

#include <numbers>
#include <ostream>

inline std::ostream& operator<<(std::ostream& out, const TPoint& p)
{
    return out << "(" << p.x << ", " << p.y << ")";
}

constexpr double pi = std::numbers::pi;

TEST(Geometry, AnglesCountCounterClockwiseFromTheGivenTurn)
{
    const struct {
        TPoint vector;
        double from;
        double angle;
    } cases[] = {{{0, 5}, 0, 1.5 * pi}, {{-5, 0}, 0, pi},     {{0, 0}, 1, 2 * pi},
                 {{1, 0}, -pi, 0},      {{3, -3}, 0, pi / 4}, {{0, 5}, -pi, -pi / 2}};
    for (const auto& c : cases)
        EXPECT_NEAR(Angle(c.vector, c.from), c.angle, 1e-12) << c.vector << " from " << c.from;
    EXPECT_EQ(PointFrom(10, pi / 2), TPoint(0, -10));
    EXPECT_EQ(PointFrom(10, -pi / 6), TPoint(9, 5));
}

TEST(Geometry, NearestPointOfASegment)
{
    constexpr TPoint a(0, 0);
    constexpr TPoint b(10, 0);
    EXPECT_EQ(GetNearestPoint({5, 5}, a, b), TPoint(5, 0));
    EXPECT_EQ(GetNearestPoint({-3, 4}, a, b), a);
    EXPECT_EQ(GetNearestPoint({20, 1}, a, b), b);
    EXPECT_EQ(GetNearestPoint({7, 7}, b, b), b);
    EXPECT_EQ(GetNearestPoint({0, 10}, {0, 0}, {9, 9}), TPoint(5, 5));
    EXPECT_EQ(GetNearestPoint({2000000000, 5}, {-100000, 0}, {100000, 0}), TPoint(100000, 0));
}

TEST(Geometry, MultiplesOfNegativeNumbersToo)
{
    const struct {
        int number, up, down;
    } cases[] = {{-10, -10, -10}, {-7, -5, -10}, {-1, 0, -5}, {0, 0, 0}, {7, 10, 5}, {10, 10, 10}};
    for (const auto& c : cases) {
        EXPECT_EQ(RoundUpToMultiple(c.number, 5), c.up) << c.number;
        EXPECT_EQ(RoundDownToMultiple(c.number, 5), c.down) << c.number;
    }
}
