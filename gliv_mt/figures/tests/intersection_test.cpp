#include "gliv_mt/figures/arc.h"
#include "gliv_mt/figures/intersection.h"
#include "gliv_mt/figures/line.h"
#include "gliv_mt/figures/point.h"

#include <gtest/gtest.h>

#include <random>

using enum TGeLine::TLineType;

namespace
{

TGeLine Segment(double from, double to, bool fromDeleted = false, bool toDeleted = false)
{
    return {{from, from}, {to, to}, ltIntercept, TGeGeomFigureStyle::defStyle, fromDeleted, toDeleted};
}

testing::AssertionResult ArePoints(const TGeIntersection& set, const std::vector<TDAPoint>& expected)
{
    const auto pieces = set.GetPieces();
    if (pieces.size() != expected.size())
        return testing::AssertionFailure() << pieces.size() << " pieces";
    for (const TDAPoint& p : expected)
        if (std::ranges::none_of(pieces, [&](const auto& piece) { return *piece == TGePoint(p); }))
            return testing::AssertionFailure() << p.x << ", " << p.y << " is missing";
    return testing::AssertionSuccess();
}

// On a coarse net, so that figures often touch, overlap and share their ends.
class TRandomFigures
{
public:
    TDAPoint Point() { return {Number(3), Number(3)}; }
    std::unique_ptr<TGeGeomFigureBase> Next()
    {
        const TDAPoint p = Point() * 0.5;
        const double radius = 1 + random_() % 2;
        const auto& style = TGeGeomFigureStyle::defStyle;
        switch (random_() % 5) {
        case 0:
            return std::make_unique<TGePoint>(p);
        case 1:
            return std::make_unique<TGeCircle>(TDAPoint(Number(1), 0), radius, style, Angle());
        case 2:
            return std::make_unique<TGeArc>(TDAPoint(Number(1), 0), radius, Angle(), Angle(), style, Flag(),
                                            Flag());
        default:
            return std::make_unique<TGeLine>(
                p, Angle(), radius, static_cast<TGeLine::TLineType>(random_() % 3), style, Flag(), Flag());
        }
    }

private:
    double Number(int most) { return static_cast<int>(random_() % (2 * most + 1)) - most; }
    double Angle() { return Number(4) * geTurn / 8; }
    bool Flag() { return random_() % 2; }
    std::mt19937 random_{1};
};

} // namespace

TEST(Intersection, FiguresCrossAndTouch)
{
    const TGeCircle circle({0, 0}, 3);
    const auto level = [](double y) { return TGeLine({-9, y}, {1, y}, ltInfinite); };
    EXPECT_TRUE(ArePoints(Segment(0, 1) * TGeLine({0, 1}, {1, 0}, ltIntercept), {{0.5, 0.5}}));
    EXPECT_TRUE(ArePoints(Segment(0, 0.4) * TGeLine({0, 1}, {1, 0}, ltInfinite), {}));
    EXPECT_TRUE(ArePoints(level(0) * TGeLine({5, 1}, {0, 1}, ltInfinite), {}));
    EXPECT_TRUE(ArePoints(circle * TGeCircle({5, 0}, 4), {{1.8, 2.4}, {1.8, -2.4}}));
    EXPECT_TRUE(ArePoints(circle * TGeCircle({7, 0}, 4), {{3, 0}}));
    EXPECT_TRUE(ArePoints(circle * TGeCircle({1, 0}, 4), {{-3, 0}}));
    EXPECT_TRUE(ArePoints(circle * level(3 + 0.5e-9), {{0, 3}}));
    EXPECT_TRUE(ArePoints(circle * level(3 + 2e-9), {}));
}

TEST(Intersection, NoCrossingIsLostOnTheStartAngle)
{
    std::mt19937 random(1);
    std::uniform_real_distribution number(0.5, 20.0);
    for (int i = 0; i < 500; ++i) {
        const TGeCircle circle({number(random), number(random)}, number(random));
        const TGeLine diameter(circle.GetRefPoint(), i % 2 * geHalfTurn, number(random), ltInfinite);
        const std::vector<TDAPoint> ends = {circle.PointAt(0), circle.PointAt(geHalfTurn)};
        ASSERT_TRUE(ArePoints(circle * diameter, ends)) << i;
        ASSERT_TRUE(ArePoints(diameter * circle, ends)) << i;
    }
}

TEST(Intersection, ContainsPointsOfLinesThatAreAlmostVertical)
{
    for (const double tilt : {0.0, 1e-9, 1e-6, 4e-5, 1e-3}) {
        const TGeLine line({2, 1}, geHalfTurn / 2 + tilt, 5, ltIntercept);
        const TDAPoint p = (line.GetRefPoint() + line.GetSecondPoint()) * 0.5;
        EXPECT_TRUE(PointsOf(line).Contains(p)) << tilt;
        EXPECT_TRUE((TGePoint(p) - line).IsEmpty()) << tilt;
        EXPECT_FALSE(PointsOf(line).Contains(p + TDAPoint(1e-8, 0))) << tilt;
    }
}

