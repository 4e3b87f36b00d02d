#include "artwork/pictures/canvas.h"

// Small red molecules on both sides of a dashed wall, large green ones on one.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Rect(0, 2, 32, 30, TColor(255, 252, 235), 2);
    icon.Frame(0, 2, 32, 30, TColor(96, 96, 96), 1, 2);
    for (const int y : {2, 10, 18, 26})
        icon.Rect(14, y, 18, y + 4, TColor(40, 40, 40));
    for (const TSpot spot : TSpots{{5, 8}, {10, 13}, {5, 18}, {9, 24}, {21.5, 16}})
        icon.Circle(spot, 2.2, TColor(235, 20, 20));
    for (const TSpot spot : TSpots{{25.5, 9}, {25.5, 23}})
        icon.Circle(spot, 4,
                    TInk::Radial({spot.x - 1, spot.y - 1}, 5, TColor(110, 230, 110), TColor(0, 130, 0)));
    icon.SaveIcon("membrane.ico");
}
