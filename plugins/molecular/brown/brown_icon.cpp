#include "artwork/pictures/canvas.h"

// A particle at the end of its crooked path, in the round field of a microscope.
void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Circle({16, 16}, 15.5, TColor(190, 196, 206));
    icon.Circle({16, 16}, 14, TColor::Black);
    icon.Lines({{6, 19}, {10, 8}, {13, 24}, {16, 15}, {23, 23}, {22, 11}}, TColor(60, 255, 60), 1.8);
    icon.Circle({21.5, 10.5}, 4.2, TInk::Radial({20, 9}, 5.5, TColor(255, 240, 170), TColor(255, 130, 0)));
    icon.SaveIcon("brown.ico");
}
