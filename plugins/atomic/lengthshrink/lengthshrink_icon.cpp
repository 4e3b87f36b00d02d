#include "artwork/pictures/canvas.h"

static void DrawRuler(TCanvas& icon, double top, double length, TColor color)
{
    icon.Rect(1, top, 1 + length, top + 10, color);
    for (int mark = 1; mark < 5; ++mark)
        icon.Line({1 + mark * length / 5, top + 1}, {1 + mark * length / 5, top + 5}, TColor::Black, 1.2);
    icon.Frame(1, top, 1 + length, top + 10, TColor(64, 48, 0));
}

// A ruler at rest, and the same one in flight.
void DrawPictures()
{
    TCanvas icon(32, 32);
    DrawRuler(icon, 3, 30, TColor(255, 210, 60));
    DrawRuler(icon, 19, 17, TColor(110, 200, 255));
    icon.Arrow({20, 24}, {31.5, 24}, TColor(255, 50, 30), 3, 7);
    icon.SaveIcon("lengthshrink.ico");
}
