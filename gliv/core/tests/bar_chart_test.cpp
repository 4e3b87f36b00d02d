#include "gliv/core/bar_chart.h"
#include "gliv/core/tests/test_simulation.h"

namespace
{

struct BarChart : TSimulationTest {
    // How many rows a bar fills, from which on as seen from the zero line.
    string ColumnOf(TChartGraph& chart, const TChartBar& bar)
    {
        const int x = chart.refPoint.x + bar.refPoint.x + 5;
        int top = 0;
        int rows = 0;
        for (int y = chart.Height() - 1; y >= 0; --y) {
            if (desk.Pixel(chart, x, y) == TColor::LtRed) {
                top = y - chart.refPoint.y;
                ++rows;
            }
        }
        return Format("%d from %d", rows, top);
    }
};

} // namespace

TEST_F(BarChart, SizesItselfByHeightAndBars)
{
    TChartGraph twoSided(host, 1, {0, 0, 100, 150}, "", false);
    EXPECT_EQ(twoSided.GetHalfHeight(), 57);
    EXPECT_EQ(twoSided.Size(), TSize(21, 136));
    EXPECT_EQ(twoSided.refPoint, TPoint(15, 78));
    EXPECT_EQ(twoSided.GetChartBarRect(), TRect(0, -57, 18, 70));

    TChartGraph oneSided(host, 2, {0, 0, 100, 150}, "E", true);
    EXPECT_EQ(oneSided.GetHalfHeight(), 113);
    EXPECT_EQ(oneSided.Height(), 150);
    EXPECT_EQ(oneSided.refPoint.y, 134);

    twoSided.SetSize({100, 136});
    for (int i = 0; i < 3; ++i)
        EXPECT_EQ(twoSided.RegisterChartBar(), TPoint(18 * i, 0));
    EXPECT_EQ(twoSided.refPoint.x, 27);
    for (int i = 3; i < 7; ++i)
        twoSided.RegisterChartBar();
    EXPECT_EQ(twoSided.Width(), 147);
    EXPECT_EQ(twoSided.refPoint.x, 15);

    EXPECT_EQ(TChartGraph(host, 3, {0, 0, 10, 10}, "", false).GetHalfHeight(), 1); // too low for a grid
}

TEST_F(BarChart, ColumnsShowTheirValues)
{
    auto* chart = new TChartGraph(host, 1, {0, 0, 100, 136}, "", false);
    auto* oneSided = new TChartGraph(host, 2, {100, 0, 200, 136}, "", true);
    auto* bar = new TChartBar(chart, 3, "a", TColor::LtRed, 1.7);
    auto* next = new TChartBar(chart, 4, "b", TColor::LtRed, -0.5);
    auto* positive = new TChartBar(oneSided, 5, "c", TColor::LtRed, -0.5);
    Open();
    // Without the frame.
    EXPECT_EQ(ColumnOf(*chart, *bar), "55 from -55");
    EXPECT_EQ(ColumnOf(*chart, *next), "26 from 1");
    EXPECT_EQ(ColumnOf(*oneSided, *positive), "0 from 0");

    bar->SetPosition(0.5);
    EXPECT_EQ(ColumnOf(*chart, *bar), "27 from -27");
    bar->SetPosition(0);
    EXPECT_EQ(ColumnOf(*chart, *bar), "0 from 0");
    EXPECT_EQ(ColumnOf(*chart, *next), "26 from 1");

    bar->EnableWork(false);
    bar->SetPosition(1); // hidden things draw nothing
    EXPECT_EQ(ColumnOf(*chart, *bar), "0 from 0");
}
