#include "plugins/shared/rays/icon_optics.h"

// A ray is bent where it enters the water.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Rect(1, 14, 31, 31, iconRim, 2);
    icon.Rect(1, 14, 31, 16, iconGlass);
    icon.Line({16, 2}, {16, 14}, iconMetal, 1.5);
    icon.Line({2, 3}, {16, 14}, iconLight, 3);
    icon.Arrow({16, 14}, {23, 30}, TColor(255, 230, 0), 3, 8);
    icon.SaveIcon("refract.ico");
}
