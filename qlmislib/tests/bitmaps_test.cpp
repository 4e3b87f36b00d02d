#include "qlmislib/bitmaps.h"
#include "winlib/draw/surface.h"
#include "winlib/testing.h"

#include <gtest/gtest.h>

TEST(Bitmaps, DrawnAndInverted)
{
    const TTestDesk desk;
    const std::unique_ptr<TBitmap> picture(MakeBitmap(TSize(4, 3), false));
    const std::unique_ptr<TBitmap> target(MakeBitmap(TSize(10, 10), false));
    {
        TMemoryDCx dc(picture.get(), TPoint(1, 1));
        dc.SetPixel(TPoint(0, 0), TColor::LtRed);
    }
    InvertBitmap(*picture);
    TMemoryDCx dc(target.get(), TPoint());
    DrawBitmap(dc, *picture, TPoint(5, 5));
    EXPECT_EQ(dc.GetPixel(TPoint(6, 6)), TColor::LtCyan);
    EXPECT_EQ(dc.GetPixel(TPoint(5, 5)), TColor::White);
    EXPECT_EQ(dc.GetPixel(TPoint(9, 5)), TColor::Black); // outside the picture
    InvertBitmap(*picture);
    DrawBitmap(dc, *picture, TPoint(0, 0));
    EXPECT_EQ(dc.GetPixel(TPoint(1, 1)), TColor::LtRed);
}

TEST(Bitmaps, MasksAreInverted)
{
    const TTestDesk desk;
    const std::unique_ptr<TBitmap> mask(MakeBitmap(TSize(2, 1), true));
    TMemoryDCx dc(mask.get(), TPoint());
    dc.SetPixel(TPoint(1, 0), TColor::White);
    InvertBitmap(*mask);
    EXPECT_EQ(dc.GetPixel(TPoint(0, 0)), TColor::White);
    EXPECT_EQ(dc.GetPixel(TPoint(1, 0)), TColor::Black);
}

TEST(Bitmaps, AMissingOneIsTold)
{
    TTestDesk desk;
    string text;
    desk.WorkDialog([&](TDialog& box) {
        text = box.ControlWithId(101)->GetCaption();
        box.Destroy(IDOK);
    });
    EXPECT_EQ(LoadBitmapSize(77, GetCursorsModule()), TSize(1, 1));
    EXPECT_EQ(text, "Can't load a bitmap from resource #77\nat module qlmislib.dll");
}

TEST(Bitmaps, SharedCursors)
{
    const std::pair<int, TPoint> cursors[] = {
        {26000, {6, 21}}, {26001, {6, 21}}, {26002, {2, 14}}, {26003, {2, 14}}};
    for (const auto& [id, hotSpot] : cursors) {
        const auto cursor = LoadCursorImage(*GetCursorsModule(), id);
        ASSERT_TRUE(cursor) << id;
        EXPECT_EQ(cursor->hotSpot, hotSpot) << id;
        EXPECT_EQ(cursor->surface->Bounds(), TRect(0, 0, 32, 32)) << id;
    }
}
