#include "plugins/shared/rays/icon_optics.h"

// A brass telescope on its tripod.
void DrawPictures()
{
    TCanvas icon(32, 32);
    for (const double foot : {9, 17, 25})
        icon.Line({17, 15}, {foot, 30.5}, iconMetal, 2);
    icon.Polygon({{0.5, 18}, {9, 13.5}, {11, 17.5}, {2.5, 22}}, TColor(200, 110, 0));
    icon.Polygon({{8, 12.5}, {25, 2}, {29.5, 11.5}, {11, 19}}, iconLight);
    icon.Line({25.5, 2.5}, {29.5, 10.5}, iconRim, 4);
    icon.Line({26.5, 3}, {29.5, 9.5}, iconGlass, 2);
    icon.SaveIcon("stargazer.ico");
}
