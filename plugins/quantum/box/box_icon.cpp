#include "artwork/pictures/canvas.h"

#include <cmath>
#include <numbers>

// Two standing waves between the walls of a well.
void DrawPictures()
{
    const auto state = [](int n, double zero) {
        return [=](double x) { return zero - 4.5 * std::sin(std::numbers::pi * n * (x - 7) / 18); };
    };
    TCanvas icon(32, 32);
    icon.Rect(2, 2, 30, 30, TColor(120, 130, 150), 2);
    icon.Rect(6, 2, 26, 26, TColor(255, 252, 240));
    icon.Graph(7, 25, state(1, 23.5), TColor(0, 60, 220), 2.2);
    icon.Graph(7, 25, state(2, 10), TColor(220, 20, 0), 2.2);
    icon.SaveIcon("box.ico");
}
