#include "winlib/draw/tests/picture.h"

#include <gtest/gtest.h>

#include <random>

TEST(Context, StartsAsPromised)
{
    TPicture picture(30, 20);
    picture.dc.Rectangle(0, 0, 4, 3);
    EXPECT_EQ(picture.dc.GetPixel({0, 0}), TColor::Black);
    EXPECT_EQ(picture.dc.GetPixel({1, 1}), TColor::White);
    EXPECT_EQ(picture.dc.GetTextExtent("x").cy, 16);
    EXPECT_EQ(picture.dc.GetTextAscent(), 13);
    EXPECT_EQ(picture.dc.GetTextColor(), TColor::Black);
    EXPECT_EQ(picture.dc.GetBkColor(), TColor::White);
    EXPECT_EQ(picture.dc.GetBkMode(), OPAQUE);
    EXPECT_EQ(picture.dc.GetTextAlign(), 0u);
}

TEST(Context, WrappersShareAStateAndSelectTheirOwnBack)
{
    const TPen red(TColor::LtRed);
    const TPen green(TColor::LtGreen);
    TPicture picture(4, 1);
    TMemoryDC& outer = picture.dc;
    outer.SelectObject(red);
    {
        TDC inner(outer.GetHDC());
        EXPECT_EQ(inner.GetHDC(), outer.GetHDC());
        inner.SelectObject(green);
        inner.SelectObject(TPen(TColor::LtBlue)); // lives as long as it is selected
        inner.LineTo(1, 0);
    }
    outer.LineTo(2, 0); // the position is shared, the pen red again
    outer.RestorePen();
    outer.LineTo(3, 0);
    EXPECT_EQ(picture.Rows(), std::vector<string>{"br#."});

    HDC dead;
    {
        TMemoryDC gone;
        dead = gone.GetHDC();
    }
    TDC late(dead);
    late.LineTo(5, 5);
    EXPECT_EQ(late.GetPixel({0, 0}), TColor(0xFFFFFFFF));
}

TEST(Context, HandlesFindTheirObjectWhileItLives)
{
    HBRUSH handle;
    TPicture picture(1, 1);
    {
        const TBrush red(TColor::LtRed);
        handle = red.GetHandle();
        picture.dc.FillRect({0, 0, 1, 1}, TBrush(handle));
        EXPECT_EQ(picture.dc.GetPixel({0, 0}), TColor::LtRed);
    }
    picture.dc.FillRect({0, 0, 1, 1}, TBrush(TColor::LtBlue));
    picture.dc.FillRect({0, 0, 1, 1}, TBrush(handle));
    EXPECT_EQ(picture.dc.GetPixel({0, 0}), TColor::LtBlue);
}

// What is drawn for a window that is gone, or before a bitmap is selected.
TEST(Context, WithoutASurfaceDrawingIsDropped)
{
    const TRect around(-9, -9, 9, 9);
    const TPoint corners[] = {{-9, -9}, {9, -9}, {0, 9}};
    for (int width : {1, 3}) {
        TMemoryDC dc;
        dc.SelectObject(TPen(TColor::LtRed, width));
        dc.MoveTo(-9, -9);
        dc.LineTo(9, 9);
        dc.Polygon(corners, 3);
        dc.Rectangle(around);
        dc.Ellipse(around);
        dc.Arc(around, {9, 0}, {0, 9});
        dc.Pie(around, {9, 0}, {0, 9});
        dc.FillRect(around, TBrush(TColor::LtRed));
        dc.FrameRect(around, TBrush(TColor::LtRed));
        dc.InvertRect(around);
        dc.DrawFocusRect(around);
        dc.SetPixel({0, 0}, TColor::LtRed);
        dc.TextOut(-9, -9, "Text");
        dc.BitBlt(around, TPicture(9, 9).dc, {0, 0});
        TPicture(9, 9).dc.BitBlt(around, dc, {0, 0});
        EXPECT_EQ(dc.GetPixel({0, 0}), TColor(0xFFFFFFFFu));
    }
}

TEST(Context, OriginsMoveDrawingButNotTheClipRegion)
{
    TPicture picture(6, 1);
    TDC& dc = picture.dc;
    const TBrush black(TColor::Black);
    dc.SetClipRect({1, 0, 4, 1});
    EXPECT_EQ(dc.SetViewportOrg({2, 0}), TPoint(0, 0));
    EXPECT_EQ(dc.GetClipBox(), TRect(-1, 0, 2, 1));
    dc.FillRect({-9, 0, 9, 1}, black);
    EXPECT_EQ(picture.Rows()[0], ".###..");

    const int saved = dc.SaveDC();
    dc.ClearClipRegion();
    dc.SetWindowOrg({7, 0}); // pixel = logical − window origin + viewport origin
    dc.SetPixel({10, 0}, TColor::LtRed);
    EXPECT_EQ(picture.Rows()[0], ".###.r");
    dc.RestoreDC(saved);
    EXPECT_EQ(dc.GetClipBox(), TRect(-1, 0, 2, 1));

    dc.ExcludeClipRect({0, 0, 1, 1});
    dc.FillRect({-9, 0, 9, 1}, TBrush(TColor::LtGreen));
    EXPECT_EQ(picture.Rows()[0], ".g#g.r");
    dc.IntersectClipRect({1, 0, 9, 1});
    dc.FillRect({-9, 0, 9, 1}, TBrush(TColor::LtBlue));
    EXPECT_EQ(picture.Rows()[0], ".g#b.r");
}

