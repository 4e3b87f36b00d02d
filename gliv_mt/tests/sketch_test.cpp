#include "gliv_mt/instruments/tool.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "gliv_mt/sketch/replica.h"
#include "gliv_mt/tests/drawing_board.h"

#include <ctime>

using TSketch = TDrawingBoard;

TEST_F(TSketch, KeepsNoEqualAndNoInvalidFigures)
{
    EXPECT_EQ(upper.AddNewFigure(TGeCircle({}, 1)), 0);
    EXPECT_EQ(upper.AddNewFigure(TGeCircle({}, 1, TStyle::stSteady)), 0);
    EXPECT_EQ(upper.AddNewFigure(TGeArc({}, 1, 2, 2)), -1);
    Add({"ray 0 0 1 1", "point 1 1 A", "intercept 0 0 2 0 1 1", "ray 0 0 1 2", "point 2 2 B"});
    upper.DeleteFigure(1);
    upper.GetGeLine(0)->SetLineType(TGeLine::ltRay);
    EXPECT_EQ(upper.GetNumLines(TGeLine::ltIntercept), 0);
    EXPECT_EQ(upper.GetGeLine(0, TGeLine::ltRay), upper.GetGeFigure(2));
    EXPECT_EQ(upper.GetGePoint(1)->GetName(), "B");
}

TEST_F(TSketch, ErasingSparesWhatIsGiven)
{
    Add({"point 0 0 A", "point 1 0 B", "point 2 0 C", "point 3 0 D", "point 4 0 E"});
    upper.SetNumSteadyFigures(1, true);
    upper.GetGeFigure(2)->SetStyle(TStyle::stMovable);
    kit.Set("erase_last", "yes");
    EXPECT_EQ(upper.GetNumFigures(), 4);
    MoveTo({2, 0}); // under the frame it looks marked
    kit.Set("erase_all", "yes");
    EXPECT_EQ(Figures(), (TLines{"point 0 0 A", "point 2 0 C"}));
    EXPECT_EQ(kit.Get("erase_all"), "no");
    upper.DeleteAllNonSteady(false);
    kit.Set("erase_last", "yes");
    EXPECT_EQ(Figures(), TLines{"point 0 0 A"});
    EXPECT_EQ(kit.Get("erase_last"), "no");
}

TEST_F(TSketch, AnInstrumentCanReadTheFiguresThatDie)
{
    struct TWitness : TDummyTool {
        using TDummyTool::TDummyTool;
        void OnFigureDeleting(TGeGeomFigureBase* figure, TGeSketchContext* sketch) override
        {
            told += GetFigureKeyword(*figure) + Format(" %d, ", sketch->GetNumFigures());
        }
        string told;
    };
    auto* const witness = new TWitness(&upper);
    upper.SelectTool(witness);
    Add({"point 0 0 A", "ray 0 0 1 1", "circle 0 0 1", "arc 0 0 2 1 2", "vector 0 0 1 2"});
    upper.DeleteFigure(1);
    upper.DeleteAll();
    EXPECT_EQ(witness->told, "ray 4, point 0, circle 0, arc 0, vector 0, ");
}

TEST_F(TSketch, SnapsToPointsCrossingsEndsAndFiguresInThisOrder)
{
    Add({"intercept -6 0 6 0 1 1", "line 2 -1 2 1", "circle -3 2 2", "point -3 0 P"});
    upper.AddNewFigure(TGeCircle({0, 0}, 5), false);
    const struct {
        TDAPoint near, expected;
        int figure;
        bool dot;
    } cases[] = {{{-3.2, 0.1}, {-3, 0}, 3, false}, {{2.2, 0.2}, {2, 0}, -1, true},
                 {{5.8, 0.2}, {6, 0}, 0, true},    {{4, 0.2}, {4, 0}, 0, false},
                 {{4, 0.4}, {4, 0.4}, -1, false},  {{3, -4.2}, {3, -4.2}, -1, false}};
    for (const auto& [near, expected, figure, dot] : cases) {
        const TGeSnappedPoint& snapped = upper.GetSnappedPoint(upper.GetPoint(near), true, false);
        EXPECT_TRUE(Coincide(snapped.GetPlanePoint(), expected)) << near.x;
        EXPECT_EQ(upper.IndexOf(snapped.GetFigure()), figure) << near.x;
        EXPECT_EQ(snapped.IsVisible(), dot) << near.x;
    }
    EXPECT_EQ(upper.GetSnappedPoint(upper.GetPoint({5.8, 0.2}), true, true).GetFigure(), nullptr);
}

