#include "plugins/shared/electrostatics/capacitor_icon.h"

// A positive charge is bent down between the plates.
void DrawPictures()
{
    const TColor magenta(235, 30, 220);
    TCanvas icon(32, 32);
    DrawCapacitorPlates(icon, 32);
    DrawFieldArrow(icon, 17);
    DrawFieldArrow(icon, 27);
    icon.Rect(0, 14, 12, 18, magenta);
    icon.Rect(4, 10, 8, 22, magenta);
    icon.SaveIcon("chargedrift.ico");
}
