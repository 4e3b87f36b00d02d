#include "winlib/draw/tests/picture.h"

#include <gtest/gtest.h>

namespace
{

const string text = "Длина волны λ ≈ 0.5 мкм";

std::vector<string> Drawn(const std::function<void(TDC&)>& draw)
{
    TPicture picture(260, 40);
    draw(picture.dc);
    return picture.Rows();
}

} // namespace

TEST(Text, FontsHaveTheCellsThatPicturesWereLaidOutFor)
{
    struct TSize {
        int height, cell, ascent;
    };
    for (const auto& [height, cell, ascent] :
         {TSize{16, 16, 13}, {14, 14, 11}, {13, 13, 10}, {12, 12, 10}, {11, 11, 9}, {8, 8, 7}, {-8, 10, 8}}) {
        const TFont font("Arial", height);
        EXPECT_EQ(font.CellHeight(), cell) << height;
        EXPECT_EQ(font.Ascent(), ascent) << height;
    }
    EXPECT_GT(TFont("Arial", 16, 600).TextWidth(text), TFont("Arial", 16, 599).TextWidth(text));
    EXPECT_GT(TFont("Arial", 1'000'000).CellHeight(), 0);
    EXPECT_GT(TFont(nullptr, 0).CellHeight(), 0);
}

TEST(Text, SymbolFacesShowGreek)
{
    const TFont symbols("QLMIS symbol", 16);
    const auto draw = [&](const char* shown) {
        return Drawn([&](TDC& dc) {
            dc.SelectObject(symbols);
            dc.TextOut(0, 0, shown);
        });
    };
    EXPECT_EQ(draw("lDw»іћ1"), draw("λΔω≈≥ħ1"));
    EXPECT_NE(draw("l"), draw("m"));
}

TEST(Text, PiecesAreAsWideAsTheWhole)
{
    const auto whole = Drawn([](TDC& dc) { dc.TextOut(5, 3, text); });
    const auto pieces = Drawn([](TDC& dc) {
        dc.SetTextAlign(TA_UPDATECP);
        dc.SetBkMode(TRANSPARENT); // ink may reach into the neighbour's cell
        dc.MoveTo(5, 3);
        for (std::size_t at = 0; at < text.size();) {
            const std::size_t from = at;
            NextChar(text, at);
            dc.TextOut(99, 99, text.substr(from, at - from)); // the point is ignored
        }
        EXPECT_EQ(dc.GetCurrentPosition(), TPoint(5 + dc.GetTextExtent(text).cx, 3));
    });
    EXPECT_EQ(TRows{whole}, TRows{pieces});
}

TEST(Text, AlignmentMovesTextAndPosition)
{
    const int width = TPicture(1, 1).dc.GetTextExtent(text).cx;
    const auto plain = Drawn([](TDC& dc) { dc.TextOut(20, 10, text); });
    struct TAlign {
        uint align;
        TPoint at;
        int step;
    };
    for (const auto& [align, at, step] : {TAlign{TA_RIGHT, {20 + width, 10}, -width},
                                          {TA_CENTER, {20 + width / 2, 10}, 0},
                                          {TA_BOTTOM, {20, 26}, width},
                                          {TA_BASELINE, {20, 23}, width}}) {
        EXPECT_EQ(Drawn([&](TDC& dc) {
                      dc.SetTextAlign(align);
                      dc.TextOut(at, text);
                      EXPECT_EQ(dc.GetCurrentPosition(), TPoint());
                  }),
                  plain)
            << align;
        EXPECT_EQ(Drawn([&](TDC& dc) {
                      dc.SetTextAlign(align | TA_UPDATECP);
                      dc.MoveTo(at);
                      dc.TextOut(0, 0, text);
                      EXPECT_EQ(dc.GetCurrentPosition(), at + TPoint(step, 0));
                  }),
                  plain)
            << align;
    }
}

TEST(Text, GroundAndClipping)
{
    TPicture picture(60, 20);
    picture.dc.SetBkColor(TColor::LtYellow);
    picture.dc.SetTextColor(TColor::LtRed);
    const TRect clip(0, 0, 12, 9);
    picture.dc.ExtTextOut({2, 2}, ETO_CLIPPED, &clip, "ЖЖЖЖЖ");
    EXPECT_EQ(picture.dc.GetPixel({2, 2}), TColor::LtYellow);
    bool ink = false;
    for (int y = 0; y < 20; ++y) {
        for (int x = 0; x < 60; ++x) {
            ink |= picture.dc.GetPixel({x, y}) == TColor::LtRed;
            const bool reached = picture.dc.GetPixel({x, y}) != TColor::White;
            ASSERT_TRUE(!reached || clip.Contains({x, y}));
        }
    }
    EXPECT_TRUE(ink);

    // Without a bitmap text is still measured.
    EXPECT_EQ(TMemoryDC().GetTextExtent(text), picture.dc.GetTextExtent(text));
    TMemoryDC().TextOut(0, 0, text);
    // Bytes that are no text break nothing.
    picture.dc.TextOut(0, 0, "\xFF\xC3\xE2\x82 \x01\n\t");
}

TEST(Text, DrawTextPlacesMarksAndWraps)
{
    const auto plain =
        Drawn([](TDC& dc) { dc.TextOut((200 - dc.GetTextExtent("Пуск").cx) / 2, 12, "Пуск"); });
    EXPECT_EQ(Drawn([](TDC& dc) {
                  TRect box(0, 0, 200, 40);
                  dc.DrawText("Пуск", box, DT_CENTER | DT_VCENTER | DT_SINGLELINE);
              }),
              plain);

    TMemoryDC dc;
    const TSize word = dc.GetTextExtent("Пуск & стоп");
    TRect box(10, 10, 11, 11);
    EXPECT_EQ(dc.DrawText("&Пуск && стоп", box, DT_CALCRECT | DT_SINGLELINE), word.cy);
    EXPECT_EQ(box, TRect(TPoint(10, 10), word));
    box = {0, 0, word.cx, 0};
    EXPECT_EQ(dc.DrawText("Пуск && стоп Пуск && стоп\nда", box, DT_CALCRECT | DT_WORDBREAK), 3 * word.cy);
    EXPECT_EQ(box.right, word.cx);

    // The access letter is underlined.
    TPicture picture(60, 20);
    box = {0, 0, 60, 16};
    picture.dc.DrawText("П&уск", box, DT_SINGLELINE);
    const int from = picture.dc.GetTextExtent("П").cx;
    EXPECT_EQ(picture.dc.GetPixel({from + 1, 14}), TColor::Black);
    EXPECT_EQ(picture.dc.GetPixel({from - 1, 14}), TColor::White);
}
