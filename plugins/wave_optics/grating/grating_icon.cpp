#include "artwork/pictures/canvas.h"

// A grating fans the light out by its colours.
void DrawPictures()
{
    TCanvas icon(32, 32);
    for (const int side : {-1, 1}) {
        icon.Line({8, 16}, {28, 16 + side * 13.5}, TColor(255, 40, 30), 2.6);
        icon.Line({8, 16}, {30, 16 + side * 7.0}, TColor(0, 200, 60), 2.6);
    }
    icon.Line({8, 16}, {30, 16}, TColor(255, 200, 0), 2.6);
    for (int y = 2; y < 30; y += 6)
        icon.Rect(2, y, 8, y + 4, TColor(135, 140, 150));
    icon.SaveIcon("grating.ico");
}
