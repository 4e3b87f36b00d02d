#include "artwork/pictures/canvas.h"

#include <cmath>
#include <numbers>

// One beat, white on blue, inside its envelope.
void DrawPictures()
{
    const auto envelope = [](double x) { return 11.5 * std::sin((x - 3) * std::numbers::pi / 26); };
    TCanvas icon(32, 32);
    icon.Rect(1, 1, 31, 31, TColor(20, 50, 190), 4);
    icon.Frame(1, 1, 31, 31, TColor(170, 195, 255), 1.5, 4);
    icon.Graph(
        3, 29, [&](double x) { return 16 - envelope(x); }, TColor(255, 220, 0), 1.2);
    icon.Graph(
        3, 29, [&](double x) { return 16 + envelope(x); }, TColor(255, 220, 0), 1.2);
    icon.Graph(
        3, 29, [&](double x) { return 16 - envelope(x) * std::cos((x - 16) * 0.85); }, TColor::White, 1.8);
    icon.SaveIcon("beats.ico");
}
