#include "artwork/pictures/canvas.h"

// A pipe that narrows, with a high column over its wide part and a low one over its neck.
void DrawPictures()
{
    const TColor glass(150, 156, 168);
    const TColor water(30, 140, 255);
    TCanvas icon(32, 32);
    for (const auto& [x, level] : {std::pair{4, 3}, {22, 15}}) {
        icon.Rect(x - 1, 0, x + 7, 22, glass);
        icon.Rect(x, 0, x + 6, level, TColor::White);
    }
    icon.Polygon({{0, 14}, {13, 14}, {19, 19}, {32, 19}, {32, 27}, {19, 27}, {13, 32}, {0, 32}}, water);
    icon.Rect(4, 3, 10, 22, water);
    icon.Rect(22, 15, 28, 22, water);
    icon.Arrow({4, 23}, {21, 23}, TColor::White, 2, 6);
    icon.SaveIcon("pipeflow.ico");
}
