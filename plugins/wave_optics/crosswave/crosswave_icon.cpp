#include "artwork/pictures/canvas.h"

#include <cmath>

// The field vector in its ellipse.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Line({1, 16}, {31, 16}, TColor(140, 140, 140), 1.5);
    icon.Line({16, 1}, {16, 31}, TColor(140, 140, 140), 1.5);
    TSpots ellipse;
    for (double phase = 0; phase < 6.4; phase += 0.1)
        ellipse.push_back({16 + 13 * std::cos(phase + 0.45), 16 - 13 * std::cos(phase - 0.45)});
    icon.Lines(ellipse, TColor(0, 200, 40), 3);
    icon.Arrow({15, 17}, {27, 5}, TColor(255, 50, 30), 3, 8);
    icon.SaveIcon("crosswave.ico");
}
