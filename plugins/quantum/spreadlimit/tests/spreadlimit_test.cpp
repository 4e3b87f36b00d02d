#include "plugins/quantum/spreadlimit/resources.h"
#include "plugins/quantum/spreadlimit/slit_diffraction.h"
#include "plugins/testing/simulation_desk.h"
#include "winlib/values/numbers.h"

#include <gtest/gtest.h>

#include <cmath>
#include <map>
#include <numbers>

struct TSpreadlimit : testing::Test {
    TSimulationDesk slits{"spreadlimit.sim"};

    int Dots(int fromRow = 6, int toRow = 194)
    {
        return slits.CountPixels(ID_PICTURE, TColor::LtYellow, {186, fromRow, 234, toRow});
    }
    void Run(int steps)
    {
        slits.Press("run");
        slits.Step(1 + steps);
    }
};

// In metres.
static double TextbookIntensity(double a, bool twoSlits, double y)
{
    const double k = std::numbers::pi * y / (0.4e-10 * 0.1);
    const double one = y == 0 ? 1 : std::pow(std::sin(k * a) / (k * a), 2);
    return twoSlits ? one * std::pow(std::cos(k * 8e-10), 2) : one;
}

TEST_F(TSpreadlimit, CurveIsThePatternOfTheSlits)
{
    for (const bool twoSlits : {false, true}) {
        slits.Set("slits", twoSlits);
        slits.Step();
        for (int tenths = 20; tenths <= 40; ++tenths) {
            slits.Set("a", tenths / 10.0);
            for (int row = -79; row < 80; ++row) { // 20 rows are a centimetre
                const int x = 254 + RoundInt(110 * TextbookIntensity(tenths * 1e-11, twoSlits, row / 2000.0));
                ASSERT_EQ(slits.Pixel(ID_PICTURE, {x, 100 + row}), TColor::LtYellow) << tenths << " " << row;
            }
        }
    }
}

TEST(SlitDiffraction, HitsFollowTheIntensityOnBothSidesAlike)
{
    constexpr int hits = 100'000;
    for (const TSlitDiffraction slits : {TSlitDiffraction{2, false}, {4, false}, {2, true}, {3, true}}) {
        const THitTable table = slits.Hits(20);
        std::map<int, int> counts;
        for (int i = 0; i < hits; ++i)
            ++counts[table.RandomRow()];
        const auto intensity = [&](int row) {
            return TextbookIntensity(slits.width * 1e-10, slits.hasTwoSlits, row / 2000.0);
        };
        double total = 0, above = 0, below = 0;
        for (int row = -80; row <= 80; ++row)
            total += intensity(row);
        for (int row = -80; row <= 80; ++row) {
            const double expected = hits * intensity(row) / total;
            EXPECT_NEAR(counts[row], expected, 5 * std::sqrt(expected) + 0.01 * expected + 20) << row;
            above += row < 0 ? counts[row] : 0;
            below += row > 0 ? counts[row] : 0;
        }
        EXPECT_NEAR(above / below, 1, 0.03);
    }
}

TEST_F(TSpreadlimit, StopKeepsTheDotsAndResetClearsThem)
{
    EXPECT_FALSE(slits.IsEnabled("reset"));
    Run(20);
    EXPECT_FALSE(slits.IsEnabled("a"));
    slits.Press("stop");
    slits.Step();
    const int dots = Dots();
    EXPECT_NEAR(dots, 95, 10);
    slits.Step(5);
    EXPECT_EQ(Dots(), dots);
    Run(10);
    EXPECT_GT(Dots(), dots + 30);
    slits.Press("reset");
    slits.Step();
    EXPECT_EQ(Dots(), 0);
    EXPECT_TRUE(slits.IsEnabled("a"));
}

TEST_F(TSpreadlimit, ClicksBetweenTwoStepsAllCount)
{
    slits.Press(TEXT_TWO_SLITS);
    Run(200);
    EXPECT_NE(slits.Reads(ID_OUTPUT).find("(mλ/d)L"), string::npos);
    EXPECT_GT(Dots(110, 111), 10); // 0.5 cm: the first maximum
    EXPECT_EQ(Dots(105, 106), 0);
    slits.Press("stop");
    slits.Step();
    slits.Press("reset");
    Run(0);
    EXPECT_EQ(Dots(), 0);
}

TEST_F(TSpreadlimit, OnlyRunningStepsCountTowardsTheEndOfTheProcess)
{
    slits.Step(450);
    slits.Press("run");
    slits.TakeReports();
    slits.Step(401);
    EXPECT_TRUE(slits.TakeReports().empty());
    slits.Step();
    EXPECT_EQ(slits.TakeReports(), std::vector<string>{"completed "});
    EXPECT_TRUE(slits.IsShown("stop"));
}
