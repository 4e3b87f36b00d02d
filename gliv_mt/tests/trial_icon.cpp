#include "artwork/pictures/canvas.h"

// A triangle in its circle.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Ring({16, 16}, 14, TColor(0, 0, 200), 1.5);
    icon.Lines({{4, 23}, {28, 23}, {12, 2.6}, {4, 23}}, TColor::Black, 1.5);
    icon.SaveIcon("trial.ico");
}
