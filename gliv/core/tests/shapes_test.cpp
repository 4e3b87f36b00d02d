#include "gliv/core/arrows.h"
#include "gliv/core/geometry.h"
#include "gliv/core/meta_text.h"
#include "gliv/core/tests/test_simulation.h"
#include "qlmislib/colours.h"

#include <cmath>
#include <numbers>

namespace
{

constexpr TColor ground(1, 2, 3);

// A letter for each colour: "." is the ground.
char LetterOf(TColor color)
{
    const std::pair<TColor, char> letters[] = {
        {ground, '.'},         {TColor::Black, 'B'}, {TColor::White, 'W'},  {TColor::Gray, 'g'},
        {TColor::LtGray, 'l'}, {TColor::LtRed, 'r'}, {TColor::LtGreen, 'n'}};
    for (const auto& [known, letter] : letters)
        if (known == color)
            return letter;
    return '?';
}

using TLines = std::vector<string>;

TLines PictureOf(const TDC& dc, const TRect& r)
{
    TLines rows;
    for (int y = r.top; y < r.bottom; ++y) {
        string& row = rows.emplace_back();
        for (int x = r.left; x < r.right; ++x)
            row += LetterOf(dc.GetPixel({x, y}));
    }
    return rows;
}

struct Shapes : TSimulationTest {
    Shapes()
    {
        dc.SelectObject(bitmap);
        dc.SetViewportOrg({30, 30});
    }

    template <class F>
    TLines Draw(const TRect& r, F draw)
    {
        dc.FillRect({-30, -30, 70, 70}, TBrush(ground));
        draw();
        return PictureOf(dc, r);
    }

    TBitmap bitmap{{100, 100}};
    TMemoryDC dc;
};

// A buffered window: only what the decorations report reaches its surface.
struct Decorations : TSimulationTest {
    TBufWindow* window = new TBufWindow(host, 101, {0, 0, 200, 150}, {50, 40});

    Decorations() { window->SetBkColor(ground); }

    TLines Picture(const TRect& r)
    {
        TLines rows;
        for (int y = r.top; y < r.bottom; ++y) {
            string& row = rows.emplace_back();
            for (int x = r.left; x < r.right; ++x)
                row += LetterOf(desk.Pixel(*window, x + 50, y + 40));
        }
        return rows;
    }
    string WholePicture()
    {
        string picture;
        for (const string& row : Picture(window->GetRect()))
            picture += row + "\n";
        return picture;
    }
};

} // namespace

TEST_F(Shapes, ReliefsAreDrawnPixelByPixel)
{
    const TRect r(0, 0, 6, 5);
    const struct {
        int style;
        bool fill;
        TLines picture;
    } cases[] = {
        {rsFrame, false, {"BBBBBB", "B....B", "B....B", "B....B", "BBBBBB"}},
        {rsRaised, false, {"WWWWW.", "W....g", "W....g", "W....g", ".ggggg"}},
        {rsSunken, false, {"ggggg.", "g....W", "g....W", "g....W", ".WWWWW"}},
        {rsField, true, {"gggggW", "gBBBlW", "gBWWlW", "gllllW", "WWWWWW"}},
        {rsRidge, false, {"WWWWW.", "Wggggg", "Wg..Wg", "WgWWWg", ".ggggg"}},
        {rsGroove, true, {"gggggl", "gWWWWW", "gWllgW", "gWgggW", "lWWWWW"}},
        {rsRaised2, false, {"WWWWW.", "WWWW.g", "WW..gg", "W.gggg", ".ggggg"}},
        {rsShade, true, {"gggggg", "glllll", "glllll", "glllll", "glllll"}},
        {9, false, TLines(5, "......")},
    };
    for (const auto& c : cases)
        EXPECT_EQ(Draw(r, [&] { DrawRelief(dc, r, TReliefStyle(c.style), c.fill); }), c.picture) << c.style;
}

TEST_F(Shapes, CrossesAndAsterisksCoverTheirSize)
{
    EXPECT_EQ(Draw({-2, -2, 3, 3}, [&] { DrawCross(dc, TPoint(), 1); }),
              TLines({".....", ".B.B.", "..B..", ".B.B.", "....."}));
    EXPECT_EQ(Draw({-1, -1, 2, 2}, [&] { DrawCross(dc, TPoint(), 0); }), TLines({"...", ".B.", "..."}));
    EXPECT_EQ(Draw({-4, -4, 5, 5}, [&] { DrawAsterisk(dc, TPoint(), TColor::LtRed); }),
              TLines({"....r....", ".r..r..r.", "..rrrrr..", "..rrrrr..", "rrrrrrrrr", "..rrrrr..",
                      "..rrrrr..", ".r..r..r.", "....r...."}));
}

