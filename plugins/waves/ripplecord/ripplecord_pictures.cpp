#include "artwork/pictures/canvas.h"

#include <cmath>
#include <numbers>

namespace
{

const TColor skin(255, 214, 178);
const TColor skinEdge(130, 76, 40);
const TColor steel(150, 154, 162);
const TColor steelEdge(50, 52, 58);

// A fist from the side with its cuff, 28 × 17; its grip is upright.
TCanvas Fist()
{
    TCanvas fist(28, 17);
    const TSpots back = SmoothSpots({{5, 5},
                                     {10, 4.2},
                                     {15, 1.2},
                                     {21, 1},
                                     {24, 4},
                                     {24, 12},
                                     {21, 15.5},
                                     {14, 15.2},
                                     {10, 13},
                                     {5, 12.6}});
    fist.Polygon(back, skin);
    fist.Lines(back, skinEdge);
    for (const double top : {12.0, 9.0, 6.0, 3.0}) {
        const double right = top > 10 ? 26 : 27.5;
        fist.Rect(18, top, right, top + 4, skin, 2);
        fist.Frame(18, top, right, top + 4, skinEdge, 1, 2);
    }
    const TSpots thumb = {{14.5, 4.6}, {19, 3}, {24, 2.6}};
    fist.Curve(thumb, skinEdge, 4.6);
    fist.Curve(thumb, skin, 2.8);
    fist.Circle({14, 5.2}, 2.8, skin);
    fist.Rect(0, 3, 5, 15, TColor(40, 80, 170));
    fist.Rect(4, 3, 7, 15, TColor::White);
    fist.Frame(4, 3, 7, 15, steelEdge);
    return fist;
}

// The rope leaves at (32, 7); its end hangs from the fist.
void DrawHand()
{
    TCanvas hand(32, 25, TColor::White);
    hand.Rect(24, 6, 32, 8, TColor::LtMagenta);
    hand.Curve({{24, 15}, {25, 20}, {29, 23.5}}, TColor::LtMagenta, 2);
    hand.Put(Fist(), 1, 0);
    hand.SaveBmp("hand.bmp");
}

// A hand at the grip of a rod, whose plate is as high as the picture.
void DrawRod(const char* name, int plateWidth)
{
    TCanvas rod(90, 49, TColor::White);
    rod.Rect(26, 22, 88, 27, TInk::Linear({0, 22}, TColor(225, 228, 232), {0, 27}, steel));
    rod.Frame(26, 22, 89, 27, steelEdge);
    rod.Rect(21, 11, 27, 38, TColor(170, 110, 50), 2);
    rod.Frame(21, 11, 27, 38, skinEdge, 1, 2);
    rod.Put(Fist(), 1, 16);
    rod.Rect(90 - plateWidth, 0, 90, 49, TInk::Linear({0, 0}, TColor(205, 208, 214), {0, 49}, TColor::Gray));
    rod.Frame(90 - plateWidth, 0, 90, 49, steelEdge);
    rod.SaveBmp(name);
}

void DrawHammer()
{
    TCanvas hammer(17, 25, TColor::White);
    hammer.Rect(7, 5, 11, 25, TColor(205, 145, 75), 1);
    hammer.Frame(7, 5, 11, 25, skinEdge, 1, 1);
    const TSpots head = {{0.5, 3}, {5, 0.5}, {16.5, 0.5}, {16.5, 6.5}, {5, 6.5}, {0.5, 4}, {0.5, 3}};
    hammer.Polygon(head, TInk::Linear({0, 1}, TColor(200, 204, 212), {0, 6}, TColor(90, 94, 104)));
    hammer.Lines(head, steelEdge);
    hammer.SaveBmp("hammer.bmp");
}

// Waves under an arrow that shows their way.
void DrawWavesIcon()
{
    TCanvas icon(32, 32);
    icon.Rect(1, 1, 31, 31, TColor(222, 222, 222), 3);
    TSpots water = {{30, 30}, {2, 30}};
    for (double x = 2; x <= 30; x += 0.5)
        water.push_back({x, 21 - 4 * std::sin((x - 4) * 0.45)});
    icon.Polygon(water, TInk::Linear({0, 16}, TColor(30, 120, 255), {0, 30}, TColor(0, 40, 200)));
    icon.Frame(1, 1, 31, 31, TColor(120, 120, 120), 1, 3);
    icon.Arrow({6, 9}, {28, 9}, TColor(225, 0, 0), 3.5, 9);
    icon.SaveIcon("waves.ico");
}

// A transverse wave on a rope over a longitudinal one in a gas.
void DrawSpeedsIcon()
{
    const auto rope = [](double x) { return 10 - 4.5 * std::sin((x - 4) * std::numbers::pi / 12); };
    TCanvas icon(32, 32);
    icon.Rect(1, 1, 31, 31, TColor::White, 3);
    icon.Graph(4, 28, rope, TColor(215, 0, 215), 3);
    icon.Rect(2, 18, 30, 28, TColor(130, 255, 130));
    for (const double left : {4, 14, 24})
        icon.Rect(left, 18, left + 4, 28, TColor(0, 115, 0));
    icon.Frame(1, 1, 31, 31, TColor(120, 120, 120), 1, 3);
    icon.SaveIcon("speeds.ico");
}

} // namespace

void DrawPictures()
{
    DrawHand();
    DrawRod("piston.bmp", 9);
    DrawRod("paddle.bmp", 4);
    DrawHammer();
    DrawWavesIcon();
    DrawSpeedsIcon();
}
