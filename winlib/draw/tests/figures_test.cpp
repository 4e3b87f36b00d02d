#include "winlib/draw/tests/picture.h"

#include <gtest/gtest.h>

#include <random>

namespace
{

constexpr TPoint right{100, 0};

struct TCase {
    const char* name;
    std::function<void(TDC&)> draw;
    std::vector<string> rows;
};

void Check(const std::vector<TCase>& cases)
{
    for (const TCase& c : cases) {
        TPicture picture(static_cast<int>(c.rows[0].size()), static_cast<int>(c.rows.size()));
        c.draw(picture.dc);
        EXPECT_EQ(TRows{picture.Rows()}, TRows{c.rows}) << c.name;
    }
}

// Something of every kind at random places on a surface of 60 × 50, small and large, many reaching beyond it,
// some very far.
void DrawAnything(TDC& dc, unsigned seed)
{
    std::mt19937 random(seed);
    const auto number = [&](int from, int to) { return std::uniform_int_distribution(from, to)(random); };
    const auto point = [&] {
        const int reach = number(0, 4) ? 30 * number(0, 1) : 1'000'000;
        return TPoint(number(-reach, 60 + reach), number(-reach, 50 + reach));
    };
    const TPen pen(TColor::Black, number(0, 2) ? 1 : number(2, 7), number(0, 3) ? PS_SOLID : number(0, 6));
    const TBrush brush = number(0, 2) ? TBrush::Stock(NULL_BRUSH) : TBrush(TColor::Black);
    dc.SelectObject(pen);
    dc.SelectObject(brush);
    TPoint points[] = {point(), point(), point(), point()};
    if (number(0, 2) == 0)
        points[1] = points[0] + TPoint(number(-2, 18), number(-2, 18));
    const TRect box(points[0], points[1]);
    switch (number(0, 7)) {
    case 0:
    case 1:
        dc.MoveTo(points[0]);
        dc.LineTo(points[1]);
        break;
    case 2:
        dc.Polyline(points, 4);
        break;
    case 3:
        dc.Polygon(points, 4);
        break;
    case 4:
        dc.Rectangle(box);
        break;
    case 5:
        dc.Ellipse(box);
        break;
    case 6:
        dc.Arc(box, points[2], points[3]);
        break;
    default:
        dc.Pie(box, points[2], points[3]);
    }
}

} // namespace

TEST(Figures, LinesLeaveTheirLastPixelOut)
{
    Check({{"flat", [](TDC& dc) { dc.MoveTo(1, 0), dc.LineTo(4, 0); }, {".###.."}},
           {"nowhere", [](TDC& dc) { dc.MoveTo(1, 0), dc.LineTo(1, 0); }, {".."}},
           {"halves go to larger coordinates",
            [](TDC& dc) { dc.MoveTo(0, 0), dc.LineTo(4, 2); },
            {"#....", ".##..", "...#."}},
           {"and so they do backwards",
            [](TDC& dc) { dc.MoveTo(4, 2), dc.LineTo(0, 0); },
            {".....", ".##..", "...##"}},
           {"rising", [](TDC& dc) { dc.MoveTo(0, 2), dc.LineTo(4, 0); }, {".....", "..##.", "##..."}},
           {"steep", [](TDC& dc) { dc.MoveTo(0, 0), dc.LineTo(1, 4); }, {"#.", "#.", ".#", ".#", ".."}},
           {"joined",
            [](TDC& dc) {
                const TPoint corner[] = {{0, 0}, {3, 0}, {3, 3}};
                dc.Polyline(corner, 3);
            },
            {"####", "...#", "...#", "...."}}});
}

