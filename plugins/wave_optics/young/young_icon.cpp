#include "artwork/pictures/canvas.h"

#include <cmath>

// Evenly spaced fringes.
void DrawPictures()
{
    TCanvas icon(32, 32);
    for (int y = 2; y < 30; ++y) {
        const double intensity = std::pow(std::cos((y - 15.5) * 0.3), 2);
        icon.Rect(2, y, 30, y + 1, TColor(int(90 * intensity), int(220 * intensity), int(255 * intensity)));
    }
    icon.Frame(1, 1, 31, 31, TColor(150, 150, 150), 1.2, 2);
    icon.SaveIcon("young.ico");
}
