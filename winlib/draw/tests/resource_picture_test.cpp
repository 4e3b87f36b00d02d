#include "winlib/draw/dib.h"
#include "winlib/draw/tests/picture.h"
#include "winlib/modules/module.h"
#include "winlib/values/files.h"

#include <gtest/gtest.h>

#include <random>

namespace
{

using TBytes = std::vector<std::uint8_t>;

void Add(TBytes& bytes, std::uint32_t value, int count = 4)
{
    for (int i = 0; i < count; ++i)
        bytes.push_back(static_cast<std::uint8_t>(value >> 8 * i));
}

// Five columns and two rows; pixel (x, y) has the colour 0x010203 · (x + 5·y), or its lowest bit.
TBytes Picture(int bits, bool fromTop, bool icon = false)
{
    constexpr int width = 5;
    constexpr int height = 2;
    TBytes bytes;
    Add(bytes, 40);
    Add(bytes, width);
    Add(bytes, (icon ? 2 : 1) * (fromTop ? -height : height));
    Add(bytes, 1, 2);
    Add(bytes, bits, 2);
    bytes.resize(40);
    for (int i = 0; bits <= 8 && i < 1 << bits; ++i)
        Add(bytes, 0x010203 * i);
    for (int row = 0; row < height; ++row) {
        const int y = fromTop ? row : height - 1 - row;
        TBytes line(((width * bits + 31) / 32) * 4);
        for (int x = 0; x < width; ++x) {
            const int number = (x + width * y) & (bits == 1 ? 1 : 0xFF);
            if (bits <= 8) {
                line[x * bits / 8] |= static_cast<std::uint8_t>(number << (8 - bits - x * bits % 8));
            } else {
                for (int i = 0; i < 3; ++i)
                    line[x * bits / 8 + i] = static_cast<std::uint8_t>(0x010203 * number >> 8 * i);
            }
        }
        bytes.insert(bytes.end(), line.begin(), line.end());
    }
    if (icon)
        bytes.insert(bytes.end(),
                     {0x80, 0, 0, 0, 0, 0, 0, 0}); // the first column of the lower row is transparent
    return bytes;
}

// Everything a picture answers, so that the sanitizers see every byte it reads.
std::uint64_t SumOf(const TDib& dib)
{
    std::uint64_t sum = 0;
    for (int y = 0; y < dib.Size().cy; ++y)
        for (int x = 0; x < dib.Size().cx; ++x)
            sum += dib.Pixel(x, y) + dib.IsMasked(x, y);
    return sum;
}

} // namespace

TEST(ResourcePictures, AllDepthsAndBothDirections)
{
    for (const int bits : {1, 4, 8, 24, 32}) {
        for (const bool fromTop : {false, true}) {
            const TBytes bytes = Picture(bits, fromTop);
            const auto dib = TDib::Read(bytes);
            ASSERT_TRUE(dib) << bits;
            EXPECT_EQ(dib->Size(), TSize(5, 2));
            for (int y = 0; y < 2; ++y)
                for (int x = 0; x < 5; ++x)
                    EXPECT_EQ(dib->Pixel(x, y), 0x010203u * ((x + 5 * y) & (bits == 1 ? 1 : 0xFF)))
                        << bits << " bits at " << x << ", " << y;
        }
    }
}

TEST(ResourcePictures, DamagedOnesAreRefused)
{
    std::mt19937 random(11);
    for (const int bits : {1, 4, 8, 24, 32}) {
        for (const bool icon : {false, true}) {
            const auto kind = icon ? TDib::TKind::Icon : TDib::TKind::Bitmap;
            const TBytes whole = Picture(bits, false, icon);
            ASSERT_TRUE(TDib::Read(whole, kind));
            const std::size_t maskless = whole.size() - 8;
            for (std::size_t length = 0; length < whole.size(); ++length) {
                const TBytes cut(whole.begin(), whole.begin() + static_cast<std::ptrdiff_t>(length));
                const bool enough =
                    icon && bits == 32 && length >= maskless; // opacity may stand for the mask
                EXPECT_EQ(TDib::Read(cut, kind).has_value(), enough) << bits << ": " << length;
            }
            for (int i = 0; i < 3000; ++i) {
                TBytes damaged = whole;
                for (int change = 0; change < 3; ++change)
                    damaged[random() % 40] = static_cast<std::uint8_t>(random());
                if (const auto dib = TDib::Read(damaged, kind))
                    SumOf(*dib);
            }
        }
    }
    TBytes packed = Picture(8, false);
    packed[16] = 1;
    EXPECT_FALSE(TDib::Read(packed));
}

TEST(ResourcePictures, IconsAreTransparentWhereTheirMaskIs)
{
    const auto icon = TIcon::FromImage(Picture(24, false, true));
    ASSERT_TRUE(icon);
    EXPECT_EQ(icon->Size(), TSize(5, 2));
    EXPECT_EQ(icon->Surface()->Row(1)[0], 0u);
    EXPECT_EQ(icon->Surface()->Row(1)[1], 0xFF000000u | 0x010203 * 6);
    EXPECT_EQ(icon->Surface()->Row(0)[0], 0xFF000000u);
    EXPECT_FALSE(TIcon::FromImage({}));

    TBytes translucent = Picture(32, false, true);
    translucent[40 + 3] = 0x80; // the first pixel of the lower row
    EXPECT_EQ(TIcon::FromImage(translucent)->Surface()->Row(1)[0], 0x80000000u | 0x010203 * 5);
    for (const int id : {IDI_HAND, IDI_QUESTION, IDI_EXCLAMATION, IDI_ASTERISK})
        EXPECT_EQ(TIcon::System(id).Size(), TSize(32, 32));
}

TEST(ResourcePictures, ModulesGiveMasksCursorsAndIcons)
{
    const TModule module(GetStartDirectory() + "Data/sample_module.sim", false);
    const TBitmap mask(module, 501, true);
    EXPECT_TRUE(mask.IsMonochrome());
    const std::vector<string> thumb = {"...#...", "..###..", ".#####.", "#######", "#######", "#######"};
    TPicture shown(7, 6);
    TMemoryDC maskDC;
    maskDC.SelectObject(mask);
    shown.dc.BitBlt(0, 0, 7, 6, maskDC, 0, 0);
    EXPECT_EQ(TRows{shown.Rows()}, TRows{thumb});
    TPicture coloured(7, 6);
    TMemoryDC colourDC;
    const TBitmap converted(module, 501);
    colourDC.SelectObject(converted);
    coloured.dc.BitBlt(0, 0, 7, 6, colourDC, 0, 0);
    EXPECT_EQ(TRows{coloured.Rows()}, TRows{thumb});

    const auto cursor = LoadCursorImage(module, 502);
    ASSERT_TRUE(cursor);
    EXPECT_EQ(cursor->hotSpot, TPoint(0, 0));
    EXPECT_EQ(cursor->surface->Row(0)[0], 0xFF000000u);
    EXPECT_EQ(cursor->surface->Row(1)[1], 0xFFFFFFFFu);
    EXPECT_EQ(cursor->surface->Row(0)[2] >> 24, 0u);

    // What isn't there: one black pixel, no cursor, the question mark.
    EXPECT_EQ(TBitmap(module, 9999).Size(), TSize(1, 1));
    EXPECT_FALSE(LoadCursorImage(module, 9999));
    EXPECT_EQ(TIcon(module, 9999).Surface(), TIcon::System(IDI_QUESTION).Surface());
}
