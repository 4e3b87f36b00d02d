#include "artwork/pictures/canvas.h"

#include <cmath>

// A few waves under a bell.
void DrawPictures()
{
    const auto packet = [](double x) {
        const double u = x - 16;
        return 16 - 12 * std::exp(-u * u / 55) * std::cos(u * 0.85);
    };
    TCanvas icon = IconTile(TColor(240, 255, 240), TColor(110, 150, 110));
    icon.Graph(3, 29, packet, TColor(0, 130, 30), 2);
    icon.SaveIcon("waves.ico");
}
