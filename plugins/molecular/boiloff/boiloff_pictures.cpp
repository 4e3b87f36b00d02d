#include "plugins/shared/molecular/compression_pictures.h"

// The icon: water and its vapour under a piston.
void DrawPictures()
{
    SaveCompressionPictures();

    const TColor steel(110, 118, 130);
    const TColor water(20, 120, 235);
    TCanvas icon(32, 32);
    icon.Rect(4, 4, 28, 32, steel, 2);
    icon.Rect(6, 4, 26, 30, TColor(235, 248, 255));
    icon.Rect(6, 22, 26, 30, TInk::Linear({0, 22}, TColor(70, 180, 255), {0, 30}, water));
    icon.Rect(14, 0, 18, 7, TColor(220, 140, 30));
    icon.Rect(6, 6, 26, 10, TColor(220, 140, 30));
    for (const TSpot spot : TSpots{{9.5, 14}, {16, 13.5}, {22.5, 14.5}, {12.5, 18.5}, {19.5, 18.5}})
        icon.Circle(spot, 1.5, water);
    icon.SaveIcon("boiloff.ico");
}
