#include "plugins/shared/rays/icon_optics.h"

// A beam passes two lenses.
void DrawPictures()
{
    TCanvas icon(32, 32);
    for (const double y : {7, 25})
        icon.Lines({{1, 16}, {9, y}, {23, y}, {31, 16}}, iconLight, 2);
    DrawIconLens(icon, {9, 16}, 3.5, 15);
    DrawIconLens(icon, {23, 16}, 3.5, 15);
    icon.SaveIcon("doubleoptic.ico");
}
