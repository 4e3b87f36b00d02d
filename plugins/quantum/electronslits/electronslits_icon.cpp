#include "artwork/pictures/canvas.h"

// A grating, and the green stripes that electrons leave behind it.
void DrawPictures()
{
    TCanvas icon = IconTile(TColor(8, 24, 12), TColor(170, 180, 170));
    for (int y = 4; y < 28; y += 6)
        icon.Rect(6, y + 1, 10, y + 5, TColor::White);
    icon.Rect(14, 13, 28, 19, TColor(60, 255, 60), 1);
    for (const int y : {6, 22})
        icon.Rect(14, y, 28, y + 4, TColor(0, 190, 0), 1);
    icon.SaveIcon("electronslits.ico");
}
