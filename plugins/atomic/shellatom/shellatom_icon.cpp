#include "artwork/pictures/canvas.h"

// A nucleus with two orbits and the electron, on a dark disc.
void DrawPictures()
{
    const TSpot centre{16, 16};
    TCanvas icon(32, 32);
    icon.Circle(centre, 14, TColor(20, 20, 30));
    icon.Ring(centre, 14, TColor(120, 200, 255), 2);
    icon.Ring(centre, 8, TColor(120, 200, 255), 1.6);
    icon.Circle(centre, 3.5, TColor(255, 60, 40));
    icon.Circle({26, 6}, 4.8, TColor(120, 80, 0));
    icon.Circle({26, 6}, 4, TColor(255, 230, 0));
    icon.SaveIcon("shellatom.ico");
}
