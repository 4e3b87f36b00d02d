#include "gliv_mt/instruments/pen.h"
#include "gliv_mt/instruments/tool_manager.h"
#include "gliv_mt/instruments/tool_markers.h"
#include "gliv_mt/tests/drawing_board.h"

using TInstruments = TDrawingBoard;
using TPlainInstruments = TPlainBoard;

// The instruments in the order of their buttons, each with a control that only it shows.
static void ExpectOwnControlsOnly(TDrawingBoard& board, const string& form)
{
    constexpr std::pair<int, int> tools[] = {{ID_PEN_BUTTON, ID_PEN_NAME},
                                             {ID_RULER_BUTTON, ID_RULER_RAYS},
                                             {ID_COMPASS_BUTTON, ID_COMPASS_ARC},
                                             {ID_ERASER_BUTTON, ID_SELECT_ALL},
                                             {ID_ZOOM_BUTTON, ID_ZOOM_OUT},
                                             {ID_TEXT_BUTTON, ID_TEXT_BOX},
                                             {ID_MARKER_BUTTON, ID_MARK_ANGLES},
                                             {ID_T_SQUARE_BUTTON, ID_PARALLEL},
                                             {ID_TOWING_BUTTON, 0}};
    for (int round = 0; round < 2; ++round) {
        for (const auto& [button, own] : tools) {
            board.Press({button});
            board.Show(Format("%s_%d", form.c_str(), button));
            EXPECT_FALSE(board.kit.Hint().empty());
            for (const auto& [other, control] : tools)
                EXPECT_TRUE(!control || board.kit.IsShown(control) == (control == own))
                    << button << " " << other;
        }
    }
}

TEST_F(TInstruments, EachShowsItsOwnControls)
{
    ExpectOwnControlsOnly(*this, "typing");
}

TEST_F(TPlainInstruments, EachShowsItsOwnControls)
{
    ExpectOwnControlsOnly(*this, "plain");
}

TEST_F(TInstruments, ToolWindowsTakeTurnsAtOnePlace)
{
    auto& large = kit.Find<TGeFloatingObj>(ID_TOOL_WINDOW);
    large.SetWindowPos(nullptr, 500, 300, 0, 0, SWP_NOSIZE | SWP_NOZORDER);
    for (const int tool : {ID_TOWING_BUTTON, ID_ZOOM_BUTTON, ID_TEXT_BUTTON})
        Press({tool});
    EXPECT_EQ(kit.Find<TGeFloatingObj>(ID_SMALL_TOOL_WINDOW).GetWindowRect().TopLeft(), TPoint(500, 300));
    EXPECT_EQ(kit.Get("enable_tool_wnd") + kit.Get("enable_smalltool_wnd"), "noyes");
    kit.Set("tool_2", "yes");
    EXPECT_FALSE(kit.IsEnabled(ID_COMPASS_BUTTON));
}

TEST_F(TInstruments, TheCompassKeepsItsOpening)
{
    Press({ID_COMPASS_BUTTON});
    EXPECT_FALSE(kit.IsEnabled(ID_COMPASS_CIRCLE_OF_OPENING));
    Press({ID_COMPASS_OPENING});
    Click({{0, 0}, {3, 4}});
    Press({ID_COMPASS_CIRCLE_OF_OPENING});
    Click({{1, 1}});
    Press({ID_COMPASS_ARC_OF_OPENING});
    Click({{-9, 0}, {-9, 0}, {-9, 2}, {-11, 2}}); // the centre again tells no direction
    Press({ID_COMPASS_ARC});
    Click({{9, -6}, {11, -6}});
    MoveTo({9, -3});
    Show("arc_preview");
    Click({{9, -6}});
    EXPECT_EQ(Figures(), (TLines{"circle 1 1 5", "point 1 1", "point -9 0", "arc -9 0 5 0.785 2.356",
                                 "point 9 -6", "arc 9 -6 2 -0.07 0.07"}));
}

TEST_F(TPlainInstruments, TheCompassTellsWhatTheNextClickDoes)
{
    using TStage = std::pair<int, const char*>; // its cursor, and a part of its hint
    const TStage firstFoot{CURSOR_COMPASS_FIRST, "первую точку"};
    const TStage secondFoot{CURSOR_COMPASS_SECOND, "вторую точку"};
    const TStage arc{CURSOR_COMPASS_FIRST, "провести дугу"};
    const std::vector<TStage> modes[] = {
        {{CURSOR_COMPASS_FIRST, "центр"}, {CURSOR_COMPASS_SECOND, "провести окружность"}},
        {firstFoot, secondFoot, arc},
        {firstFoot, secondFoot},
        {{CURSOR_COMPASS_PLACE, "центр"}},
        {firstFoot, secondFoot, arc}};
    Press({ID_COMPASS_BUTTON});
    for (int mode = 0; mode < std::ssize(modes); ++mode) {
        Press({ID_COMPASS_CIRCLE + mode});
        TDAPoint place(-6, mode);
        for (const auto& [cursor, words] : modes[mode]) {
            place.x += 3;
            MoveTo(place);
            EXPECT_EQ(upper.GetPNC()->GetReadyCursor(), cursor) << mode;
            EXPECT_NE(kit.Hint().find(words), string::npos) << mode << ": " << kit.Hint();
            Click({place});
        }
    }
}

