#include "gliv_mt/sketch/constructions.h"
#include "gliv_mt/tests/drawing_board.h"

// Two exercises from beginning to end, with a hand that misses by a pixel or two.
struct TConstruction : TDrawingBoard {
    static constexpr TPoint miss{2, -1};

    // Where the circles round a and b through each other cross, to the left of a → b or to the right.
    static TDAPoint Apex(const TDAPoint& a, const TDAPoint& b, int side)
    {
        return a + Rotated(b - a, side * geTurn / 6);
    }
    void Bisect(const TDAPoint& a, const TDAPoint& b)
    {
        Press({ID_COMPASS_BUTTON});
        Click({a, b, b, a}, miss);
        Press({ID_RULER_BUTTON, ID_RULER_LINES});
        Click({Apex(a, b, 1), Apex(a, b, -1)}, miss);
    }
    void NamePoints(const string& firstName, std::initializer_list<TDAPoint> points)
    {
        Press({ID_PEN_BUTTON});
        TypeInto(ID_PEN_NAME, firstName);
        Click(points, miss);
    }
    void Select(std::initializer_list<TDAPoint> places)
    {
        desk.KeyDown(VK_CONTROL);
        Click(places, miss);
        desk.KeyUp(VK_CONTROL);
    }
    void ExpectRightInTheOtherSketch()
    {
        Save("done.skt");
        Read(PathOf("done.skt"), "2");
        EXPECT_EQ(FiguresOf(lower), Figures());
        EXPECT_TRUE(GeTestConstructions(&lower, true));
        EXPECT_TRUE(GeTestConstrWithNames(&lower));
        EXPECT_EQ(desk.UnpreparedDialogs(), 0);
    }
};

TEST_F(TConstruction, PerpendicularBisector)
{
    const TDAPoint a(-3.1, -1.3), b(2.9, 0.7), middle = (a + b) * 0.5;
    const double angle = DirectionOf(b - a);
    upper.AddNewFigure(TGeLine(a, b, TGeLine::ltIntercept));
    upper.AddNewFigure(TGePoint(a, "A"));
    upper.AddNewFigure(TGePoint(b, "B"));
    upper.AddNewFigure(TGeLine(middle, angle + geTurn / 4, 1, TGeLine::ltInfinite, TStyle::stHidden));
    upper.AddNewFigure(TGePoint(middle, "M", {}, TStyle::stHidden));
    upper.SetNumSteadyFigures(5, true);
    EXPECT_FALSE(GeTestConstructions(&upper, false));

    Bisect(a, b);
    EXPECT_TRUE(GeTestConstructions(&upper, true));
    EXPECT_FALSE(GeTestConstrWithNames(&upper));
    NamePoints("M", {middle});
    EXPECT_TRUE(GeTestConstrWithNames(&upper));

    const int unmarked = upper.GetNumFigures();
    Press({ID_MARKER_BUTTON});
    Click({middle + PolarStep(1.5, angle), middle + PolarStep(2, angle + geTurn / 4)}, miss);
    Press({ID_MARK_SEGMENTS});
    Click({a, middle, b, middle});
    EXPECT_EQ(upper.GetNumFigures(), unmarked + 4) << "a corner of two strokes, and two ticks";
    Show("bisector");

    Press({ID_ZOOM_BUTTON});
    Click({middle});
    EXPECT_EQ(upper.GetScale(), 30);

    Press({ID_ERASER_BUTTON});
    Select({middle + PolarStep(3, angle + geTurn / 4)});
    Show("bisector_selected");
    Press({ID_ERASE});
    EXPECT_FALSE(GeTestConstructions(&upper, false));
    Press({ID_UNERASE});
    ExpectRightInTheOtherSketch();
    Show("bisector_read");
}

TEST_F(TConstruction, CircleRoundATriangle)
{
    const TDAPoint centre(0.37, 0.21);
    const TGeCircle circle(centre, 3.3, TStyle::stHidden);
    const TDAPoint a = circle.PointAt(3.6), b = circle.PointAt(1.9), c = circle.PointAt(-0.3);
    for (const auto& [from, to, name] : {std::tuple{a, b, "A"}, {b, c, "B"}, {c, a, "C"}}) {
        upper.AddNewFigure(TGeLine(from, to, TGeLine::ltIntercept));
        upper.AddNewFigure(TGePoint(from, name));
    }
    upper.AddNewFigure(circle);
    upper.AddNewFigure(TGePoint(centre, "O", {}, TStyle::stHidden));
    upper.SetNumSteadyFigures(8, true);

    Bisect(a, b);
    Bisect(b, c);
    NamePoints("O", {centre});
    EXPECT_FALSE(GeTestConstrWithNames(&upper));
    Press({ID_COMPASS_BUTTON});
    Click({centre}, miss);
    MoveTo(a, miss);
    Show("circle_preview");
    Click({a}, miss);
    EXPECT_TRUE(GeTestConstrWithNames(&upper));

    Press({ID_MARKER_BUTTON});
    TypeInto(ID_MARKER_COUNT, "2");
    Click({a + (b - a) * 0.3, a + (c - a) * 0.6});
    EXPECT_EQ(upper.GetNumFigures(TGePlane::ftArc), 2);

    // The four circles that have helped go, come back, and go again.
    Press({ID_ERASER_BUTTON});
    const double ab = LengthOf(b - a), bc = LengthOf(c - b);
    Select({a + PolarStep(ab, 3.1), b + PolarStep(ab, 0.2), b + PolarStep(bc, 0.2), c + PolarStep(bc, 0.3)});
    Press({ID_ERASE});
    EXPECT_EQ(upper.GetNumFigures(TGePlane::ftCircle), 2);
    Press({ID_UNERASE});
    EXPECT_EQ(upper.GetNumFigures(TGePlane::ftCircle), 6);
    Press({ID_ERASE, ID_ZOOM_BUTTON});
    Click({centre});
    ExpectRightInTheOtherSketch();
    Show("circle_read");
}

TEST_F(TConstruction, MustBeExactButMayComeInPieces)
{
    upper.AddNewFigure(TGeCircle({1, 1}, 2, TStyle::stHidden));
    Add({"circle 1 1 2.00000001", "arc 1 1 2 1 5"});
    EXPECT_FALSE(GeTestConstructions(&upper, true));
    Add({"arc 1 1 2 5 1"});
    EXPECT_FALSE(GeTestConstructions(&upper, true)) << "the ends of the arcs are missing";
    Add({"arc 1 1 2 0.9 5.1"});
    EXPECT_TRUE(GeTestConstructions(&upper, true));
}
