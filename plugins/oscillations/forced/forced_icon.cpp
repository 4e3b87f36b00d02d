#include "artwork/pictures/canvas.h"

#include <cmath>

// A resonance curve, with the marker on its peak.
void DrawPictures()
{
    const auto height = [](double x) { return 27 - 21 / std::hypot(1, (x - 16) / 2); };
    TCanvas icon(32, 32);
    icon.Lines({{3, 2}, {3, 29}, {30, 29}}, TColor(120, 128, 140), 2);
    icon.Graph(4, 30, height, TColor(240, 50, 30), 2.5);
    icon.Circle({16, 5}, 3.5, TInk::Radial({15, 4}, 4.5, TColor(200, 230, 255), TColor(20, 110, 240)));
    icon.SaveIcon("forced.ico");
}
