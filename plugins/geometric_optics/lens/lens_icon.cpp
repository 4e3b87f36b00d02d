#include "plugins/shared/rays/icon_optics.h"

// A lens gathers a parallel beam in its focus.
void DrawPictures()
{
    TCanvas icon(32, 32);
    for (const double y : {7, 25})
        icon.Lines({{1, y}, {12, y}, {30, 16}}, iconLight, 2);
    DrawIconLens(icon, {12, 16}, 5, 15);
    icon.SaveIcon("lens.ico");
}
