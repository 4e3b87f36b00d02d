#include "artwork/pictures/canvas.h"

void DrawPictures()
{
    TCanvas pendulum(32, 32, TColor::LtYellow);
    pendulum.Line({16, 2}, {22, 22}, TColor::Black, 1.5);
    pendulum.Circle({23, 24}, 5, TColor::LtRed);
    pendulum.SaveIcon("pendulum.ico");

    TCanvas boat(32, 32, TColor::LtCyan);
    boat.Polygon({{3, 20}, {29, 20}, {23, 28}, {9, 28}}, TColor::Black);
    boat.SaveIcon("boat.ico");
}
