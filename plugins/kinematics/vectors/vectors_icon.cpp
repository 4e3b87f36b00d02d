#include "artwork/pictures/canvas.h"

// Two vectors and their sum.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Lines({{10, 6}, {28, 4}, {22, 26}}, TColor(128, 128, 128));
    icon.Arrow({4, 28}, {10, 6}, TColor(0, 128, 0), 2.5, 7);
    icon.Arrow({4, 28}, {22, 26}, TColor(0, 0, 200), 2.5, 7);
    icon.Arrow({4, 28}, {28, 4}, TColor(200, 160, 0), 2.5, 7);
    icon.SaveIcon("vectors.ico");
}
