#include "plugins/shared/molecular/compression_pictures.h"

// The icon: an isotherm with its plateau across the two-phase region.
void DrawPictures()
{
    SaveCompressionPictures();

    TCanvas icon(32, 32);
    icon.Rect(1, 1, 31, 31, TColor(255, 252, 235), 3);
    TSpots dome;
    for (double x = 6; x <= 26; ++x)
        dome.push_back({x, 8 + 0.2 * (x - 16) * (x - 16)});
    icon.Polygon(dome, TColor(110, 200, 245));
    icon.Lines({{3.5, 3}, {3.5, 28.5}, {29, 28.5}}, TColor(64, 64, 64), 1);
    const TColor red(225, 0, 0);
    icon.Curve({{7.5, 3.5}, {8, 11}, {9.3, 17}}, red, 2.4);
    icon.Line({9.3, 17}, {22.7, 17}, red, 2.4);
    icon.Curve({{22.7, 17}, {25.3, 20.3}, {29, 22.5}}, red, 2.4);
    icon.Frame(1, 1, 31, 31, TColor(96, 96, 96), 1, 3);
    icon.SaveIcon("nonideal.ico");
}