TEST(Intersection, StretchesAreJoinedAndCut)
{
    const TGeLine all = Segment(0, 9);
    const auto cut = (all - Segment(3, 6)).GetPieces();
    ASSERT_EQ(cut.size(), 2u);
    EXPECT_TRUE(*cut[0] == Segment(0, 3, false, true) && *cut[1] == Segment(6, 9, true, false));

    const TGeIntersection none(all, false);
    EXPECT_TRUE((none + Segment(0, 4) + Segment(4, 12)).GetSet().IsFull());
    EXPECT_EQ((none + Segment(0, 4, false, true) + Segment(4, 9, true)).GetPieces().size(), 2u);
    EXPECT_TRUE((none + Segment(1, 2) + Segment(3, 4) + Segment(5, 6) + all).GetSet().IsFull());
    EXPECT_TRUE(none.IsEmpty()) << "copies change by themselves";

    const TGeLine line({1, 1}, {2, 2}, ltInfinite);
    const auto rest = (line - TGeLine({3, 3}, {4, 4}, ltRay)).GetPieces();
    ASSERT_EQ(rest.size(), 1u);
    EXPECT_TRUE(*rest[0] == TGeLine({3, 3}, {0, 0}, ltRay, TGeGeomFigureStyle::defStyle, true));
}

TEST(Intersection, APointAndAnOpenEndOnItKeepTheirOrderWhateverTheRounding)
{
    const TGeIntersection none(Segment(0, 9), false);
    const TGeIntersection sum = none + TGePoint({4 + 1e-12, 4 + 1e-12}) + Segment(4, 6, true);
    EXPECT_FALSE((sum - TGePoint({4, 4})).Contains(TDAPoint(4, 4)));
}

// As they come from a file, whose numbers have eleven decimals.
TEST(Intersection, ShortStretchesFarFromTheOriginKeepTheirEnds)
{
    const TGeLine whole({0, 250}, {9, 250}, ltIntercept), part({1, 250}, {1.1, 250 + 1e-11}, ltIntercept);
    const auto common = (whole * part).GetPieces();
    ASSERT_EQ(common.size(), 1u);
    EXPECT_TRUE(*common[0] == part);
}

TEST(Intersection, AnArcAcrossTheStartAngleIsOnePiece)
{
    const TGeCircle circle({1, 1}, 2);
    const TGeArc arc({1, 1}, 2, 2.5, 4);
    const TGeIntersection common = circle * arc;
    EXPECT_EQ(common.GetSet().GetCount(), 2);
    ASSERT_EQ(common.GetPieces().size(), 1u);
    EXPECT_TRUE(*common.GetPieces()[0] == arc);
    EXPECT_TRUE(PointsOf(arc).Contains(TGeArc({1, 1}, 2, -3, -2.5)));

    TGeIntersectIterator item(common.GetSet().GetHead());
    EXPECT_EQ((item += 2).Current(), common.GetSet().GetHead());

    const TGeIntersection pierced = circle - TGePoint({-1, 1});
    EXPECT_TRUE(pierced.Contains(TDAPoint(3, 1)));
    EXPECT_FALSE(pierced.Contains(TDAPoint(-1, 1)));
}

// A point lies in the result exactly when the figures themselves say so.
TEST(Intersection, ObeysTheLogicOfSets)
{
    TRandomFigures figures;
    for (int i = 0; i < 5000; ++i) {
        const auto a = figures.Next(), b = figures.Next(), c = figures.Next();
        const TGeIntersection sum = *a * *b + *c, difference = *a - *b - *c, product = !(*a - *b) * *c;
        std::vector<TDAPoint> probes = {a->GetRefPoint(), b->GetRefPoint(), c->GetRefPoint()};
        for (int k = 0; k < 16; ++k) {
            const auto* const round = dynamic_cast<const TGeRoundFigure*>(a.get());
            const auto* const line = dynamic_cast<const TGeLine*>(a.get());
            if (round)
                probes.push_back(round->PointAt(k * geTurn / 16));
            if (line)
                probes.push_back(line->GetRefPoint() + PolarStep(0.5 * k - 4, line->GetAngle()));
        }
        for (const TDAPoint& p : probes) {
            const bool inA = a->Contains(p), inB = b->Contains(p), inC = c->Contains(p);
            ASSERT_EQ(sum.Contains(p), inA && (inB || inC)) << i;
            ASSERT_EQ(difference.Contains(p), inA && !inB && !inC) << i;
            ASSERT_EQ(product.Contains(p), inA && inB && inC) << i;
        }
    }
}
