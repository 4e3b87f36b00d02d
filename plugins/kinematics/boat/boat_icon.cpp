#include "artwork/pictures/canvas.h"

// A boat between two sandy banks, and the slant way that the current makes it take.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Rect(1, 1, 31, 31, TColor(250, 220, 90), 4);
    icon.Rect(1, 6, 31, 26, TInk::Linear({0, 6}, TColor(110, 215, 250), {0, 26}, TColor(40, 160, 235)));
    icon.Frame(1, 1, 31, 31, TColor(150, 125, 50), 1, 4);
    icon.Arrow({13, 21}, {28, 6.5}, TColor(210, 20, 0), 3, 8);
    const TSpots hull = SmoothSpots({{6, 27}, {5, 19}, {6.5, 13}, {10, 8}});
    TSpots outline = hull;
    for (auto spot = hull.rbegin(); spot != hull.rend(); ++spot)
        outline.push_back({20 - spot->x, spot->y});
    outline.push_back(outline.front());
    icon.Polygon(outline, TColor::White);
    icon.Lines(outline, TColor(100, 50, 10), 1.6);
    icon.Line({6, 17}, {14, 17}, TColor(170, 100, 40), 2);
    icon.Line({6, 23}, {14, 23}, TColor(170, 100, 40), 2);
    icon.SaveIcon("boat.ico");
}