TEST_F(Shapes, ArrowHeadsFitTheirArrow)
{
    const TLines arrow = {".....B........", "......BBBB....", "BBBBBBBBBBBBB.", ".......BBBB...",
                          ".....BB......."};
    EXPECT_EQ(Draw({0, -2, 14, 3}, [&] { DrawArrow(dc, {0, 0}, {12, 0}, 8); }), arrow);
    const TLines line = {"BBB...."};
    EXPECT_EQ(Draw({0, 0, 7, 1}, [&] { DrawArrow(dc, {0, 0}, {3, 0}, 5); }), line);
    EXPECT_EQ(Draw({-9, -9, 9, 9}, [&] { DrawPointer(dc, {3, 3}, {3, 3}, 0); }), TLines(18, string(18, '.')));
}

TEST_F(Shapes, FlagsAndSpheresStandAtTheirPoint)
{
    dc.SelectObject(TBrush(TColor::LtRed));
    const TLines flag = Draw({0, -20, 11, 1}, [&] { DrawFlag(dc, TPoint()); });
    EXPECT_EQ(flag[0], "B..........");
    EXPECT_EQ(flag[6], "BrrrrrrrrrB");
    EXPECT_EQ(flag[20], "B..........");

    const TLines ball = Draw({-10, -10, 10, 10}, [&] { DrawSphere(dc, TPoint(), 10); });
    EXPECT_EQ(ball[6][6], 'W');
    EXPECT_EQ(ball[10][10], 'l');
    EXPECT_EQ(ball[0][0], '.');
    EXPECT_EQ(ball[10][19], '?') << "the dark rim";
}

TEST_F(Decorations, PolylineDrawnInPiecesEqualsTheWhole)
{
    const TPoint points[] = {{0, 0}, {20, 0}, {25, 30}, {25, 50}, {-30, 10}};
    auto* line = new TPolylineDecoration(window, {2, 3}, nullptr, 0, TColor::LtRed);
    Open();
    for (const int width : {1, 3}) {
        SCOPED_TRACE(width);
        line->SetPen(TColor::LtRed, width);
        line->Flush();
        line->Add(points[0]);
        window->ShowAll();
        const string begin = WholePicture();
        line->ShowLastChains();
        EXPECT_EQ(WholePicture(), begin) << "nothing was added";
        for (int i = 1; i < 5; ++i) {
            Tell(*line, &TPolylineDecoration::RfAdd, points[i]);
            if (i != 2)
                line->ShowLastChains();
        }
        const string inPieces = WholePicture();
        EXPECT_NE(inPieces, begin);
        window->ShowAll();
        EXPECT_EQ(WholePicture(), inPieces);

        line->Flush();
        line->Add({1, 1});
        line->ShowLastChains();
        EXPECT_EQ(WholePicture(), inPieces) << "one point makes no chain";
    }
}

TEST_F(Decorations, PolylineIsAPathToDragAlong)
{
    const TPoint corners[] = {{0, 0}, {50, 0}, {50, 50}, {0, 50}};
    const TPolylineDecoration line(window, {}, corners, 4, TColor::Black);
    EXPECT_EQ(line.GetNearestPoint({20, -7}), TPoint(20, 0));
    EXPECT_EQ(line.GetNearestPoint({60, 30}), TPoint(50, 30));
    EXPECT_EQ(line.GetNearestPoint({10, 44}), TPoint(10, 50));
    EXPECT_EQ(line.GetRoughRect(), TRect(0, 0, 51, 51));
    EXPECT_EQ(line.GetRoughRect(1, 2), TRect(50, 0, 51, 51));
}

TEST_F(Decorations, EventsReshapeThem)
{
    auto* cross = new TCrossDecoration(window, {0, 0}, TColor::Black);
    Tell(*cross, &TCrossDecoration::RfSetD, 5);
    EXPECT_EQ(cross->GetRoughRect(), TRect(-5, -5, 6, 6));

    auto* line = new TLineDecoration(window, {10, 10}, {20, 10}, TColor::Black, 3, PS_SOLID);
    EXPECT_EQ(line->GetRoughRect(), TRect(-3, -3, 13, 3));
    Tell(*line, &TLineDecoration::RfSetBeginPoint, TPoint(0, 0));
    EXPECT_EQ(line->endPoint, TPoint(10, 0));
    Tell(*line, &TLineDecoration::RfSetEndPoint, TPoint(5, 5));
    EXPECT_EQ(line->endPoint, TPoint(5, 5));
    Tell(*line, &TPenDecorationBase::RfSetColor, TColor::LtRed);
    EXPECT_EQ(line->GetLogPen().width, TPoint(1, 1));

    auto* text = new TTextDecoration(window, {0, -20}, "a", true, 30);
    const int narrow = text->GetRoughRect().Width();
    Tell(*text, &TTextDecoration::RfSetText, static_cast<const char*>("aaa"));
    EXPECT_EQ(text->GetRoughRect().Width(), 3 * narrow);

    Open();
    EXPECT_EQ(Picture({2, 2, 7, 7}), TLines({"r....", ".r...", "..r..", "...B.", "....."}))
        << "line over cross";
}

