#include "artwork/pictures/canvas.h"

// The pointers over things that can be dragged (a hand) and places that can be marked (a pen). White with a
// black outline, so that they are seen on any ground.

namespace
{

struct TStroke {
    TSpot from;
    TSpot to;
};

// Strokes 3 wide that melt into one white shape. Where they lie 4 apart a black line stays between them.
void DrawOutlined(TCanvas& canvas, const std::vector<TStroke>& strokes)
{
    for (const TStroke& s : strokes)
        canvas.Line(s.from, s.to, TColor::Black, 5);
    for (const TStroke& s : strokes)
        canvas.Line(s.from, s.to, TColor::White, 3);
}

// Four fingers with their tips at these heights, the palm and the thumb.
void DrawHand(const char* file, const double (&tips)[4], const TStroke& thumb)
{
    TCanvas hand(32, 32);
    std::vector<TStroke> strokes;
    for (int i = 0; i < 4; ++i)
        strokes.push_back({{6.5 + 4 * i, tips[i]}, {6.5 + 4 * i, 22}});
    strokes.push_back(thumb);
    for (double y = 22.5; y < 27; ++y)
        strokes.push_back({{7.5, y}, {17.5, y}});
    DrawOutlined(hand, strokes);
    hand.SaveCursor(file, 6, 21);
}

// It points down to the left.
void DrawPen(const char* file, TColor body, TColor outline)
{
    const TSpots shape = {{2.5, 14.5}, {4, 9},      {11.7, 1.3}, {13.3, 1.3},
                          {15.7, 3.7}, {15.7, 5.3}, {8, 13},     {2.5, 14.5}};
    TCanvas pen(32, 32);
    pen.Polygon(shape, body);
    pen.Lines(shape, outline, 1.2);
    pen.Line({4, 9}, {8, 13}, outline);
    pen.SaveCursor(file, 2, 14);
}

} // namespace

void DrawPictures()
{
    DrawHand("open_hand.cur", {11.5, 9.5, 10.5, 13.5}, {{2.5, 16.5}, {7, 23.5}});
    DrawHand("closing_hand.cur", {17.5, 16.5, 16.5, 17.5}, {{4.5, 20.5}, {7.5, 24}});
    DrawPen("pen.cur", TColor::White, TColor::Black);
    DrawPen("pressed_pen.cur", TColor::Black, TColor::White);
}
