#include "artwork/pictures/canvas.h"

// One yellow molecule with its velocity among gray ones.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Rect(1, 1, 31, 31, TColor(190, 196, 206), 2);
    icon.Rect(2, 2, 30, 30, TColor::Black, 1);
    for (const TSpot spot : TSpots{{7, 7}, {15, 7}, {7, 14}, {25, 19}, {19, 25}, {26, 26}})
        icon.Circle(spot, 1.9, TColor(200, 200, 200));
    icon.Arrow({10, 22}, {27, 5}, TColor::LtYellow, 2.2, 8);
    icon.Circle({10, 22}, 4, TColor::LtYellow);
    icon.SaveIcon("kinetic.ico");
}
