#include "plugins/electrostatics/potentialmap/contours.h"
#include "plugins/electrostatics/potentialmap/field_lines.h"
#include "plugins/electrostatics/potentialmap/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <numbers>

static constexpr TRect picture{-191, -125, 191, 125};
static constexpr TRect doubled{-382, -250, 382, 250};

// Whether the contour's potential is met within a pixel of each of its points that can be seen
static bool KeepsItsLevel(const TContour& contour, double q1, double q2, int half)
{
    const auto potential = [=](const TPoint& p) {
        return q1 / std::hypot(p.x + half, p.y) + q2 / std::hypot(p.x - half, p.y);
    };
    const double level = potential(contour.front());
    return std::ranges::all_of(contour, [&](const TPoint& p) {
        if (!picture.Contains(p))
            return true;
        const auto [low, high] = std::minmax({potential(p.OffsetBy(1, 0)), potential(p.OffsetBy(-1, 0)),
                                              potential(p.OffsetBy(0, 1)), potential(p.OffsetBy(0, -1))});
        return low <= level && level <= high;
    });
}

TEST(Contours, LieWithinAPixelOfTheirLevel)
{
    for (int half = 56; half <= 141; half += 17)
        for (int q1 = 1; q1 <= 5; ++q1)
            for (const int q2 : {-5, -4, -3, -2, -1, 1, 2, 3, 4, 5}) {
                const auto contours = TraceContours({{-half, double(q1)}, {half, double(q2)}}, doubled);
                EXPECT_GE(contours.size(), 3u);
                for (const TContour& contour : contours) {
                    EXPECT_TRUE(KeepsItsLevel(contour, q1, q2, half))
                        << q1 << " " << q2 << " " << half << " from " << contour.front().x;
                    EXPECT_TRUE(contour.back().y > 0 || !doubled.Contains(contour.back()));
                }
            }
    const std::vector<double> radii = ContourRadii(-3, 382);
    ASSERT_EQ(radii.size(), 7u);
    EXPECT_NEAR(radii[5], 60, 1e-6);
}

TEST(FieldLines, EachChargeHasSixForAMicrocoulomb)
{
    for (const auto& [q1, q2] : {std::pair{3, -3}, {1, -4}, {-5, 2}, {3, 3}, {0, 2}}) {
        const TPointCharges charges{{-98, double(q1)}, {98, double(q2)}};
        const auto lines = TraceFieldLines(charges, picture);
        for (const TAxisCharge& charge : {charges.first, charges.second}) {
            const auto touches = [&](const TFieldLine& line) {
                return (line.points.front() - charge.Place()).Length() < 5.01 ||
                       (line.points.back() - charge.Place()).Length() < 5.01;
            };
            EXPECT_EQ(2 * std::ranges::count_if(lines, touches), 6 * std::abs(charge.value))
                << q1 << " " << q2;
        }
        for (const TFieldLine& line : lines)
            EXPECT_EQ(line.alongField,
                      charges.PotentialSum(line.points.front()) > charges.PotentialSum(line.points.back()));
    }
}

struct TPotentialmap : testing::Test {
    TSimulationDesk desk{"potentialmap.sim"};

    double Field() { return desk.Numbers(ID_FIELD_BOX).at(0); }
    double Potential() { return desk.Numbers(ID_POTENTIAL_BOX).at(0); }

    void ExpectSums(const TPoint& probe, std::initializer_list<std::pair<int, double>> charges)
    {
        const double k = 1e-6 / (4 * std::numbers::pi * 8.85e-12);
        double ex = 0, ey = 0, potential = 0;
        for (const auto& [x, q] : charges) {
            const double dx = (probe.x - x) / 56.4, dy = (probe.y - 125) / 56.4, r = std::hypot(dx, dy);
            ex += k * q * dx / (r * r * r);
            ey += k * q * dy / (r * r * r);
            potential += k * q / r;
        }
        desk.Set("probe", probe);
        EXPECT_NEAR(Field(), std::hypot(ex, ey), 501);
        EXPECT_NEAR(Potential(), potential, 501);
    }
};

TEST_F(TPotentialmap, ProbeReadsTheSumsOverTheCharges)
{
    for (int q1 = -5; q1 <= 5; ++q1) {
        const int q2 = (q1 + 5) * 4 % 11 - 5;
        const double distance = 3.5 + 0.3 * q1;
        const int half = int(distance * 28.2 + 1e-6);
        desk.Set("q1", q1);
        desk.Set("q2", q2);
        desk.Set("distance", distance);
        for (const TPoint& probe : {TPoint(2, 2), {191, 125}, {197 - half, 125}, {191 + half, 140}})
            ExpectSums(probe, {{191 - half, q1}, {191 + half, q2}});
    }
    desk.Press(TEXT_ONE_CHARGE);
    EXPECT_EQ(Field(), 0);
    for (const TPoint& probe : {TPoint(379, 247), {191, 131}, {332, 125}})
        ExpectSums(probe, {{191, 5}});
}

TEST_F(TPotentialmap, ProbeReadsWhileTheButtonIsHeldAndKeepsClearOfCharges)
{
    desk.Set("q1", 4);
    desk.Set("q2", -4);
    desk.Set("distance", 3.2);
    TWindow& window = desk.Find<TObjWindow>(ID_PICTURE);
    desk.Desk().Press(window, 191, 125);
    EXPECT_NEAR(Field(), 0.28e5, 1);
    desk.Desk().Move(window, 104, 129); // five pixels from a charge
    EXPECT_NEAR(Field(), 0.28e5, 1);
    desk.Desk().Release(window, 104, 129);
    EXPECT_EQ(Field(), 0);

    desk.Press(TEXT_ONE_CHARGE); // onto the probe's last point
    desk.Set("probe", TPoint(191, 125));
    EXPECT_EQ(Potential(), 0);
}

TEST_F(TPotentialmap, NoClickBeforeAStepIsLost)
{
    EXPECT_EQ(desk.Host().GetMode(), 110);
    desk.Press(ID_SHOW_FORCE_LINES);
    desk.Press(TEXT_ONE_CHARGE);
    desk.Set("q1", -2);
    desk.Step();
    EXPECT_EQ(desk.Host().GetMode(), 1 | 8 | 512);
    EXPECT_FALSE(desk.IsShown(ID_Q2));
    EXPECT_EQ(desk.CountPixels(ID_PICTURE, TColour::green), 0);
    EXPECT_EQ(desk.Pixel(ID_PICTURE, {191 - 12, 125}), TColour::yellow);
    EXPECT_GT(desk.CountPixels(ID_PICTURE, TColor::LtBlue), 0);
    desk.Set("sign", "no");
    EXPECT_EQ(desk.CountPixels(ID_PICTURE, TColor::LtBlue), 0);
}

TEST_F(TPotentialmap, ChargesBetweenTheStepsHangNothing)
{
    for (const double q1 : {1e-300, -0.1666667, 0.48, 5.0})
        for (const double q2 : {-1e-9, 0.1666667, 0.48, -5.0}) {
            desk.Set("q1", q1);
            desk.Set("q2", q2);
        }
    EXPECT_GT(desk.CountPixels(ID_PICTURE, TColour::yellow), 0);
}