TEST(Figures, WidePensPutADiscAtEveryPixel)
{
    const auto dot = [](int width) {
        return [=](TDC& dc) {
            const TPen pen(TColor::Black, width);
            dc.SelectObject(pen);
            dc.MoveTo(3, 3);
            dc.LineTo(3, 3);
        };
    };
    Check({{"2", dot(2), {"......", "......", "..##..", "..##..", "......", "......"}},
           {"3", dot(3), {"......", "......", "..###.", "..###.", "..###.", "......"}},
           {"5", dot(5), {".......", "..###..", ".#####.", ".#####.", ".#####.", "..###..", "......."}},
           {"both ends",
            [](TDC& dc) {
                const TPen pen(TColor::Black, 3);
                dc.SelectObject(pen);
                dc.MoveTo(2, 1);
                dc.LineTo(4, 1);
            },
            {".#####.", ".#####.", ".#####."}}});
}

TEST(Figures, PenStylesShowTheGroundInTheirGaps)
{
    const auto line = [](int style, int mode) {
        return [=](TDC& dc) {
            const TPen pen(TColor::Black, 1, style);
            dc.SelectObject(pen);
            dc.SetBkColor(TColor::LtRed);
            dc.SetBkMode(mode);
            dc.MoveTo(0, 0);
            dc.LineTo(12, 0);
        };
    };
    Check({{"dash", line(PS_DASH, OPAQUE), {"######rrr###."}},
           {"dot", line(PS_DOT, OPAQUE), {"#r#r#r#r#r#r."}},
           {"see-through", line(PS_DOT, TRANSPARENT), {"#.#.#.#.#.#.."}},
           {"null", line(PS_NULL, OPAQUE), {"............."}}});

    // A curve of many short lines is dotted like one long line.
    TPicture whole(30, 1);
    TPicture pieces(30, 1);
    const TPen dotted(TColor::Black, 1, PS_DOT);
    whole.dc.SelectObject(dotted);
    pieces.dc.SelectObject(dotted);
    whole.dc.LineTo(30, 0);
    for (int x = 1; x <= 30; ++x)
        pieces.dc.LineTo(x, 0);
    EXPECT_EQ(whole.Rows(), pieces.Rows());
}

TEST(Figures, RectanglesAndEllipses)
{
    const auto with = [](TPen pen, TBrush brush, auto draw) {
        return [=](TDC& dc) {
            dc.SelectObject(pen);
            dc.SelectObject(brush);
            draw(dc);
        };
    };
    const TPen black(TColor::Black);
    const TPen noPen = TPen::Stock(NULL_PEN);
    const TBrush red(TColor::LtRed);
    const TBrush noBrush = TBrush::Stock(NULL_BRUSH);
    const auto box = [](TDC& dc) { dc.Rectangle(4, 3, 0, 0); };
    const auto ball = [](TDC& dc) { dc.SetViewportOrg({4, 4}), dc.Ellipse(-4, -4, 5, 5); };
    Check({{"reversed edges", with(black, red, box), {"####.", "#rr#.", "####.", "....."}},
           {"null pen", with(noPen, red, box), {".....", ".rr..", ".....", "....."}},
           {"null brush", with(black, noBrush, box), {"####.", "#..#.", "####.", "....."}},
           {"no width",
            with(black, red, [](TDC& dc) { dc.Rectangle(1, 0, 1, 2), dc.Ellipse(0, 1, 2, 1); }),
            {"..", ".."}},
           {"FillRect ignores the pen and reversed edges",
            [=](TDC& dc) {
                dc.FillRect({0, 0, 2, 1}, red), dc.FillRect({3, 1, 1, 0}, red);
            },
            {"rr..", "...."}},
           {"FrameRect",
            [=](TDC& dc) {
                dc.FrameRect({0, 0, 4, 3}, red);
            },
            {"rrrr.", "r..r.", "rrrr."}},
           {"ball",
            with(black, red, ball),
            {"..#####..", ".#rrrrr#.", "#rrrrrrr#", "#rrrrrrr#", "#rrrrrrr#", "#rrrrrrr#", "#rrrrrrr#",
             ".#rrrrr#.", "..#####.."}},
           {"dot", [](TDC& dc) { dc.Ellipse(1, 0, 3, 2); }, {".##.", ".##.", "...."}},
           {"inside frame",
            with(TPen(TColor::Black, 2, PS_INSIDEFRAME), red, [](TDC& dc) { dc.Rectangle(0, 0, 6, 5); }),
            {"######.", "######.", "##rr##.", "######.", "######."}}});
}