TEST_F(Decorations, AWindowGetsASunkenEdgeFromItsParent)
{
    auto* inner = new TObjWindow(window, 102, {100, 50, 160, 70}, {});
    const TExternalRelief relief(inner);
    EXPECT_EQ(relief.GetRoughRect().OffsetBy(window->refPoint), TRect(98, 48, 162, 72));
}

TEST_F(Decorations, ArrowsKeepTheirDirection)
{
    TThinArrow arrow(window, {}, {0, 0}, TColor::Black, 8);
    arrow.SetLength(2.5);
    EXPECT_EQ(arrow.GetVector(), TPoint(3, 0));
    arrow.SetVector(10, static_cast<float>(std::numbers::pi / 2));
    EXPECT_EQ(arrow.GetVector(), TPoint(0, -10));
    arrow.SetVector(TPoint());
    arrow.SetLength(-7);
    EXPECT_EQ(arrow.GetVector(), TPoint(0, 7));
    arrow.SetVector(TPoint(-5, 0));
    EXPECT_NEAR(arrow.GetAngle(), std::numbers::pi, 1e-6);
    EXPECT_NEAR(arrow.GetAngle(-6), std::numbers::pi - 2 * std::numbers::pi, 1e-6);
    EXPECT_EQ(arrow.GetRoughRect(), TRect(-8, -3, 3, 3));
    arrow.SetLength(INFINITY);
    EXPECT_LT(arrow.GetVector().x, -1000000);
}

TEST_F(Decorations, ThickArrowsAreMouseTargets)
{
    auto* arrow = new TThickArrow(window, {}, {14, 0}, TColor::Black, TColor::LtRed, 3, 2, 90);
    auto* reversed = new TThickArrow(window, {0, 20}, {-14, 0}, TColor::Black, TColor::LtRed, 3, 2, 90);
    auto* dot = new TThickArrow(window, {0, -20}, {2, 0}, TColor::LtGreen, TColor::LtRed, 3, 2, 90);
    Open();
    EXPECT_EQ(Picture({-1, -3, 16, 4}),
              TLines({"............B....", "............BB...", ".BBBBBBBBBBBBrB..", ".BrrrrrrrrrrrrrB.",
                      ".BBBBBBBBBBBBrB..", "............BB...", "............B...."}));
    EXPECT_EQ(Picture({-15, 17, 2, 24}),
              TLines({"....B............", "...BB............", "..BrBBBBBBBBBBBB.", ".BrrrrrrrrrrrrrB.",
                      "..BrBBBBBBBBBBBB.", "...BB............", "....B............"}));
    EXPECT_EQ(Picture({-1, -21, 4, -18}), TLines({".....", ".n...", "....."}));

    EXPECT_TRUE(arrow->Contains({5, 1}));
    EXPECT_TRUE(arrow->Contains({12, 0}));
    EXPECT_FALSE(arrow->Contains({5, 3}));
    EXPECT_FALSE(arrow->Contains({15, 0}));
    EXPECT_TRUE(reversed->Contains({-5, 1}));
    dot->SetLength(0);
    EXPECT_FALSE(dot->Contains({0, 30}));
}

TEST_F(Decorations, LabelsFollowTheTip)
{
    auto* arrow = new TThinArrow(window, {}, {-30, -20}, TColor::Black, 8);
    auto* label = new TArrowTextDecoration(arrow, "{-12}F{>}");
    EXPECT_EQ(label->GetRoughRect().BottomRight(), TPoint(-30, -20));
    arrow->SetVector(TPoint(40, 10));
    EXPECT_EQ(label->GetRoughRect().TopLeft(), TPoint(40, 10));
    arrow->SetLength(3);
    Open();
    EXPECT_EQ(Picture({5, 5, 40, 40}), TLines(35, string(35, '.'))) << "too short for a label";

    arrow->SetLength(0);
    window->ShowAll();
    arrow->SetLength(30);
    arrow->ShowAll();
    const string alone = WholePicture();
    window->ShowAll();
    EXPECT_EQ(WholePicture(), alone) << "all of the label is seen at once";
}
