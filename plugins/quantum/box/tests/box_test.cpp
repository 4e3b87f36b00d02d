#include "plugins/quantum/box/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <cmath>

struct TBox : testing::Test {
    TSimulationDesk box{"box.sim"};

    // In 10⁻⁵ eV as the axis reads, from the lowest on. A line is two rows thick and ends at its level.
    std::vector<double> DrawnLevels()
    {
        std::vector<double> levels;
        for (int y = 179; y > 2; --y)
            if (box.Pixel(ID_LEVELS_WINDOW, {110, y}) == TColour::blue) {
                levels.push_back((180 - y) / 3.6);
                --y;
            }
        return levels;
    }
    // How many arches of a curve cross this row.
    int Arches(int row, TColor color)
    {
        int flanks = 0;
        for (int x = 50; x < 142; ++x)
            flanks += box.Pixel(ID_WELL_WINDOW, {x, row}) == color &&
                      box.Pixel(ID_WELL_WINDOW, {x - 1, row}) != color;
        return flanks / 2;
    }
};

TEST_F(TBox, FirstLevelIsPrintedAndAllStandOnTheAxis)
{
    EXPECT_DOUBLE_EQ(box.Numbers(ID_OUTPUT).back(), 6.03e-5);
    for (int tenths = 10; tenths <= 30; ++tenths)
        for (int mass = 100; mass <= 200; mass += 10) {
            box.Set("box_width", tenths / 10.0);
            box.Set("particle_mass", mass);
            const double expected =
                std::pow(6.62607e-34 / (tenths * 1e-11), 2) / (8 * mass * 1.67262e-27) / 1.60218e-19;
            const double printed = box.Numbers(ID_OUTPUT).back();
            EXPECT_NEAR(printed / expected, 1, 0.01) << tenths << " " << mass;

            const std::vector<double> levels = DrawnLevels();
            EXPECT_GE(std::ssize(levels), std::min(5, static_cast<int>(std::sqrt(42e-5 / printed))));
            for (int n = 1; n <= std::ssize(levels); ++n)
                EXPECT_NEAR(levels[n - 1], n * n * printed * 1e5, 1 / 3.6);
        }
}

TEST_F(TBox, EachStateHasAsManyHalfWavesAsItsNumber)
{
    box.Set("box_width", 3);
    for (int n = 1; n <= 5; ++n) {
        const int zero = 198 - 30 * n;
        EXPECT_EQ(Arches(zero - 5, TColour::frg), (n + 1) / 2);
        EXPECT_EQ(Arches(zero + 5, TColour::frg), n / 2);
    }
    box.Press(TEXT_PSI_SQUARED);
    for (int n = 1; n <= 5; ++n)
        EXPECT_EQ(Arches(193 - 30 * n, TColour::red), n);
    box.Set("psi_functions", "no");
    EXPECT_EQ(box.CountPixels(ID_WELL_WINDOW, TColour::red), 0);
    EXPECT_EQ(box.Pixel(ID_WELL_WINDOW, {142, 100}), TColour::frGray);
}
