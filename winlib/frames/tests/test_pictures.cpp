#include "artwork/pictures/canvas.h"

void DrawPictures()
{
    TCanvas icon(32, 32);
    icon.Circle({16, 16}, 13, TColor(220, 40, 0));
    icon.SaveIcon("boat.ico");

    TCanvas sound(16, 16, TColor::LtGray);
    sound.Rect(2, 6, 6, 10, TColor::Black);
    sound.Circle({9, 8}, 4, TColor(0, 0, 200));
    sound.SaveBmp("sound.bmp");
}
