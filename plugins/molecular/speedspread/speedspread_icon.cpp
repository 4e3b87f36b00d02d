#include "artwork/pictures/canvas.h"

#include <cmath>

// The curve of the speeds, with an interval marked under it.
void DrawPictures()
{
    const auto curve = [](double x) {
        const double u = (x - 3) / 9.5;
        return 28 - 22 * u * u * std::exp(1 - u * u);
    };
    TCanvas icon(32, 32);
    icon.Rect(1, 1, 31, 31, TColor::White, 3);
    icon.Polygon({{14, 28}, {14, curve(14)}, {17, curve(17)}, {20, curve(20)}, {20, 28}}, TColor(0, 185, 40));
    icon.Lines({{3.5, 3}, {3.5, 28.5}, {29, 28.5}}, TColor(64, 64, 64), 1);
    icon.Graph(4, 28.5, curve, TColor(0, 40, 230), 2.4);
    icon.Frame(1, 1, 31, 31, TColor(96, 96, 96), 1, 3);
    icon.SaveIcon("speedspread.ico");
}