TEST_F(TInstruments, TypedFiguresCountAsChanges)
{
    Press({ID_COMPASS_BUTTON, ID_COMPASS_BY_KEYBOARD});
    EXPECT_FALSE(kit.IsEnabled(ID_COMPASS_DRAW));
    TypeInto(ID_COMPASS_R, "2.5");
    EXPECT_TRUE(kit.IsEnabled(ID_COMPASS_DRAW)) << "while the box still has the focus";
    TypeInto(ID_COMPASS_Y, "-1");
    Press({ID_COMPASS_DRAW, ID_COMPASS_DRAW});
    Show("typed_circle");
    EXPECT_EQ(kit.Get("mod_by_user"), "yes");
    Click({{5, 5}, {6, 6}}); // the mouse draws nothing now

    Press({ID_RULER_BUTTON, ID_RULER_RAYS, ID_RULER_BY_KEYBOARD, ID_RULER_CREATE + 1});
    TypeInto(ID_RULER_X2, "10");
    Press({ID_RULER_CREATE + 1});
    Show("typed_ray");

    Press({ID_PEN_BUTTON});
    TypeInto(ID_PEN_NAME, "K");
    TypeInto(ID_PEN_Y, "-1");
    Answer({IDYES});
    Press({ID_PEN_CREATE});
    EXPECT_EQ(Figures(), (TLines{"circle 0 -1 2.5", "point 0 -1 K", "ray 0 0 10 0"}));
    EXPECT_EQ(upper.GetGeFigure(1)->GetBehaviour(), TStyle::bhUsual);
}

TEST_F(TPlainInstruments, TheRulersPreviewChangesItsTypeAndEndsWithEsc)
{
    Press({ID_RULER_BUTTON});
    Click({{0, 0}});
    MoveTo({2, 1});
    EXPECT_EQ(kit.Hint(), "Выберите вторую из двух точек");
    kit.Set("tool_ruler_line_type", 1);
    EXPECT_EQ(Figures(), TLines{"ray 0 0 2 1"});
    desk.Key(VK_ESCAPE);
    kit.Step();
    EXPECT_EQ(Figures(), TLines{});
    EXPECT_EQ(kit.Get("esc"), "yes");

    Click({{0, 0}});
    MoveTo(lower, {1, 1});
    EXPECT_EQ(kit.Hint(), "Нажмите левую кнопку мыши, чтобы сделать этот чертеж активным");
    ClickAt(lower, {2, 2});
    ClickAt(lower, {4, 2});
    EXPECT_EQ(Figures(), TLines{});
    EXPECT_EQ(FiguresOf(lower), TLines{"ray 2 2 4 2"});
}

TEST_F(TInstruments, ThePenGoesThroughTheAlphabet)
{
    Add({"point 0 0 A", "point 1 0 B", "point 2 0 Z", "point 3 0 Я", "point 4 0 Ю", "point 5 0 z{_}x9",
         "point 6 0 {_}7"});
    upper.AddNewFigure(TGePoint({7, 0}, "C", {}, TStyle::stHidden));
    const char* const cases[][3] = {{"", "", " "},    {"A", "", "C "},       {"Z", "", "A 1"},
                                    {"Ю", "", "А 1"}, {"z", "x09", "a x10"}, {"", "7", " 8"},
                                    {"B", "1", "B 1"}};
    for (const auto& [firstName, firstIndex, expected] : cases) {
        string name = firstName, index = firstIndex;
        TGePen::GenerateSingleName(name, index, &upper);
        EXPECT_EQ(name + " " + index, expected);
    }
    TypeInto(ID_PEN_NAME, "A");
    Click({{0, 3}});
    EXPECT_EQ(Figures().back(), "point 0 3 C");
    EXPECT_EQ(kit.Get("tool_pen_name") + kit.Get("tool_pen_y"), "D3");
    kit.Set("clear_name", "yes");
    EXPECT_EQ(kit.Get("tool_pen_name"), "");
}