TEST_F(TSketch, ScaleAndZeroPointHaveLimits)
{
    EXPECT_TRUE(upper.SetScale(0.45) && upper.SetScale(495) && upper.SetScale(30));
    EXPECT_FALSE(upper.SetScale(0.44) || upper.SetScale(496) || upper.SetScale(NAN));
    EXPECT_TRUE(upper.SetScaleFactor(10));
    EXPECT_EQ(upper.GetScale(), 20);
    upper.SetZeroPoint({1e9, NAN});
    EXPECT_TRUE(Coincide(upper.GetZeroPoint(), {400, -400}));
}

TEST_F(TSketch, AxesStayTrueToTheFigures)
{
    const auto& axis = kit.Find<TRectGraphHAxis>(ID_LOWER_WINDOW);
    for (double scale = 0.5; scale < 490; scale *= 1.37) {
        for (const double zero : {0.0, -3.3, 250.0}) {
            lower.SetScale(scale);
            lower.SetZeroPoint({zero, zero});
            const int mark = axis.range.first;
            EXPECT_NEAR(axis.refPoint.x + axis.CoordFromPos(mark),
                        lower.GetPoint({axis.ValueFromPos(mark), 0}).x, 1)
                << scale << " " << zero;
        }
    }
}

TEST_F(TSketch, TheAxisAtTheEdgeLeavesRoomForLongLabels)
{
    const auto& axis = kit.Find<TRectGraphVAxis>(ID_LOWER_WINDOW);
    lower.SetZeroPoint({250, 0});
    EXPECT_EQ(axis.GetAbsRefPoint().x, 35);
    lower.SetScale(480);
    lower.SetZeroPoint({250, -250});
    EXPECT_GT(axis.GetAbsRefPoint().x, 40); // for "-250.00"
}

TEST_F(TSketch, LeavesNoTraceOfFramesAndPreviews)
{
    Add({"circle 0 0 3", "line -9 -1 9 2 a", "ray 0 0 -1 3 b", "intercept 2 -5 8 -3 1 0 c",
         "vector 4 3 4 2 v", "arc -6 -3 3 2 5", "point -7 5 A{_}1"});
    kit.Set("trace", "yes");
    kit.Set("replica", TPoint(20, 30));
    kit.Step();
    Show("figures");
    const auto pixels = [this] {
        std::vector<TColor> all;
        for (int y = 0; y < 260; ++y)
            for (int x = 0; x < 380; ++x)
                all.push_back(desk.Pixel(*upper.GetObjWindow(), x, y));
        return all;
    };
    const auto before = pixels();
    for (const int tool : {ID_ZOOM_BUTTON, ID_RULER_BUTTON, ID_COMPASS_BUTTON}) {
        Press({tool});
        if (tool != ID_ZOOM_BUTTON)
            Click({{10, 7}});
        for (double x = -12.6; x < 12; x += 1.1)
            MoveTo({x, x / 2});
        Press({ID_TOWING_BUTTON});
        EXPECT_TRUE(pixels() == before) << tool;
    }
}

TEST_F(TSketch, IsDraggedWithShiftOrByTowing)
{
    desk.KeyDown(VK_SHIFT);
    kit.Drag(ID_UPPER_WINDOW, {100, 100}, {130, 85});
    desk.KeyUp(VK_SHIFT);
    EXPECT_TRUE(Coincide(upper.GetZeroPoint(), {-2, -1}));
    Press({ID_TOWING_BUTTON});
    kit.Drag(ID_UPPER_WINDOW, {100, 100}, {70, 100});
    EXPECT_TRUE(Coincide(upper.GetZeroPoint(), {0, -1}));
    EXPECT_EQ(upper.GetNumFigures(), 0);
}

TEST(TBareSketch, CanOnlyBeDragged)
{
    TSimulationDesk bare("geometry.sim", 2);
    EXPECT_FALSE(bare.IsShown(ID_BUTTON_WINDOW) || bare.IsShown(ID_TOOL_WINDOW));
    bare.Drag(ID_BARE_TRIAL, {40, 20}, {10, 20});
    bare.Step();
    EXPECT_TRUE(Coincide(bare.Find<TGeSketchContext>(ID_BARE_TRIAL).GetZeroPoint(), {2, 0}));
}

TEST_F(TSketch, ScriptsClickOnlyWhileTheUserHasNoControl)
{
    kit.Set("click", PixelOf(upper, {1, 1}));
    kit.Set("pointer", PixelOf(upper, {2, 1}));
    EXPECT_EQ(upper.GetNumFigures(), 0);
    kit.Host().EnableUserControl(false);
    kit.Set("tool", 1);
    kit.Set("click", PixelOf(upper, {1, 1}));
    kit.Set("click", PixelOf(upper, {3, 2}));
    EXPECT_EQ(Figures(), TLines{"intercept 1 1 3 2 1 1"});
}