TEST(Figures, PolygonsLeaveNoGapAndShareNoPixel)
{
    Check({{"left and top in",
            [](TDC& dc) {
                const TPoint square[] = {{1, 1}, {4, 1}, {4, 3}, {1, 3}};
                dc.SelectObject(TPen::Stock(NULL_PEN));
                dc.SelectObject(TBrush(TColor::LtRed));
                dc.Polygon(square, 4);
            },
            {".....", ".rrr.", ".rrr.", "....."}},
           {"outline",
            [](TDC& dc) {
                const TPoint triangle[] = {{0, 0}, {4, 0}, {0, 4}};
                dc.SelectObject(TBrush(TColor::LtRed));
                dc.Polygon(triangle, 3);
            },
            {"#####", "#rr#.", "#r#..", "##...", "#...."}}});

    // A fan of triangles round a point turns every pixel of the square exactly once.
    TPicture fan(21, 21);
    fan.dc.SelectObject(TPen::Stock(NULL_PEN));
    fan.dc.SelectObject(TBrush(TColor::White));
    fan.dc.SetROP2(R2_XORPEN);
    const TPoint rim[] = {{0, 0}, {7, 0}, {21, 0}, {21, 13}, {21, 21}, {2, 21}, {0, 21}, {0, 5}, {0, 0}};
    for (int i = 0; i < 8; ++i) {
        const TPoint triangle[] = {{9, 11}, rim[i], rim[i + 1]};
        fan.dc.Polygon(triangle, 3);
    }
    EXPECT_EQ(fan.Rows(), std::vector<string>(21, string(21, '#')));

    // A star's middle is filled only when windings count.
    const TPoint star[] = {{10, 0}, {16, 20}, {0, 7}, {20, 7}, {4, 20}};
    for (const int mode : {ALTERNATE, WINDING}) {
        TPicture picture(21, 21);
        picture.dc.SelectObject(TBrush(TColor::LtRed));
        picture.dc.SetPolyFillMode(mode);
        picture.dc.Polygon(star, 5);
        EXPECT_EQ(picture.dc.GetPixel({10, 10}), mode == WINDING ? TColor::LtRed : TColor::White);
        EXPECT_EQ(picture.dc.GetPixel({10, 4}), TColor::LtRed);
    }
}

TEST(Figures, ArcsAreExactPartsOfTheOutline)
{
    for (const TRect& box :
         {TRect(3, 2, 36, 35), TRect(2, 2, 36, 22), TRect(0, 0, 9, 9), TRect(4, 4, 6, 6)}) {
        TPicture whole(40, 40);
        whole.dc.SelectObject(TBrush::Stock(NULL_BRUSH));
        whole.dc.Ellipse(box);

        // Directions only: the points may lie anywhere on their rays.
        const TPoint centre((box.left + box.right) / 2, (box.top + box.bottom) / 2);
        const TPoint rays[] = {{50, 0}, {3, -1}, {0, -2}, {-5, -7}, {-1, 0}, {-60, 60}, {1, 9}, {50, 0}};
        TPicture pieces(40, 40);
        pieces.dc.SetROP2(R2_XORPEN);
        pieces.dc.SelectObject(TPen(TColor::White));
        for (std::size_t i = 0; i + 1 < std::size(rays); ++i)
            pieces.dc.Arc(box, centre + rays[i], centre + rays[i + 1]);
        EXPECT_EQ(TRows{pieces.Rows()}, TRows{whole.Rows()});

        TPicture closed(40, 40);
        closed.dc.Arc(box, centre + right, centre + right);
        EXPECT_EQ(closed.Rows(), whole.Rows());
    }
    Check({{"counter-clockwise as seen",
            [](TDC& dc) {
                dc.Arc({0, 0, 7, 7}, {6, 3}, {0, 3});
            },
            {"..###..", ".#...#.", "#.....#", "......#", ".......", ".......", "......."}}});
}