TEST_F(TInstruments, ThePenAsksBeforeRenaming)
{
    Add({"point 0 0 A", "point 3 0 B"});
    upper.SetNumSteadyFigures(1, true);
    lower.AddNewFigure(TGePoint({}, "S", {}, TStyle::stSteady));
    TypeInto(ID_PEN_NAME, "K");
    Answer({IDCANCEL, IDYES, IDNO, IDOK, IDCANCEL});
    Click({{3, 0}, {3, 0}, {3, 0}, {0, 0}});
    EXPECT_EQ(Figures(), (TLines{"point 0 0 A", "point 3 0 K", "point 3 0 L", "point 0 0 M"}));
    ClickAt(lower, {0, 0}); // no frame has been there
    EXPECT_EQ(boxes.size(), 5u);
    EXPECT_TRUE(HasAsked("переименовывать нельзя"));
    EXPECT_EQ(TMouseOperatingRgn::active, nullptr);
}

TEST_F(TInstruments, TheTSquareDrawsParallelsAndPerpendiculars)
{
    Add({"intercept -4 -2 4 2 1 1"});
    Press({ID_T_SQUARE_BUTTON});
    Click({{0, 5}, {2, 1}, {0, 3}, {-2, -1}});
    desk.KeyDown(VK_CONTROL);
    Click({{5, -3}});
    desk.KeyUp(VK_CONTROL);
    MoveTo({2, 1});
    Press({ID_TOWING_BUTTON});
    EXPECT_EQ(Figures(),
              (TLines{"intercept -4 -2 4 2 1 1", "line 0 3 0.894 3.447", "line 5 -3 4.553 -2.106"}));
    EXPECT_EQ(upper.GetGeFigure(0)->GetBehaviour(), TStyle::bhUsual);
}

TEST_F(TInstruments, TheZoomDoublesAndHalves)
{
    Press({ID_ZOOM_BUTTON});
    Click({{2, 1}});
    EXPECT_TRUE(Coincide(upper.GetZeroPoint(), {2, 1}));
    EXPECT_EQ(kit.Numbers(ID_ZOOM_OUTPUT), std::vector<double>{2});
    Show("zoom");
    desk.KeyDown(VK_CONTROL);
    kit.Click(ID_UPPER_WINDOW, {379, 130}); // the frame stays inside: 95 pixels from the centre
    desk.KeyUp(VK_CONTROL);
    EXPECT_TRUE(Coincide(upper.GetZeroPoint(), {2 + 95 / 30.0, 1}));
    EXPECT_EQ(upper.GetScale(), 15);
}

TEST_F(TPlainInstruments, TheMarkerMarksAnglesAndSegments)
{
    Add({"intercept -8 0 8 0 1 1", "ray 0 0 -1 -1.732050807569", "intercept -9 5 -5 5 1 1"});
    lower.AddNewFigure(TGeLine({-9, 0}, {9, 0}, TGeLine::ltIntercept));
    Press({ID_MARKER_BUTTON});
    ClickAt(lower, {3, 0}); // selects the sketch, but no side
    EXPECT_EQ(kit.Hint(), "Выберите первую сторону угла");
    kit.Set("marks_num", 2);
    Click({{0, 7}, {-7, 5}, {-4, 0}, {-2, -3.46}}); // the short segment crosses nothing
    kit.Set("marks_num", 3);
    Press({ID_MARK_SEGMENTS});
    Click({{4, 0}});
    Show("marks");
    const TLines figures = Figures();
    EXPECT_EQ(TLines(figures.begin() + 3, figures.end()),
              (TLines{"arc 0 0 1.367 -3.142 -2.094", "arc 0 0 1.567 -3.142 -2.094",
                      "intercept 3.5 1 3.5 -1 0 0", "intercept 4 1 4 -1 0 0", "intercept 4.5 1 4.5 -1 0 0"}));
}

TEST_F(TInstruments, TheSecondMarkerWaitsForAnotherPointOfItsLine)
{
    Add({"line 0 0 1 0", "line 0 5 1 5"});
    Press({ID_MARKER_BUTTON, ID_MARK_SEGMENTS});
    Click({{-4, 0}, {-4, 0}, {2, 5}, {4, 0}});
    EXPECT_EQ(Figures(), (TLines{"line 0 0 1 0", "line 0 5 1 5", "intercept 0 0.5 0 -0.5 0 0"}));
}