TEST_F(TSketch, PropertiesReadAndRestyleFigures)
{
    Add({"arc 1 2 3 0.5 1.5", "point 4 5 P"});
    string all;
    for (const char* name : {"figures_number", "figure_type", "figure_y", "figure_x", "figure_a", "figure_b",
                             "figure_radius", "figure_width", "point_style"})
        all += kit.Get(name) + " ";
    EXPECT_EQ(all, "2 arc 1 2 0.5 1.5 3 1 1 ");

    kit.Set("figure_index", 1);
    MoveTo({4, 5}); // the frame must not put the old style back
    kit.Set("figure_width", 4);
    kit.Set("figure_blue", 200);
    MoveTo({0, 0});
    EXPECT_EQ(upper.GetGeFigure(1)->GetColor(false), TColor(0, 0, 200));
    EXPECT_EQ(kit.Get("figure_width"), "4");
    kit.Set("figure_width", 0);
    EXPECT_EQ(kit.Get("figure_width"), "2");

    kit.Set("can_modify", "no");
    kit.Set("figure_behaviour", 1);
    Add({"circle 0 0 1"});
    EXPECT_EQ(kit.Get("figure_behaviour"), "0");
    EXPECT_EQ(upper.GetGeFigure(2)->GetBehaviour(), TStyle::bhSteady);
    EXPECT_EQ(kit.Get("figures_number2"), "0");
}

TEST_F(TSketch, TheClockLoadsBeatsAndCountsDown)
{
    kit.Set("should_blink", 1);
    kit.Set("sk_blink_red", 255);
    Add({"circle 0 0 3"});
    kit.Set("timer", 1000);
    kit.Step(25);
    const TLines reports = kit.TakeReports();
    EXPECT_EQ(std::ranges::count(reports, "completed Loaded"), 1);
    EXPECT_EQ(std::ranges::count(reports, "completed Metronome"), 1);
    EXPECT_EQ(kit.Get("timer"), "0");
    EXPECT_GT(kit.CountPixels(ID_UPPER_WINDOW, TColor(255, 128, 128)), 0);
    kit.Step(21);
    EXPECT_EQ(kit.CountPixels(ID_UPPER_WINDOW, TColor(255, 128, 128)), 0);
}

TEST_F(TSketch, TheReplicaTurnsAndMovesAndGetsNoFigures)
{
    const auto& replica = kit.Find<TGeSketchReplica>(ID_UPPER_WINDOW);
    EXPECT_TRUE(upper.IsSelected() && !replica.IsSelected());
    Add({"intercept 1 0 6 0 1 1"});
    Press({ID_TRACE});
    kit.Drag(ID_UPPER_WINDOW, PixelOf(upper, {4, 0}), PixelOf(upper, {0, 3}));
    kit.Drag(ID_UPPER_WINDOW, PixelOf(upper, {0, 0}), PixelOf(upper, {-2, 1}));
    kit.Step();
    EXPECT_EQ(kit.Pixel(ID_UPPER_WINDOW, PixelOf(upper, {-2, 5})), TColour::blue);
    EXPECT_EQ(upper.GetNumFigures(), 1);
    Press({ID_TRACE});
    EXPECT_EQ(kit.CountPixels(ID_UPPER_WINDOW, TColour::blue), 0);
}

TEST_F(TSketch, FiveHundredFiguresFollowTheMouse)
{
    for (int i = 0; i < 125; ++i) {
        const TDAPoint p = PolarStep(0.07 * i, i);
        upper.AddNewFigure(TGePoint(p, Format("P{_}%d", i)));
        upper.AddNewFigure(TGeCircle(p, 1 + i % 7));
        upper.AddNewFigure(TGeLine(p, 0.7 * i, 5, static_cast<TGeLine::TLineType>(i % 3)));
        upper.AddNewFigure(TGeArc(p, 2.5 + i % 3, i, i + 2));
    }
    Press({ID_COMPASS_BUTTON});
    Click({{-11, -7}});
    constexpr int moves = 40;
    const std::clock_t start = std::clock();
    for (int i = 0; i < moves; ++i)
        MoveTo({0.4 * i - 8, 0.1 * i});
    const double milliseconds = 1000.0 * static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC / moves;
    RecordProperty("milliseconds_per_move", Format("%.1f", milliseconds));
#ifndef __SANITIZE_ADDRESS__
    EXPECT_LT(milliseconds, 50) << "a move with its drawing takes more than a tick";
#endif
}
