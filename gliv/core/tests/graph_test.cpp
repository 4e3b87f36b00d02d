#include "gliv/core/curves.h"
#include "gliv/core/tests/test_simulation.h"
#include "gliv/functions/nodes.h"
#include "qlmislib/colours.h"

#include <cmath>
#include <limits>
#include <numbers>

namespace
{

constexpr double pi = std::numbers::pi;
constexpr double infinity = std::numeric_limits<double>::infinity();
constexpr double noNumber = std::numeric_limits<double>::quiet_NaN();

struct Graph : TSimulationTest {
    static constexpr TPoint corner{40, 120};
    TBufWindow* window = new TBufWindow(host, 1, {0, 0, 200, 150}, corner);
    TRectGraphContext* context = new TRectGraphContext(window, {0, 0}, 20, -10);

    using TPixels = std::vector<TColor>;
    TPixels Picture()
    {
        TPixels pixels;
        for (int y = 0; y < 150; ++y)
            for (int x = 0; x < 200; ++x)
                pixels.push_back(desk.Pixel(*window, x, y));
        return pixels;
    }
    TColor At(int x, int y) { return desk.Pixel(*window, x + corner.x, y + corner.y); }
};

std::vector<double> Arguments(const TGraphCurve& curve)
{
    std::vector<double> arguments;
    for (const TGraphPosition& p : curve.GetPositions())
        arguments.push_back(p.argument);
    return arguments;
}

} // namespace

TEST_F(Graph, PositionsBecomePointsAndBack)
{
    const TRectGraphContext moved(window, {0, 0}, 2, 4, 10, -1);
    const TPolarGraphContext polar(window, {0, 0}, 10, -pi);
    const struct {
        const TGraphContextBase& graph;
        TGraphPosition position;
        TPoint point;
    } cases[] = {
        {*context, {1, 1}, {20, -10}},  {*context, {-0.5, 2.5}, {-10, -25}}, {moved, {13, 2}, {6, 12}},
        {polar, {pi / 2, 2}, {0, -20}}, {polar, {-pi / 2, 3}, {0, 30}},      {polar, {0, 0.5}, {5, 0}},
    };
    for (const auto& c : cases) {
        const TPoint point = c.graph.GetPoint(c.position);
        EXPECT_EQ(point, c.point);
        EXPECT_EQ(TPoint(c.graph.GetX(c.position), c.graph.GetY(c.position)), c.point);
        EXPECT_NEAR(c.graph.GetArg(c.point), c.position.argument, 1e-12);
        EXPECT_NEAR(c.graph.GetPosition(c.point).value, c.position.value, 1e-12);
    }
    EXPECT_EQ(polar.GetBestArgStep({0, 0.5}), 0.1); // near the pole not less than for 10 pixels
    EXPECT_EQ(polar.GetBestArgStep({0, 4}), 1.0 / 40);
    EXPECT_EQ(context->GetPoint({noNumber, noNumber}), TPoint(0, 0));
    EXPECT_LT(context->GetPoint({1, infinity}).y, -1000000);
    EXPECT_GT(polar.GetPoint({-pi / 2, 1e300}).y, 1000000);
}

TEST_F(Graph, AxesReachOverTheirScales)
{
    const THAxisDecoration axis(window, {0, 0}, "x", 0.0, 10.0, 1.0, {20, 1}, 0);
    EXPECT_EQ(axis.GetBeginPoint(), TPoint(-3, 0));
    EXPECT_EQ(axis.GetEndPoint(), TPoint(220, 0));
    EXPECT_EQ(axis.GetRoughRect(), TRect(-3, -25, 221, 15));

    TRectGraphContext steep(window, {0, 0}, 20, -40);
    TRectGraphVAxis values(&steep, "y", 0, 5, 1);
    EXPECT_EQ(values.flags, rfReversed);
    EXPECT_EQ(values.CoordFromPos(5), -200);
    EXPECT_EQ(values.GetBeginPoint(), TPoint(0, 3));
    EXPECT_EQ(values.GetEndPoint(), TPoint(0, -220));
    EXPECT_TRUE(values.ShouldDrawValue(0));
    EXPECT_FALSE(values.ShouldDrawValue(5));
}

TEST_F(Graph, AnAxisDrawnAloneIsSeenWhole)
{
    auto* const axis = new TRectGraphVAxis(context, "v, m/s", -1000, 3000, 100);
    axis->ratio = {3, 1};
    axis->EnableWork(false);
    Open();
    axis->EnableWork(true);
    axis->ShowAll();
    const TPixels alone = Picture();
    window->ShowAll();
    EXPECT_EQ(alone, Picture());
}

// Alone on a buffered window: nothing shows that was not reported.
TEST_F(Graph, GridLinesStandAtTheValuesBetweenTheirLimits)
{
    Open();
    auto* rows = new TRectGraphHGridLines(context, 2, 8, 1); // values 5 have solid lines
    const auto* columns = new TRectGraphHAxis(context, "", 1, 5, 1);
    rows->SetLimitsAs(columns, 3, 10);
    rows->ShowAll();
    const int row = -50;
    EXPECT_EQ(At(17, row), TColour::bkGray);
    EXPECT_EQ(At(18, row), TColour::bkGray);
    EXPECT_EQ(At(110, row), TColour::bkGray);
    EXPECT_NE(At(16, row), TColour::bkGray);
    EXPECT_NE(At(111, row), TColour::bkGray);
    EXPECT_NE(At(50, -20), At(51, -20)); // the others are dotted
    EXPECT_NE(At(50, -80), At(51, -80));
    EXPECT_EQ(At(50, -10), At(51, -10));
    EXPECT_EQ(At(50, -90), At(51, -90));
}

