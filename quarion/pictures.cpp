#include "tools/pictures/canvas.h"

// A ball on an inclined plane
static void DrawProgramIcon()
{
    TCanvas icon(32, 32);
    icon.Polygon({{2, 29}, {30, 29}, {30, 13}},
                 TInk::Linear({2, 13}, TColor(150, 190, 230), {30, 29}, TColor(40, 90, 160)));
    icon.Lines({{2, 29}, {30, 29}, {30, 13}, {2, 29}}, TColor(0, 0, 80), 1.2);
    icon.Circle({14, 14.5}, 6.5, TInk::Radial({11.5, 12}, 8.5, TColor(255, 220, 160), TColor(210, 60, 0)));
    icon.Arrow({20, 8}, {28, 3.5}, TColor(0, 110, 0), 1.8, 5);
    icon.SaveIcon("program.ico");
}

// An open book
static void DrawContentsIcon()
{
    TCanvas icon(32, 32);
    icon.Polygon({{3, 8}, {16, 11}, {16, 28}, {3, 25}}, TColor::White);
    icon.Polygon({{29, 8}, {16, 11}, {16, 28}, {29, 25}}, TColor(225, 230, 245));
    icon.Lines({{16, 11}, {3, 8}, {3, 25}, {16, 28}, {29, 25}, {29, 8}, {16, 11}, {16, 28}},
               TColor(0, 0, 110), 1.4);
    for (double y : {13.0, 17.0, 21.0}) {
        icon.Line({6, y - 0.5}, {13, y + 1}, TColor::Gray, 1.2);
        icon.Line({26, y - 0.5}, {19, y + 1}, TColor::Gray, 1.2);
    }
    icon.SaveIcon("contents.ico");
}

// A door with an arrow out of it
static void DrawExitButton()
{
    TCanvas button(20, 20, TColor::LtGray);
    button.Rect(2, 1, 12, 19, TColor(0, 0, 110));
    button.Rect(3, 2, 11, 18, TColor(250, 245, 200));
    button.Polygon({{3, 2}, {8, 4}, {8, 20}, {3, 18}}, TColor(170, 110, 40));
    button.Circle({6.5, 11.5}, 0.8, TColor::LtYellow);
    button.Arrow({9.5, 10.5}, {19, 10.5}, TColor(190, 0, 0), 2, 5);
    button.SaveBmp("exit.bmp");
}

void DrawPictures()
{
    DrawProgramIcon();
    DrawContentsIcon();
    DrawExitButton();
}
