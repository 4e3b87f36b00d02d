#include "artwork/pictures/canvas.h"

#include <cmath>

// A wall with a slit, and the wide maximum behind it.
void DrawPictures()
{
    TCanvas icon = IconTile(TColor(16, 16, 24), TColor(170, 170, 180));
    icon.Rect(6, 4, 10, 13, TColor::White);
    icon.Rect(6, 19, 10, 28, TColor::White);
    TSpots curve;
    for (double y = 3.1; y < 29; y += 0.2) {
        const double u = (y - 16) * 0.42;
        curve.push_back({14 + 14 * std::pow(std::abs(std::sin(u) / u), 1.2), y});
    }
    curve.push_back({13, 29});
    curve.push_back({13, 3});
    icon.Polygon(curve, TColor(255, 230, 0));
    icon.SaveIcon("spreadlimit.ico");
}
