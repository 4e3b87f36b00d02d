#include "plugins/shared/electrostatics/capacitor_icon.h"

// A positive charge is bent down between the plates.
void DrawPictures()
{
    const TColor magenta(235, 30, 220);
    TCanvas icon(32, 32);
    DrawCapacitorPlates(icon, 32);
    DrawFieldArrow(icon, 5);
    DrawFieldArrow(icon, 13);
    icon.Graph(
        0, 22, [](double x) { return 9 + x * x / 80; }, TColor(255, 170, 0), 3);
    icon.Circle({25, 18}, 7, magenta);
    icon.Rect(20.5, 17, 29.5, 19, TColor::White);
    icon.Rect(24, 13.5, 26, 22.5, TColor::White);
    icon.SaveIcon("chargedrift.ico");
}
