#include "artwork/pictures/canvas.h"

void DrawPictures()
{
    for (const bool pressed : {false, true}) {
        TCanvas horn(16, 16, TColor::LtGray);
        horn.Polygon({{2, 6}, {6, 6}, {13, 1}, {13, 15}, {6, 10}, {2, 10}},
                     pressed ? TColor(200, 0, 0) : TColor(0, 0, 160));
        horn.SaveBmp(pressed ? "horn_pressed.bmp" : "horn.bmp");
    }
    TCanvas pen(16, 16, TColor::LtGray);
    pen.Line({3, 13}, {13, 3}, TColor::Black, 2);
    pen.SaveBmp("pen.bmp");
    TCanvas ring(16, 16, TColor::LtGray);
    ring.Ring({8, 8}, 6, TColor(0, 128, 0), 2);
    ring.SaveBmp("ring.bmp");
}