TEST(Context, EverySettingHoldsFromTheNextFigureOn)
{
    TPicture picture(12, 3);
    TDC& dc = picture.dc;
    const auto rowAfter = [&](int x) {
        dc.Rectangle(x, 0, x + 3, 3);
        return picture.Rows()[1];
    };
    EXPECT_EQ(rowAfter(0), "#.#.........");
    dc.SelectObject(TBrush(TColor::LtBlue));
    EXPECT_EQ(rowAfter(0), "#b#.........");
    const int saved = dc.SaveDC();
    dc.SetViewportOrg({2, 0});
    EXPECT_EQ(rowAfter(0), "#b#b#.......");
    dc.SetWindowOrg({-2, 0});
    dc.SelectObject(TPen(TColor::LtRed));
    EXPECT_EQ(rowAfter(0), "#b#brbr.....");
    dc.SelectObject(TPen::Stock(NULL_PEN));
    EXPECT_EQ(rowAfter(2), "#b#brbrb....");
    dc.SetROP2(R2_XORPEN);
    EXPECT_EQ(rowAfter(2), "#b#brbr#....");
    dc.SetROP2(R2_COPYPEN);
    dc.IntersectClipRect({0, 0, 3, 3});
    EXPECT_EQ(rowAfter(2), "#b#brbr#....");
    dc.ExcludeClipRect({0, 0, 1, 1});
    dc.RestoreBrush();
    EXPECT_EQ(rowAfter(0), "#b#br.r#....");
    dc.RestoreDC(saved);
    EXPECT_EQ(rowAfter(9), "#b#br.r#.#b#");
}

TEST(Context, PatternsAreAnchoredToTheSurface)
{
    TPicture picture(8, 2);
    picture.dc.SelectObject(THatch8x8Brush(THatch8x8Brush::Hatch11F1, TColor::Black, TColor::LtRed));
    picture.dc.SetViewportOrg({3, 0});
    picture.dc.PatBlt({-3, 0, 0, 2});
    picture.dc.PatBlt({0, 0, 3, 2});
    EXPECT_EQ(picture.Rows(), (std::vector<string>{"#r#r#r..", "r#r#r#.."}));

    TPicture hatched(8, 3);
    hatched.dc.SetBkMode(TRANSPARENT);
    hatched.dc.FillRect({0, 0, 8, 3}, TBrush(TColor::Black, HS_FDIAGONAL));
    EXPECT_EQ(hatched.Rows(), (std::vector<string>{"#.......", ".#......", "..#....."}));
}

TEST(Blits, EveryOperationFollowsItsTable)
{
    constexpr std::uint32_t pattern = 0x0F0F0F;
    constexpr std::uint32_t source = 0x333333;
    constexpr std::uint32_t ground = 0x555555;
    TPicture from(1, 1);
    from.dc.SetPixel({0, 0}, ColorOf(source));
    for (std::uint32_t table = 0; table < 256; ++table) {
        std::uint32_t expected = 0;
        for (int bit = 0; bit < 24; ++bit) {
            const int entry = 4 * (pattern >> bit & 1) + 2 * (source >> bit & 1) + (ground >> bit & 1);
            expected |= (table >> entry & 1) << bit;
        }
        TPicture to(1, 1);
        to.dc.SelectObject(TBrush(ColorOf(pattern)));
        to.dc.SetPixel({0, 0}, ColorOf(ground));
        to.dc.BitBlt(0, 0, 1, 1, from.dc, 0, 0, table << 16);
        EXPECT_EQ(to.dc.GetPixel({0, 0}), ColorOf(expected)) << table;
    }
}

TEST(Blits, OverlappingCopiesAndEdges)
{
    const auto numbered = [](TPicture& picture) {
        std::mt19937 random(3);
        for (int y = 0; y < 12; ++y)
            for (int x = 0; x < 12; ++x)
                picture.dc.SetPixel({x, y}, TColor(static_cast<std::uint32_t>(random() & 0xFFFFFF)));
    };
    for (const TPoint& shift :
         {TPoint(2, 0), TPoint(-2, 0), TPoint(0, 3), TPoint(0, -3), TPoint(1, 1), TPoint(-3, 2)}) {
        for (const bool holed : {false, true}) {
            TPicture scrolled(12, 12);
            TPicture before(12, 12);
            numbered(scrolled);
            numbered(before);
            const TRect hole(5, 5, 7, 8);
            if (holed)
                scrolled.dc.ExcludeClipRect(hole);
            scrolled.dc.BitBlt(TRect(shift, TSize(12, 12)), scrolled.dc, {0, 0});
            for (int y = 0; y < 12; ++y) {
                for (int x = 0; x < 12; ++x) {
                    const TPoint from(x - shift.x, y - shift.y);
                    const bool stays =
                        !TRect(0, 0, 12, 12).Contains(from) || (holed && hole.Contains({x, y}));
                    ASSERT_EQ(scrolled.dc.GetPixel({x, y}), before.dc.GetPixel(stays ? TPoint(x, y) : from));
                }
            }
        }
    }
}

