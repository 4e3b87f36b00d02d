#include "plugins/shared/rays/icon_optics.h"

// A school microscope from the side.
void DrawPictures()
{
    const TColor stand(40, 170, 110);
    TCanvas icon(32, 32);
    icon.Arc({16, 18}, 10, -80, 80, stand, 4);
    icon.Rect(4, 27, 28, 31, stand, 1.5);
    icon.Rect(3, 21, 22, 24, iconRim);
    icon.Polygon({{12, 3}, {19, 5}, {15, 16}, {8, 14}}, iconMetal);
    icon.Line({13, 2}, {19, 3.7}, iconLight, 3);
    icon.Line({11.3, 15.5}, {10.6, 18}, iconLight, 3.5);
    icon.SaveIcon("magnifier.ico");
}
