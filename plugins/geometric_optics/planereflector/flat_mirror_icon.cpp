#include "plugins/shared/rays/icon_optics.h"

// A ray is reflected by a flat mirror.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Rect(1, 26, 31, 30, iconRim);
    icon.Rect(1, 22, 31, 26, iconGlass);
    icon.Line({4, 5}, {16, 21}, iconLight, 2.5);
    icon.Arrow({16, 21}, {30, 2}, iconLight, 2.5, 8);
    icon.Circle({4.5, 5}, 3.5, iconObject);
    icon.SaveIcon("planereflector.ico");
}
