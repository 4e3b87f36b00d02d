#include "artwork/pictures/canvas.h"

// Two flasks on one tube, with a few molecules of each in the other.
void DrawPictures()
{
    const TColor glass(120, 128, 140);
    const TColor red(235, 30, 30);
    const TColor green(0, 175, 40);
    TCanvas icon(32, 32);
    icon.Rect(0, 3, 13, 29, glass, 3);
    icon.Rect(19, 3, 32, 29, glass, 3);
    icon.Rect(12, 12, 20, 20, glass);
    icon.Rect(1, 4, 12, 28, red, 2);
    icon.Rect(20, 4, 31, 28, green, 2);
    icon.Rect(11, 13, 21, 19, TInk::Linear({11, 0}, red, {21, 0}, green));
    for (const TSpot spot : TSpots{{5, 9}, {8, 16}, {5, 23}}) {
        icon.Circle(spot, 2, TColor(170, 255, 170));
        icon.Circle({32 - spot.x, spot.y}, 2, TColor(255, 200, 190));
    }
    icon.SaveIcon("diffuse.ico");
}
