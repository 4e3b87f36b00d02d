// The examples of ../README.md
#include "artwork/pictures/canvas.h"

#include <cmath>

static void DrawPendulumIcon()
{
    TCanvas icon(32, 32);
    icon.Rect(4, 2, 28, 5, TColor(96, 96, 96), 1);
    icon.Arc({16, 5}, 21, 225, 315, TInk(TColor::Gray, 0.6), 1);
    icon.Line({16, 5}, {24, 22}, TColor::Black, 1.5);
    icon.Circle({24, 23}, 5, TInk::Radial({22, 21}, 7, TColor(255, 200, 160), TColor(200, 40, 0)));
    icon.SaveIcon("pendulum.ico");
}

static void DrawSmallIcon()
{
    TCanvas dot(16, 16);
    dot.Circle({8, 8}, 6, TColor::LtBlue);
    dot.SaveIcon("small.ico");
}

static void DrawWaveButton()
{
    TCanvas button(24, 24, TColor::LtGray);
    button.Arrow({2, 12.5}, {23, 12.5}, TColor::Black, 1, 5);
    button.Graph(
        3, 20, [](double x) { return 12.5 - 7 * std::sin((x - 3) * 0.6); }, TColor(0, 0, 200), 2);
    button.SaveBmp("wave.bmp");
}

static void DrawThumb()
{
    TCanvas thumb(7, 6);
    thumb.Pixels(0, 0,
                 {"...#...", //
                  "..#o#..", //
                  ".#ooo#.", //
                  "#ooooo#", //
                  "#ooooo#", //
                  "#######"},
                 {{'#', TColor::Black}, {'o', TColor::LtYellow}});
    thumb.SaveBmp("thumb.bmp");
    thumb.SaveMask("thumb_mask.bmp");
}

static void DrawPen()
{
    TCanvas pen(8, 8);
    pen.Pixels(0, 0,
               {"##......", //
                "#o#.....", //
                ".#o#....", //
                "..#o#...", //
                "...#o#..", //
                "....#o#.", //
                ".....#o#", //
                "......##"},
               {{'#', TColor::Black}, {'o', TColor::White}});
    pen.SaveCursor("pen.cur", 0, 0);
}

static void DrawTitle()
{
    TCanvas title(320, 100, TInk::Linear({0, 0}, TColor(0, 0, 80), {320, 100}, TColor(0, 120, 200)));
    title.Text({160, 50}, "Маятник", 36, TColor::White, TFace::SansBold, TAlign::Centre);
    title.Text({160, 84}, "T = 2π√(l/g)", 24, TColor::LtYellow, TFace::SerifItalic, TAlign::Centre);
    title.Frame(4, 4, 316, 96, TInk(TColor::White, 0.5), 2, 10);
    title.SaveBmp("title.bmp");
}

void DrawPictures()
{
    DrawPendulumIcon();
    DrawSmallIcon();
    DrawWaveButton();
    DrawThumb();
    DrawPen();
    DrawTitle();
}
