#include "gliv/core/tests/test_simulation.h"
#include "gliv_ext/gliv_td/energy_chart.h"
#include "gliv_ext/gliv_td/ideal_gas.h"
#include "gliv_ext/gliv_td/pressure_arrow.h"
#include "gliv_ext/gliv_td/rect_gas_container.h"
#include "qlmislib/colours.h"

struct TGasObjects : TSimulationTest {
    TBufWindow* window = new TBufWindow(host, 110, {5, 5, 205, 155}, {});

    int Count(TWindow& where, TColor color)
    {
        int count = 0;
        for (int y = 0; y < where.Attr.H; ++y)
            for (int x = 0; x < where.Attr.W; ++x)
                count += desk.Pixel(where, x, y) == color;
        return count;
    }
};

TEST_F(TGasObjects, VesselMovesAndDrawsItsGasWhileItIsOn)
{
    auto* const vessel = new TRectGasContainer(window, 120, {10, 20, 110, 80});
    auto* const gas = new TIdealGas(vessel, 1, 0, 4);
    gas->color = TColor::LtCyan;
    gas->molecules[0] = {320, 640, 64, -32};
    Open();
    EXPECT_EQ(desk.Pixel(*window, 20, 40), TColor::LtCyan);
    host->DoStep(1);
    EXPECT_EQ(desk.Pixel(*window, 22, 39), TColor::LtCyan);
    EXPECT_EQ(Count(*window, TColor::Black), 100 * 60 - 1);

    vessel->gasOn = false;
    host->DoStep(1);
    EXPECT_EQ(Count(*window, TColor::Black), 100 * 60);
    EXPECT_EQ(gas->molecules[0].x, 384);
}

TEST_F(TGasObjects, AllOfThePressureArrowReachesTheScreen)
{
    auto* const arrow = new TPressureArrow(window, 121, {100, 75});
    Open();
    for (const int length : {0, 3, 14, -40, 40}) {
        arrow->length = 0;
        window->ShowAll();
        arrow->length = length;
        arrow->ShowAll();
        const int ground = Count(*window, TColour::bkg);
        window->ShowAll();
        EXPECT_EQ(ground, Count(*window, TColour::bkg)) << length;
        EXPECT_EQ(ground == 200 * 150, length == 0);
        desk.Show(*host, Format("pressure_arrow_%d", length));
    }
    EXPECT_EQ(desk.Pixel(*window, 75, 50), TColor::LtGreen);
    EXPECT_EQ(desk.Pixel(*window, 112, 38), TColor::LtYellow);
    EXPECT_EQ(arrow->GetRoughRect(), TRect(-12, -40, 12, 0));
    EXPECT_TRUE(arrow->Contains({11, -39}));
    EXPECT_FALSE(arrow->Contains({12, -20}));
}

TEST_F(TGasObjects, ChartShowsHeatWorkAndEnergyFromTheTop)
{
    EXPECT_EQ((new TQUABarChart(host, 131, {0, 0}))->GetPropertyName(), "own_name");
    auto* const chart = new TQUABarChart(host, 130, {20, 110});
    Open();
    EXPECT_EQ(chart->GetPropertyName(), "energy_chart");
    TWindow& graph = *chart->GetChildObjWindows()[0]->GetOwnWindow();
    const auto at = [&](int x, int row) { return desk.Pixel(graph, 110 + x, 25 + 17 * row); };

    Tell(*chart, &TQUABarChart::RfChangeState, TQUABarChart::TState{250, -30, 45});
    desk.Show(*chart, "energy_chart");
    EXPECT_EQ(at(99, 0), TColor::LtRed);
    EXPECT_EQ(at(100, 0), TColour::frg);
    EXPECT_EQ(at(44, 1), TColor::LtBlue);
    EXPECT_EQ(at(46, 1), TColour::bkg);
    EXPECT_EQ(at(-29, 2), TColor::Gray);
    EXPECT_EQ(at(-31, 2), TColour::bkg);

    chart->ShowData(false); // what comes meanwhile is shown afterwards
    Tell(*chart, &TQUABarChart::RfChangeState, TQUABarChart::TState{-250, 0, 0});
    EXPECT_FALSE(chart->IsWindowVisible());
    chart->ShowData(true);
    desk.Pump();
    EXPECT_EQ(at(-99, 0), TColor::LtRed);
    EXPECT_EQ(Count(graph, TColor::LtBlue), 0);
}
