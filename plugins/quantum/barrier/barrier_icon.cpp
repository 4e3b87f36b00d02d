#include "artwork/pictures/canvas.h"

#include <cmath>

// A wave that leaks through a wall.
void DrawPictures()
{
    const auto wave = [](double x) {
        if (x < 14)
            return 18 - 9 * std::cos((x - 13.5) * 0.7);
        return x < 20 ? 18 - 8.5 * std::exp((14 - x) * 0.19) : 18 - 2.8 * std::cos((x - 19.6) * 0.7);
    };
    TCanvas icon(32, 32);
    icon.Rect(1, 1, 31, 31, TColor(255, 250, 230), 5);
    icon.Rect(14, 4, 22, 30, TColor(110, 160, 255));
    icon.Frame(1, 1, 31, 31, TColor(150, 140, 110), 1, 5);
    icon.Graph(3.5, 29, wave, TColor(200, 20, 0), 2.2);
    icon.SaveIcon("barrier.ico");
}
