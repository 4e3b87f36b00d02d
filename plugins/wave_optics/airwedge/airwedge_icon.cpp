#include "artwork/pictures/canvas.h"

// Rings above a lens that lies on a plate.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Ellipse({16, 8}, 14, 7, TColor(255, 160, 0));
    icon.Ellipse({16, 8}, 11.2, 5.2, TColor(60, 20, 0));
    icon.Ellipse({16, 8}, 8.5, 3.7, TColor(255, 200, 0));
    icon.Ellipse({16, 8}, 4, 1.7, TColor(60, 20, 0));
    TSpots lens;
    for (double x = -15; x <= 15; ++x)
        lens.push_back({16 + x, 26 - x * x / 25});
    icon.Polygon(lens, TInk::Linear({0, 17}, TColor(130, 210, 255), {0, 26}, TColor(40, 140, 240)));
    icon.Rect(1, 26, 31, 31, TColor(70, 150, 230));
    icon.SaveIcon("airwedge.ico");
}
