#include "plugins/dynamics/pipeflow/resources.h"
#include "plugins/testing/simulation_desk.h"

#include <gtest/gtest.h>

#include <cmath>

struct TPipeflow : testing::Test {
    TSimulationDesk pipe{"pipeflow.sim"};

    int LevelAboveAxis(int section)
    {
        int y = 0;
        while (y < 230 && pipe.Pixel(ID_TUBES, {140 * section + 35, y}) != TColor::LtBlue)
            ++y;
        return 230 - y;
    }
    std::vector<TColor> Liquid()
    {
        std::vector<TColor> pixels;
        for (int y = 175; y < 285; ++y)
            for (int x = 0; x < 384; ++x)
                pixels.push_back(pipe.Pixel(ID_TUBES, {x, y}));
        return pixels;
    }
};

TEST_F(TPipeflow, ColumnsAndBoxShowBernoullisLaw)
{
    EXPECT_EQ(pipe.Numbers("output_all"), (std::vector<double>{138, 20, 132}));
    for (int section = 0; section < 3; ++section) {
        for (int d = 30; d <= 100; d += 2) {
            pipe.Set(ID_BAND_1 + section, d);
            const double h = pipe.Numbers("output_all").at(section);
            const double head = h + 9.72e7 / std::pow(d, 4);
            EXPECT_TRUE(head > 139 && head <= 140) << d;
            EXPECT_EQ(LevelAboveAxis(section), h) << d;
        }
    }
}

TEST_F(TPipeflow, WallAndBandFollowEachOther)
{
    pipe.Click(ID_TUBES, {200, 200});
    EXPECT_EQ(pipe.Get("middle_tube_band"), "60");
    EXPECT_EQ(pipe.Numbers("output_all").at(1), 132);
    pipe.Drag(ID_TUBES, {330, 200}, {330, 20});
    EXPECT_EQ(pipe.Get("right_tube_band"), "100");
    pipe.Set("left_tube_band", 40);
    EXPECT_EQ(pipe.Get("left_tube_pnc"), "(70, 210)");
    EXPECT_EQ(pipe.Numbers("output_all").at(0), 102);
}

TEST_F(TPipeflow, MarksRepeatAfterFiveStepsAndLeaveNoTraces)
{
    for (const auto& [outer, middle] : {std::pair{100, 30}, {30, 100}}) {
        pipe.Set("left_tube_band", outer);
        pipe.Set("right_tube_band", outer);
        pipe.Step(25); // the marks of the old diameter have passed
        pipe.Set("middle_tube_band", middle);
        const std::vector<TColor> fresh = Liquid();
        pipe.Step();
        EXPECT_TRUE(Liquid() != fresh);
        pipe.Step(4);
        EXPECT_TRUE(Liquid() == fresh) << outer;
    }
}
