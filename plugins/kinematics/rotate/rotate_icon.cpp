#include "artwork/pictures/canvas.h"

// A body on its circle, with the velocity along the tangent.
void DrawPictures()
{
    const TSpot centre{15, 18};
    const TSpot body{22, 11.5};
    TCanvas icon = IconTile(TColor(255, 250, 230), TColor(150, 140, 110));
    icon.Ring(centre, 9.5, TColor(80, 80, 80), 2);
    icon.Line(centre, body, TColor(0, 140, 0), 2);
    icon.Arrow(body, {12.5, 2}, TColor(0, 60, 220), 3, 7);
    icon.Circle(body, 4.5, TInk::Radial({21, 10}, 5, TColor(255, 170, 130), TColor(210, 30, 0)));
    icon.SaveIcon("rotate.ico");
}
