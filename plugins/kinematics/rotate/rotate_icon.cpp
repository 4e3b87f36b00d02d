#include "tools/pictures/canvas.h"

// A body on its circle, with the velocity along the tangent.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Ring({14, 18}, 11, TColor(96, 96, 96), 1.5);
    icon.Line({14, 18}, {21.8, 10.2}, TColor(0, 128, 0), 1.5);
    icon.Circle({14, 18}, 1.5, TColor::Black);
    icon.Arrow({21.8, 10.2}, {13, 1.5}, TColor(0, 0, 200), 2, 6);
    icon.Circle({21.8, 10.2}, 4, TInk::Radial({20.5, 9}, 5, TColor(255, 200, 160), TColor(200, 40, 0)));
    icon.SaveIcon("rotate.ico");
}
