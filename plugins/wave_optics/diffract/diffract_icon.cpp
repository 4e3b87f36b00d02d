#include "artwork/pictures/canvas.h"

// The shadow of a ball, with the bright spot in its middle.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Rect(1, 1, 31, 31, TColor(200, 20, 0), 3);
    icon.Ring({16, 16}, 13.5, TColor(130, 0, 0), 1.5);
    icon.Circle({16, 16}, 12, TColor(255, 90, 40));
    icon.Circle({16, 16}, 9, TColor::Black);
    icon.Circle({16, 16}, 2.6, TColor(255, 220, 190));
    icon.SaveIcon("diffract.ico");
}