TEST_F(Graph, CurvesStaySortedAndInterpolate)
{
    auto& curve = *new TGraphCurve(context, TColor::LtRed);
    EXPECT_EQ(curve.GetValOf(3), 0);
    EXPECT_EQ(curve.GetNearestPoint({7, 8}), TPoint(7, 8));

    for (const double x : {1.0, 3.0, 0.0, 2.0})
        curve.Insert({x, x * x});
    curve.Insert({2, 4.01}); // the same pixel
    curve.Insert({2.5, noNumber});
    EXPECT_EQ(Arguments(curve), (std::vector<double>{0, 1, 2, 3}));
    EXPECT_EQ(curve.GetPoints(), (std::vector<TPoint>{{0, 0}, {20, -10}, {40, -40}, {60, -90}}));

    const struct {
        double argument;
        int index;
        double value;
    } cases[] = {{-1, 0, 0}, {0, 0, 0}, {0.5, 1, 0.5}, {2, 2, 4.01}, {2.5, 3, 6.505}, {3.5, 4, 9}};
    for (const auto& c : cases) {
        EXPECT_EQ(curve.FindNearestGEQ(c.argument), c.index) << c.argument;
        EXPECT_DOUBLE_EQ(curve.GetValOf(c.argument), c.value) << c.argument;
    }
    EXPECT_EQ(curve.GetNearestPoint({30, 1000}), TPoint(30, -25));
    EXPECT_EQ(curve.GetNearestPoint({-30, 0}), TPoint(0, 0));

    curve.Add({500, 500}); // a point without a position
    EXPECT_EQ(curve.GetValOf(7), 9);
    EXPECT_EQ(curve.GetNearestPoint({500, 0}), TPoint(60, -90));
}

TEST_F(Graph, CurvesGrowByAPixelPerEvent)
{
    TRectGraphContext* contexts[] = {new TRectGraphContext(window, {0, 0}, 50, -1),
                                     new TRectGraphContext(window, {0, 0}, -50, -1)};
    for (TRectGraphContext* graph : contexts) {
        TGraphCurve& curve = *new TGraphCurve(graph, TColor::LtRed);
        Tell(curve, &TGraphCurve::RfSetBeginArg, 10.0);
        curve.Flush();
        for (const double value : {1.0, noNumber, 3.0, 1e300})
            Tell(curve, &TGraphCurve::RfAddAtEnd, value);
        EXPECT_EQ(Arguments(curve), (std::vector<double>{10, 10 + 0.02 + 0.02, 10 + 0.02 + 0.02 + 0.02}));
        EXPECT_EQ(curve.GetPoints().size(), 3u);
    }
}

TEST_F(Graph, CurvesAreTabulatedFromFunctions)
{
    TRectGraphContext fine(window, {0, 0}, 100, -100);
    TGraphCurve curve(&fine, TColor::LtRed);
    curve.Render(std::sin, 0, pi, 2);
    EXPECT_EQ(curve.GetPositions().size(), 159u);
    EXPECT_DOUBLE_EQ(curve.GetPositions()[1].argument, 0.02);
    EXPECT_EQ(curve.GetPositions().back().argument, pi);
    EXPECT_NEAR(curve.GetValOf(1), std::sin(1.0), 1e-4);

    curve.Flush();
    const TDirectFunc<double, double> root(
        std::sqrt, [](double x) { return x <= 0.5; }, "root");
    EXPECT_THROW(curve.Render(root, 0, 1), TXFuncBase);
    EXPECT_NEAR(curve.GetPositions().back().argument, 0.5, 0.011); // what came before stays

    curve.Flush();
    curve.Render(std::sin, 1e18, 2e18); // a pixel more is the same number
    curve.Render(std::sin, 0, 1, 0);
    EXPECT_EQ(curve.GetPositions().size(), 4u);

    curve.Flush();
    curve.Render(std::sin, 0, infinity);
    EXPECT_NEAR(curve.GetValOf(1), std::sin(1.0), 1e-4);
}

TEST_F(Graph, MarkersLeaveNoTrace)
{
    auto* curve = new TGraphCurve(context, TColor::LtBlue);
    auto* marker = new TCurveMarker(curve, 7, 2, TColor::LtGreen, 6);
    curve->Render([](double x) { return x * x; }, 0, 3);
    marker->EnableWork(false);
    Open();
    const TPixels before = Picture();
    EXPECT_EQ(marker->refPoint, TPoint(40, -40)); // it has found its curve
    marker->EnableWork(true);

    marker->ShowAll();
    EXPECT_EQ(At(40, -40), TColor::LtGreen);
    EXPECT_EQ(At(38, -42), TColour::frg);
    EXPECT_EQ(At(42, -38), TColour::frg);
    for (const double x : {2.05, 1.0, 0.0, 7.0}) {
        marker->RfSmartRestore(nullptr);
        EXPECT_EQ(Picture(), before);
        Tell(*marker, &TCurveMarker::RfSetArg, x);
        marker->ShowAll();
        EXPECT_NE(Picture(), before);
    }
    EXPECT_EQ(marker->GetPosition().value, 9); // beyond the curve its last value
}
