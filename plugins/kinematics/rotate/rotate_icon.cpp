#include "artwork/pictures/canvas.h"

// A body on its circle, with the velocity along the tangent.
void DrawPictures()
{
    const TSpot centre{13, 19};
    const TSpot body{20, 12};
    TCanvas icon(32, 32);
    icon.Ring(centre, 10, TColor(96, 96, 96), 1.5);
    icon.Line(centre, body, TColor(0, 128, 0), 1.5);
    icon.Circle(centre, 1.5, TColor::Black);
    icon.Arrow(body, {9.5, 1.5}, TColor(0, 0, 200), 2.5, 7);
    icon.Circle(body, 3.5, TInk::Radial({19, 11}, 4.5, TColor(255, 200, 160), TColor(200, 40, 0)));
    icon.SaveIcon("rotate.ico");
}
