#include "gliv/core/bitmaps.h"
#include "winlib/draw/tests/picture.h"

#include <gtest/gtest.h>

// Small pictures are written as rows of letters, see TPicture.

namespace
{

TBitmap BitmapOf(const std::vector<string>& rows)
{
    TBitmap bitmap(TSize(static_cast<int>(rows[0].size()), static_cast<int>(rows.size())));
    TMemoryDC dc;
    dc.SelectObject(bitmap);
    for (int y = 0; y < bitmap.Height(); ++y)
        for (int x = 0; x < bitmap.Width(); ++x)
            dc.SetPixel({x, y}, LetterColor(rows[y][x]));
    return bitmap;
}

TRows Rows(const TPicture& picture)
{
    return {picture.Rows()};
}

} // namespace

TEST(Bitmaps, TheHotSpotLandsOnTheDrawingPoint)
{
    TBmp bmp(BitmapOf({"rgb", "cmy"}));
    bmp.hotSpot = {1, 1};
    EXPECT_EQ(bmp.GetBounds({100, 100}), TRect(99, 99, 102, 101));
    TPicture picture(6, 5);
    bmp.Draw(picture.dc, {2, 2});
    bmp.Draw(picture.dc, {4, 4}, {0, -1, 2, 0}); // a part, counted from the hot spot
    EXPECT_EQ(Rows(picture), (TRows{{"......", ".rgb..", ".cmy..", "....gb", "......"}}));

    const TBmp copy(bmp);
    bmp.CaptureDC().SetPixel({0, 0}, TColor::Black);
    bmp.ReleaseDC();
    bmp.Draw(picture.dc, {1, 1});
    copy.Draw(picture.dc, {4, 1});
    EXPECT_EQ(Rows(picture), (TRows{{"rgbrgb", "c#ycmy", ".cmy..", "....gb", "......"}}));

    bmp.GetImage(picture.dc, {4, 3});
    bmp.Draw(picture.dc, {1, 4});
    EXPECT_EQ(Rows(picture), (TRows{{"rgbrgb", "c#ycmy", ".cmy..", "y...gb", ".gb..."}}));
}

TEST(Bitmaps, GrayPicturesAreACheckerboard)
{
    TBmp bmp(BitmapOf({"rrr#", "rrr#", "rrr#"}));
    bmp.hotSpot = {1, 1};
    TPicture picture(4, 3);
    TGrayBmp(bmp).Draw(picture.dc, {1, 1});
    const std::vector<string> rows = picture.Rows();
    for (int y = 0; y < 3; ++y)
        for (int x = 0; x < 4; ++x)
            EXPECT_EQ(rows[y][x], (x + y) % 2 == (rows[0][0] == 'l' ? 0 : 1) ? 'l' : x < 3 ? 'r' : '#');
}

TEST(Bitmaps, AWindowIsScrolledOverAPicture)
{
    TScrollBmp bmp(BitmapOf({"rgbcm", "gbcmy"}));
    TPicture whole(5, 2);
    bmp.Draw(whole.dc, {});
    EXPECT_EQ(Rows(whole), (TRows{{"rgbcm", "gbcmy"}}));

    bmp.viewSize = {2, 1};
    const struct {
        TPoint wanted, origin;
    } cases[] = {{{1, 1}, {1, 1}}, {{3, 0}, {3, 0}}, {{4, 0}, {3, 1}}, {{-1, 1}, {0, 0}}, {{0, 2}, {3, 1}}};
    for (const auto& c : cases) {
        bmp.SetZoomOrg(c.wanted.x, c.wanted.y);
        EXPECT_EQ(bmp.viewOrigin, c.origin);
    }
    bmp.SetZoomOrg(2, 0);
    TPicture part(4, 2);
    bmp.Draw(part.dc, {1, 0});
    EXPECT_EQ(Rows(part), (TRows{{".bc.", "...."}}));
}