TEST(Figures, ClippingChangesNoPixel)
{
    for (unsigned seed = 0; seed < 3000; ++seed) {
        TPicture whole(60, 50);
        DrawAnything(whole.dc, seed);
        TPicture tiles(60, 50);
        for (int y = 0; y < 50; y += 17) {
            for (int x = 0; x < 60; x += 13) {
                tiles.dc.SetClipRect({x, y, x + 13, y + 17});
                DrawAnything(tiles.dc, seed);
            }
        }
        ASSERT_EQ(TRows{tiles.Rows()}, TRows{whole.Rows()}) << "seed " << seed;
    }
}

TEST(Figures, DrawingTwiceInXorLeavesNothing)
{
    const std::vector<string> blank(50, string(60, '.'));
    for (unsigned seed = 0; seed < 500; ++seed) {
        TPicture picture(60, 50);
        picture.dc.SetROP2(R2_XORPEN);
        picture.dc.SetBkColor(TColor::LtRed);
        DrawAnything(picture.dc, seed);
        DrawAnything(picture.dc, seed);
        ASSERT_EQ(picture.Rows(), blank) << "seed " << seed;
    }
    TPicture picture(60, 50);
    for (int i = 0; i < 2; ++i) {
        picture.dc.DrawFocusRect({3, 3, 30, 20});
        picture.dc.InvertRect({5, 5, 9, 9});
        EXPECT_EQ(picture.Rows() == blank, i == 1);
    }
}

TEST(Figures, OverdrawingErases)
{
    std::mt19937 random(7);
    std::uniform_int_distribution place(-20, 70);
    for (int i = 0; i < 500; ++i) {
        const TPoint a(place(random), place(random));
        const TPoint b(place(random), place(random));
        // Back over the same pixels, and the next wider odd pen over thinner ones.
        for (const auto& [drawn, erasing] : {std::pair(1, 1), {1, 3}, {2, 3}, {3, 5}, {4, 5}}) {
            TPicture picture(50, 50);
            picture.dc.SelectObject(TPen(TColor::Black, drawn));
            picture.dc.MoveTo(a);
            picture.dc.LineTo(b);
            picture.dc.SelectObject(TPen(TColor::White, erasing));
            picture.dc.MoveTo(b);
            picture.dc.LineTo(a);
            picture.dc.SetPixel(a, TColor::White); // each direction leaves its own last pixel out
            ASSERT_EQ(TRows{picture.Rows()}, TRows{std::vector<string>(50, string(50, '.'))})
                << drawn << " under " << erasing << ", line " << i;
        }
    }
}

TEST(Figures, RasterOperationsFollowTheirTable)
{
    constexpr std::uint32_t pen = 0x00FF00FF;
    constexpr std::uint32_t ground = 0x0000FFFF;
    for (int mode = 1; mode <= 16; ++mode) {
        TPicture picture(2, 1);
        picture.dc.SetPixel({0, 0}, ColorOf(ground));
        picture.dc.SetROP2(mode);
        picture.dc.SelectObject(TPen(ColorOf(pen)));
        picture.dc.LineTo(1, 0);
        std::uint32_t expected = 0;
        for (int bit = 0; bit < 24; ++bit) {
            const int entry = 2 * (pen >> bit & 1) + (ground >> bit & 1);
            expected |= static_cast<std::uint32_t>((mode - 1) >> entry & 1) << bit;
        }
        EXPECT_EQ(picture.dc.GetPixel({0, 0}), ColorOf(expected)) << mode;
    }
}
