#include "gliv/core/ruler.h"

#include "qlmislib/colours.h"
#include "qlmislib/environment.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

#include <limits>

namespace
{

struct Scale : testing::Test {
    TTestDesk desk;
    TEnvironment environment{(desk.Directory() + "/program").c_str()};
};

struct TLabel {
    int coord;
    const char* text;
};

constexpr TSize paperSize(120, 120);
constexpr TPoint middle(60, 60);

struct TPaper : TMemoryDC {
    TPaper()
    {
        SelectObject(bitmap);
        FillRect({{}, paperSize}, TBrush(TColor::White));
    }
    void Draw(const TRuler& ruler) { ruler.Draw(*this, middle); }
    bool operator==(const TPaper& other) const
    {
        for (int y = 0; y < paperSize.cy; ++y)
            for (int x = 0; x < paperSize.cx; ++x)
                if (GetPixel({x, y}) != other.GetPixel({x, y}))
                    return false;
        return true;
    }
    // One letter per pixel: black, gray or nothing.
    std::vector<string> Look(const TRect& part) const
    {
        std::vector<string> lines;
        for (int y = part.top; y < part.bottom; ++y) {
            lines.emplace_back();
            for (int x = part.left; x < part.right; ++x) {
                const TColor color = GetPixel(middle.OffsetBy(x, y));
                lines.back() += color == TColour::frg ? '#' : color == TColour::bkGray ? 'o' : '.';
            }
        }
        return lines;
    }
    TBitmap bitmap{paperSize};
};

// Draws labels by themselves where a ruler is expected to put them.
void ExpectLabels(TRuler& ruler, const std::vector<TLabel>& labels)
{
    SCOPED_TRACE(Format("from %g, step %g", ruler.ValueFromPos(ruler.range.first), ruler.step));
    ruler.flags |= rfNoDashes;
    TPaper drawn;
    drawn.Draw(ruler);

    TPaper expected;
    expected.SelectObject(*ruler.font);
    expected.SetBkMode(TRANSPARENT);
    expected.SetTextAlign(ruler.GetTextAlign());
    for (const TLabel& label : labels)
        expected.TextOut(middle + ruler.PointFromCoord(label.coord) +
                             ruler.ValuePlace(label.coord, ruler.block->front()),
                         label.text);
    EXPECT_TRUE(drawn == expected);
}

} // namespace

TEST_F(Scale, RoundStepsStandOnRoundValues)
{
    static const struct {
        double from, to, step;
        const TScale::TBlock* block;
        double origin;
        TIntRange range;
    } cases[] = {
        {0, 10, 0.1, &TScale::block10, 0, {0, 100}},  {0.3, 2, 0.3, &TScale::block1, 0.3, {0, 6}},
        {-5, 5, 1, &TScale::block10, 0, {-5, 5}},     {2, 8, -2, &TScale::block5, 0, {1, 4}},
        {100, 200, 25, &TScale::block4, 0, {4, 8}},   {0, 1, 0.25, &TScale::block4, 0, {0, 4}},
        {0, 0.5, 0.05, &TScale::block2, 0, {0, 10}},  {0, 5e4, 5e3, &TScale::block2, 0, {0, 10}},
        {0, 3e-9, 1e-9, &TScale::block10, 0, {0, 3}}, {7, 9, 0, &TScale::block1, 7, {0, 0}},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(Format("%g to %g by %g", c.from, c.to, c.step));
        const TScale scale(c.from, c.to, c.step);
        EXPECT_EQ(scale.block, c.block);
        EXPECT_EQ(scale.origin, c.origin);
        EXPECT_EQ(scale.range, c.range);
        EXPECT_EQ(scale.PosFromValue(scale.ValueFromPos(3)), c.step == 0 ? 0 : 3);
    }
}

TEST_F(Scale, PositionsBecomeCoordinatesAndBack)
{
    static const struct {
        double from, to;
        TFraction ratio;
        uint flags;
        int zeroPos, position, coord, back;
    } cases[] = {
        {-5, 5, {7, 1}, 0, 0, 3, 21, 3},
        {2, 8, {7, 1}, 0, 2, 3, 7, 3},
        {0, 9, {5, 2}, 0, 0, 3, 7, 3},
        {-9, 9, {5, 2}, 0, 0, -3, -7, -3},
        {-5, 5, {7, 1}, rfReversed, 0, 3, -21, -3},
        {0, 5, {7, 0}, 0, 0, 3, 0, 0},
        {0, 5, {0, 7}, 0, 0, 3, 0, 0},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(Format("%g to %g, %d/%d", c.from, c.to, c.ratio.numerator, c.ratio.denominator));
        const THRuler ruler(c.from, c.to, 1, c.ratio, c.flags);
        EXPECT_EQ(ruler.zeroPos, c.zeroPos);
        EXPECT_EQ(ruler.CoordFromPos(c.position), c.coord);
        EXPECT_EQ(ruler.PosFromCoord(c.coord), c.back);
    }
}