TEST(Bitmaps, TheTransparentColourShowsTheGround)
{
    TTranBmp bmp(BitmapOf({".r.", "r#r"}), TColor::White);
    bmp.hotSpot = {1, 0};
    TPicture picture(5, 3);
    picture.dc.FillRect({0, 0, 5, 3}, TBrush(TColor::LtGreen));
    bmp.Draw(picture.dc, {2, 1});
    EXPECT_EQ(Rows(picture), (TRows{{"ggggg", "ggrgg", "gr#rg"}}));
    EXPECT_TRUE(bmp.IsOpaque({0, 1}));
    EXPECT_FALSE(bmp.IsOpaque({1, 0}));
    EXPECT_FALSE(bmp.IsOpaque({2, 1})) << "outside";
}

namespace
{

class TCountingSprite : public TExSpriteOnBitmap
{
public:
    using TExSpriteOnBitmap::TExSpriteOnBitmap;
    void RestoreBackground(TDC& dc, const TRect& r) override
    {
        ++restored;
        TExSpriteOnBitmap::RestoreBackground(dc, r);
    }
    int restored = 0;
};

} // namespace

// Whatever way a sprite takes, near and far, with the context's origin moving or not, it stands where it was
// drawn last and all else is as before.
TEST(Bitmaps, SpritesLeaveNoTrace)
{
    TBitmap ground = BitmapOf({"rgbcmyrgbcmy", "gbcmyrgbcmyr", "bcmyrgbcmyrg", "cmyrgbcmyrgb", "myrgbcmyrgbc",
                               "yrgbcmyrgbcm", "rgbcmyrgbcmy", "gbcmyrgbcmyr"});
    TPicture picture(12, 8);
    DrawBitmap(picture.dc, ground, {});
    TCountingSprite sprite(BitmapOf({"#.#", ".#.", "#.#"}), TColor::White);
    sprite.hotSpot = {1, 1};
    sprite.background = &ground;

    const struct {
        TPoint at, origin;
    } way[] = {{{2, 2}, {0, 0}}, {{3, 2}, {0, 0}},  {{3, 3}, {0, 0}},  {{5, 4}, {0, 0}},
               {{9, 2}, {0, 0}}, {{8, 1}, {1, 1}},  {{-1, 0}, {4, 3}}, {{-1, 1}, {4, 3}},
               {{0, 0}, {0, 0}}, {{11, 7}, {0, 0}}, {{10, 7}, {0, 0}}};
    for (const auto& step : way) {
        picture.dc.SetViewportOrg(step.origin);
        sprite.Move(picture.dc, step.at);
        picture.dc.SetViewportOrg({});
        TPicture expected(12, 8);
        DrawBitmap(expected.dc, ground, {});
        sprite.Draw(expected.dc, step.at + step.origin);
        ASSERT_EQ(Rows(picture), Rows(expected)) << "at " << step.at.x << ", " << step.at.y;
    }
    const int restored = sprite.restored;
    picture.dc.SetViewportOrg({3, 3});
    sprite.Hide(picture.dc);
    sprite.Hide(picture.dc);
    EXPECT_EQ(sprite.restored, restored + 1);
    TPicture expected(12, 8);
    DrawBitmap(expected.dc, ground, {});
    EXPECT_EQ(Rows(picture), Rows(expected));
}

TEST(Bitmaps, SpritesOnPaper)
{
    TExSpriteOnPaper sprite(BitmapOf({"r."}), TColor::White);
    sprite.paper = TColor::LtYellow;
    TPicture picture(5, 1);
    sprite.Move(picture.dc, {0, 0});
    sprite.Move(picture.dc, {1, 0});
    EXPECT_EQ(Rows(picture), TRows{{"yry.."}});
    sprite.Move(picture.dc, {3, 0});
    EXPECT_EQ(Rows(picture), TRows{{"yyyr."}});
}
