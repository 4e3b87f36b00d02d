#include "artwork/pictures/canvas.h"

// A plate with every second zone closed.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Circle({16, 16}, 15.5, TColor(150, 150, 150));
    bool isOpen = false;
    for (const double radius : {14.7, 12.6, 10.0, 6.2}) {
        icon.Circle({16, 16}, radius, isOpen ? TColor(60, 255, 60) : TColor::Black);
        isOpen = !isOpen;
    }
    icon.SaveIcon("zoneplate.ico");
}