TEST_F(TInstruments, TextsAreWrittenAndErased)
{
    Press({ID_TEXT_BUTTON});
    Click({{1, 1}});
    TypeInto(ID_TEXT_BOX, "угол αпри вершине"); // a file can't hold α
    EXPECT_THROW(kit.Set(ID_TEXT_BOX, "α"), xmsg);
    Click({{1, 1}});
    EXPECT_EQ(Figures(), TLines{"point 1 1 угол при вершине"});
    Show("text");
    Press({ID_ERASER_BUTTON});
    ClickAt(upper, upper.GetPosition(upper.GetGePoint(0)->GetTextRectCenter()));
    Press({ID_ERASE});
    EXPECT_EQ(Figures(), TLines{});
}

TEST_F(TInstruments, TheEraserRestoresTheLastErasureOfEachSketch)
{
    Add({"point -3 0 S", "point 0 0 A", "point 3 0 B", "point 6 0 C"});
    upper.SetNumSteadyFigures(1, true);
    lower.AddNewFigure(TGeCircle({}, 4));
    Press({ID_ERASER_BUTTON});
    EXPECT_FALSE(kit.IsEnabled(ID_ERASE) || kit.IsEnabled(ID_UNERASE));
    Click({{0, 0}, {3, 0}, {-3, 0}});
    Press({ID_ERASE});
    desk.KeyDown(VK_CONTROL);
    Answer({IDOK});
    Press({ID_SELECT_ALL});
    EXPECT_TRUE(HasAsked("Выделено 2 фигур"));
    Click({{6, 0}});
    desk.KeyUp(VK_CONTROL);
    Press({ID_ERASE});
    EXPECT_EQ(Figures(), (TLines{"point -3 0 S", "point 6 0 C"}));

    ClickAt(lower, {4, 0});
    EXPECT_FALSE(kit.IsEnabled(ID_UNERASE));
    Click({{9, 5}});
    Press({ID_UNERASE, ID_PEN_BUTTON});
    EXPECT_EQ(Figures(), (TLines{"point -3 0 S", "point 6 0 C", "point 0 0 A"}));
    EXPECT_EQ(upper.GetGeFigure(2)->GetBehaviour(), TStyle::bhUsual);
}

TEST_F(TInstruments, AFigureThatDiesIsDropped)
{
    Add({"line 0 0 1 1"});
    for (const int tool : {ID_ERASER_BUTTON, ID_MARKER_BUTTON, ID_T_SQUARE_BUTTON, ID_PEN_BUTTON}) {
        Add({"line 0 0 1 0"});
        Press({tool});
        MoveTo({4, 0});
        if (tool == ID_ERASER_BUTTON || tool == ID_MARKER_BUTTON)
            Click({{4, 0}});
        kit.Set("erase_last", "yes");
        EXPECT_FALSE(kit.IsEnabled(ID_ERASE));
        MoveTo({3, 3});
        EXPECT_EQ(kit.Hint().find("втор"), string::npos);
        EXPECT_EQ(Figures(), TLines{"line 0 0 1 1"});
    }
}

// An instrument such as a plug-in may bring: it draws unit circles.
class TStencil : public TGeTool
{
public:
    explicit TStencil(TObj* parent) : TGeTool(parent, 900, 901, {}, nullptr) {}
    const string& GetPNCHint() const override { return hint_; }
    bool OnContainsDo(const TPoint& p) override
    {
        TGeSketchContext* const sketch = GetSelectedSketch();
        preview_.ShowPreview({HasPointNear(p, sketch)->GetPlanePoint(), 1}, sketch);
        return true;
    }
    void OnClickDo(const TPoint&) override { preview_.MakeFigurePermanent(); }
    void ReturnToDefaultState() override { preview_.HidePreview(); }

private:
    string hint_ = "Трафарет";
    TGeGeomFigurePreview<TGeCircle> preview_;
};

TEST_F(TInstruments, APlugInsOwnInstrumentSnapsAndPreviews)
{
    upper.AddNewFigure(TGePoint({2, 1}, "A", {}, TStyle::stSteady));
    TStencil stencil(&kit.Host());
    stencil.SetSelectedSketch(&upper);
    upper.SelectTool(&stencil);
    MoveTo({2, 1}, {3, -2});
    EXPECT_EQ(kit.Hint(), "Трафарет");
    EXPECT_EQ(upper.GetGeFigure(0)->GetBehaviour(), TStyle::bhMarked);
    EXPECT_EQ(stencil.GetSavedStyle().behaviour, TStyle::bhSteady);
    Click({{2, 1}}, {3, -2});
    MoveTo({-5, 0});
    stencil.EnableTool(false);
    EXPECT_EQ(Figures(), (TLines{"point 2 1 A", "circle 2 1 1"}));
    EXPECT_EQ(upper.GetGeFigure(0)->GetBehaviour(), TStyle::bhSteady);
}
