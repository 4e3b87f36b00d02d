#include "gliv_mt/figures/arc.h"
#include "gliv_mt/figures/figure_drawing.h"
#include "gliv_mt/figures/line.h"
#include "gliv_mt/figures/point.h"
#include "gliv_mt/figures/vector.h"

#include <gtest/gtest.h>

using TStyle = TGeGeomFigureStyle;
using enum TGeLine::TLineType;

TEST(Figures, AnglesAreReducedIntoOneTurn)
{
    EXPECT_EQ(ReduceAngle(1.5, 1.5), 1.5);
    EXPECT_DOUBLE_EQ(ReduceAngle(0, -geHalfTurn / 2), 1.5 * geHalfTurn);
    EXPECT_EQ(ReduceAngle(0, geTurn), 0);
    EXPECT_EQ(ReduceAngle(0, -1e-20), 0);
    EXPECT_DOUBLE_EQ(TGeCircle({}, -3, TStyle::defStyle, 1.5 * geHalfTurn).GetStartAngle(), -geHalfTurn / 2);
    for (double begin = -7; begin < 7; begin += 0.1)
        EXPECT_FALSE(TGeArc({}, 1, begin, begin + geTurn).IsValid()) << begin;
    EXPECT_TRUE(TGeArc({}, 1, 0, geTurn, TStyle::defStyle, false, true).IsValid());
}

TEST(Figures, OnlyUsualOnesKeepAllOfTheirStyle)
{
    const TColor own(1, 2, 3);
    EXPECT_EQ(TStyle(TStyle::bhUsual, own, true, 4, PS_DOT, false).color, own);
    const TStyle marked(TStyle::bhMarked, own, true, 4, PS_DOT, false);
    EXPECT_TRUE(marked.color == TColor::LtRed && marked.ownWidth && marked.penStyle == PS_DOT);
    const TStyle steady(TStyle::bhSteady, own, true, 4, PS_DOT, false);
    EXPECT_TRUE(steady.color == TColor(0, 128, 128) && !steady.ownWidth && steady.penStyle == PS_SOLID);
}

TEST(Figures, EqualityIsThatOfTheirPoints)
{
    const auto expect = [](bool equal, const TGeGeomFigureBase& a, const TGeGeomFigureBase& b) {
        return (a == b) == equal && (b == a) == equal;
    };
    const TDAPoint a(1, 2), b(4, 6), c(7, 10);
    EXPECT_TRUE(expect(true, TGePoint(a, "A"), TGePoint(a, "A", {}, TStyle::stSteady)));
    EXPECT_TRUE(expect(false, TGePoint(a, "A"), TGePoint(a, "B")));
    EXPECT_TRUE(expect(false, TGePoint(a), TGePoint(a, "", {}, TStyle::stHidden)));
    EXPECT_TRUE(expect(false, TGePoint(a), TGeCircle(a, 0)));
    EXPECT_TRUE(expect(true, TGeLine(a, b, ltInfinite), TGeLine(c, b, ltInfinite)));
    EXPECT_TRUE(expect(true, TGeLine(a, b, ltRay), TGeLine(a, c, ltRay)));
    EXPECT_TRUE(expect(false, TGeLine(b, a, ltRay), TGeLine(b, c, ltRay)));
    EXPECT_TRUE(expect(true, TGeLine(a, b, ltIntercept), TGeLine(b, a, ltIntercept)));
    EXPECT_TRUE(
        expect(false, TGeLine(a, b, ltIntercept), TGeLine(a, b, ltIntercept, TStyle::defStyle, true)));
    EXPECT_TRUE(expect(true, TGeArc(a, 2, 1, 2), TGeArc(a, 2, 1 + geTurn, 2)));
    EXPECT_TRUE(expect(false, TGeArc(a, 2, 1, 2), TGeArc(a, 2, 1, 2, TStyle::defStyle, false)));
}

TEST(Figures, DeletedEndsDoNotBelongToThem)
{
    const TGeLine segment({0, 0}, {10, 0}, ltIntercept, TStyle::defStyle, false, true);
    EXPECT_TRUE(segment.Contains(TDAPoint(0, 0)) && segment.Contains(TDAPoint(9.9999, 0)));
    EXPECT_FALSE(segment.Contains(TDAPoint(10, 0)) || segment.Contains(TDAPoint(-2e-9, 0)));
    EXPECT_TRUE(segment.EndContains({10, 0}) && segment.Contains({10, 0}, true));

    const TGeArc arc({}, 5, 0, 1, TStyle::defStyle, false, true);
    EXPECT_TRUE(arc.IsDAPointInVicinity(arc.PointAt(-0.01), 0.1));
    EXPECT_FALSE(arc.IsDAPointInVicinity(arc.PointAt(1.001), 0.1));
    EXPECT_TRUE(arc.Contains(TGeArc({}, 5, 0, 1)));
    EXPECT_FALSE(arc.Contains(TGeArc({}, 5, 0, 1, TStyle::defStyle, false, false)));
}

TEST(Figures, AnArcLiesOnAnotherAcrossTheStartOfTheTurn)
{
    EXPECT_TRUE(TGeArc({}, 2, 2.5, 4).Contains(TGeArc({}, 2, -3, -2.5)));
    EXPECT_FALSE(TGeArc({}, 2, 2.5, 4).Contains(TGeArc({}, 2, -3, -2)));
}

TEST(Figures, AVectorKeepsItsAngleAndComponentsTogether)
{
    TGeVector vector;
    vector.SetPoints({1, 1}, {1, 4});
    EXPECT_DOUBLE_EQ(vector.GetAngle(), geHalfTurn / 2);
    EXPECT_TRUE(vector.Contains(TDAPoint(1, 3)));
    vector.SetAngle(0);
    EXPECT_TRUE(Coincide(vector.GetHead(), {4, 1}));
}

TEST(Figures, LabelsGoRoundTheirPoint)
{
    EXPECT_EQ(GetRectByCenterAndSize({10, 10}, {5, 4}), TRect(8, 8, 13, 13));
    const TRect box(0, 0, 100, 50);
    EXPECT_EQ(GetPointOnRect(box, 0), TPoint(100, 25));
    EXPECT_EQ(GetPointOnRect(box, geHalfTurn / 2), TPoint(50, 0));
    EXPECT_EQ(GetPointOnRect(box, 1.25 * geHalfTurn), TPoint(25, 50));
}
