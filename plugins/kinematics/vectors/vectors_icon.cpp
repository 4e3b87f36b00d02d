#include "artwork/pictures/canvas.h"

// Two vectors and their sum.
void DrawPictures()
{
    TCanvas icon = IconTile(TColor::White, TColor(130, 130, 150));
    icon.Arrow({6, 26}, {9, 5}, TColor(0, 140, 0), 3, 8);
    icon.Arrow({6, 26}, {26, 25}, TColor(0, 60, 220), 3, 8);
    icon.Arrow({6, 26}, {28, 4}, TColor(230, 110, 0), 3, 8);
    icon.SaveIcon("vectors.ico");
}
