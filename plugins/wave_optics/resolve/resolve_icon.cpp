#include "artwork/pictures/canvas.h"

// Two images that are just told apart.
void DrawPictures()
{
    TCanvas icon = IconTile(TColor::Black, TColor(150, 150, 150), 3);
    for (const double x : {11.5, 20.5})
        icon.Ring({x, 16}, 8, TColor(110, 100, 0), 1.5);
    icon.Ellipse({16, 16}, 10, 6.5, TColor::Black);
    for (const double x : {10.5, 21.5})
        icon.Circle({x, 16}, 5.5, TInk::Radial({x, 16}, 5.5, TColor(255, 255, 200), TColor(215, 185, 0)));
    icon.SaveIcon("resolve.ico");
}