TEST_F(Scale, TheGrayRangeHoldsTheBlackOne)
{
    THRuler ruler(-3, 12, 1, {2, 1}, rfAutoGrays);
    EXPECT_EQ(ruler.GetGrays(), TIntRange(-10, 20));
    EXPECT_EQ(ruler.GetBlacksLen(), 31);
    EXPECT_EQ(ruler.GetGraysLen(), 61);
    EXPECT_EQ(ruler.GetSize(), TSize(61, 14));
    ruler.SetRange(0.0, 30.0); // drawn further on where it was drawn before
    EXPECT_EQ(ruler.range, TIntRange(0, 30));
    EXPECT_EQ(ruler.GetGrays(), TIntRange(-10, 30));
    ruler.SetBlock(&TScale::block4);
    EXPECT_EQ(ruler.GetGrays(), TIntRange(0, 32));
    ruler.SetGrays({5, 8});
    EXPECT_EQ(ruler.GetGrays(), TIntRange(0, 30));
}

TEST_F(Scale, DashesStandOnTheirSide)
{
    const auto look = [](uint flags, const TRect& part) {
        THRuler ruler(0.0, 1.0, {1, 4}, {2, 1}, flags | rfNoLabels);
        ruler.SetBlock(&TScale::block4_1);
        ruler.SetGrays({0, 5});
        ruler.SetDashLen(1, 2, 3);
        ruler.zeroPos = 0;
        TPaper paper;
        paper.Draw(ruler);
        return paper.Look(part);
    };
    using TLines = std::vector<string>;
    EXPECT_EQ(look(0, {-1, -1, 12, 4}), (TLines{".............", // position 0 is beyond the range
                                                ".o.#.#.#.#.o.", //
                                                ".o...#...#...", //
                                                ".o.......#...", //
                                                "............."}));
    EXPECT_EQ(look(rfOtherSide, {-1, -2, 12, 1}), (TLines{".o.......#...", //
                                                          ".o...#...#...", //
                                                          ".o.#.#.#.#.o."}));
    EXPECT_EQ(look(rfReversed, {-11, -2, 2, 1}), (TLines{"...#.......o.", //
                                                         "...#...#...o.", //
                                                         ".o.#.#.#.#.o."}));
    EXPECT_EQ(look(rfReversed | rfOtherSide, {-11, 0, 2, 3}), (TLines{".o.#.#.#.#.o.", //
                                                                      "...#...#...o.", //
                                                                      "...#.......o."}));
}

TEST_F(Scale, LabelsAreShortAndHaveNoMinusZero)
{
    THRuler tenths(-1, 1, 0.1, {4, 1}, 0);
    ExpectLabels(tenths, {{-40, "-1.0"}, {0, "0.0"}, {40, "1.0"}});
    tenths.skipZero = true;
    ExpectLabels(tenths, {{-40, "-1.0"}, {40, "1.0"}});
    tenths.SetFactorOrder(1);
    ExpectLabels(tenths, {{-40, "-10"}, {40, "10"}});

    TVRuler coarse(-0.3, 0.6, 0.3, {20, 1}, rfReversed);
    coarse.accuracy = 0;
    ExpectLabels(coarse, {{20, "0"}, {0, "0"}, {-20, "0"}, {-40, "1"}});

    TVRuler fine(0, 1e-8, 1e-9, {4, 1}, rfOtherSide);
    ExpectLabels(fine, {{0, "0.00000000"}, {40, "0.00000001"}});

    TRRuler dial(0, 360, 90, {90, 1}, 0);
    dial.radius = 30;
    ExpectLabels(dial, {{0, "0"}, {90, "90"}, {180, "180"}, {270, "270"}}); // 360 lies on the 0
}

TEST_F(Scale, ARangeWithoutEndIsDrawnAsFarAsItIsSeen)
{
    TPaper endless, wide;
    endless.Draw(THRuler(0, std::numeric_limits<double>::infinity(), 1, {4, 1}, rfAutoGrays));
    wide.Draw(THRuler(0, 100, 1, {4, 1}, 0));
    EXPECT_TRUE(endless == wide);
}
