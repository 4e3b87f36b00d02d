#include "plugins/shared/electrostatics/capacitor_icon.h"

// A positive charge flies between the plates towards the slit.
void DrawPictures()
{
    const TColor magenta(235, 30, 220);
    const TColor gray(150, 150, 150);
    TCanvas icon(32, 32);
    DrawCapacitorPlates(icon, 24);
    DrawFieldArrow(icon, 13);
    DrawFieldArrow(icon, 21);
    icon.Rect(26, 0, 32, 14, gray);
    icon.Rect(26, 18, 32, 32, gray);
    icon.Rect(0, 14.5, 10, 17.5, magenta);
    icon.Rect(3.5, 11, 6.5, 21, magenta);
    icon.SaveIcon("speedfilter.ico");
}