TEST(Blits, MasksPaintTransparentPictures)
{
    // The picture's white becomes 1 in the mask and black in the picture.
    TPicture picture(4, 1);
    picture.dc.SetPixel({1, 0}, TColor::LtRed);
    picture.dc.SetPixel({2, 0}, TColor::LtBlue);
    TBitmap mask(TSize(4, 1), true);
    TMemoryDC maskDC;
    maskDC.SelectObject(mask);
    picture.dc.SetBkColor(TColor::White);
    maskDC.BitBlt(0, 0, 4, 1, picture.dc, 0, 0);
    picture.dc.SetTextColor(TColor::Black);
    constexpr std::uint32_t targetAndNotSource = 0x00220326;
    picture.dc.BitBlt(0, 0, 4, 1, maskDC, 0, 0, targetAndNotSource);
    EXPECT_EQ(picture.Rows()[0], "#rb#");
    EXPECT_EQ(maskDC.GetPixel({0, 0}), TColor::White);
    EXPECT_EQ(maskDC.GetPixel({1, 0}), TColor::Black);

    TPicture ground(6, 1);
    ground.dc.FillRect({0, 0, 6, 1}, TBrush(TColor::LtGreen));
    ground.dc.BitBlt(1, 0, 4, 1, maskDC, 0, 0, SRCAND);
    ground.dc.BitBlt(1, 0, 4, 1, picture.dc, 0, 0, SRCPAINT);
    EXPECT_EQ(ground.Rows()[0], "ggrbgg");

    // 0 takes the text colour, 1 the background colour.
    ground.dc.SetTextColor(TColor::LtCyan);
    ground.dc.SetBkColor(TColor::LtYellow);
    ground.dc.BitBlt(0, 0, 4, 1, maskDC, 0, 0);
    EXPECT_EQ(ground.Rows()[0], "yccygg");

    maskDC.BitBlt(0, 0, 4, 1, maskDC, 0, 0, NOTSRCCOPY);
    EXPECT_EQ(maskDC.GetPixel({0, 0}), TColor::Black);
}

TEST(Blits, StretchingTakesTheNearestPixels)
{
    TPicture small(3, 1);
    small.dc.SetPixel({0, 0}, TColor::LtRed);
    small.dc.SetPixel({2, 0}, TColor::LtBlue);
    TPicture wide(8, 2);
    wide.dc.StretchBlt({1, 0, 7, 2}, small.dc, {0, 0, 3, 1});
    EXPECT_EQ(wide.Rows(), (std::vector<string>{".rr..bb.", ".rr..bb."}));
    TPicture mirrored(6, 1);
    mirrored.dc.StretchBlt({6, 0, 0, 1}, small.dc, {0, 0, 3, 1});
    EXPECT_EQ(mirrored.Rows()[0], "bb..rr");
    TPicture tiny(2, 1);
    tiny.dc.StretchBlt({0, 0, 1, 1}, small.dc, {1, 0, 3, 1});
    EXPECT_EQ(tiny.Rows()[0], "b.");
}

TEST(Surface, ChangesAreCoveredAndSizesKeepThePicture)
{
    std::mt19937 random(5);
    std::uniform_int_distribution place(-20, 320);
    TBitmap bitmap(TSize(300, 300));
    TSurface& surface = *bitmap.Surface();
    TMemoryDC dc;
    dc.SelectObject(bitmap);
    dc.SelectObject(TPen(TColor::White));
    for (int i = 0; i < 100; ++i) {
        surface.ClearChanged();
        const TBitmap before(bitmap);
        for (int line = 0; line < 12; ++line) {
            dc.MoveTo(place(random), place(random));
            dc.LineTo(dc.GetCurrentPosition() + TPoint(place(random) / 9, place(random) / 9));
        }
        EXPECT_LE(surface.Changed().size(), 8u);
        for (int y = 0; y < 300; ++y) {
            for (int x = 0; x < 300; ++x) {
                if (surface.Row(y)[x] == before.Surface()->Row(y)[x])
                    continue;
                ASSERT_TRUE(
                    std::any_of(surface.Changed().begin(), surface.Changed().end(), [&](const TRect& r) {
                        return r.Contains({x, y});
                    }));
            }
        }
    }

    dc.FillRect({0, 0, 300, 300}, TBrush(TColor::White));
    for (const TSize& size : {TSize(200, 100), TSize(310, 120), TSize(500, 400)})
        surface.Resize(size);
    EXPECT_EQ(dc.GetPixel({199, 99}), TColor::White);
    EXPECT_EQ(dc.GetPixel({200, 99}), TColor::Black);
    EXPECT_EQ(dc.GetPixel({199, 100}), TColor::Black);
    EXPECT_EQ(dc.GetPixel({499, 399}), TColor::Black); // the context follows the size
}
