#include "artwork/pictures/canvas.h"

// A block on a wedge, with its weight.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Polygon({{0, 30}, {32, 30}, {32, 11}},
                 TInk::Linear({32, 11}, TColor(110, 210, 90), {32, 30}, TColor(30, 150, 40)));
    const TSpot foot{11, 23};
    const TSpot along = TSpot{32, -19}.Direction();
    const TSpot up{along.y, -along.x};
    icon.Polygon({foot, foot + 16 * along, foot + 16 * along + 11 * up, foot + 11 * up},
                 TColor(60, 130, 255));
    icon.Arrow({15, 14}, {15, 31}, TColor(240, 20, 10), 2.5, 7);
    icon.SaveIcon("rigidmass.ico");
}
