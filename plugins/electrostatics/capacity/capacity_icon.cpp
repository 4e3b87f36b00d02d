#include "artwork/pictures/canvas.h"

// Two plates, and their field that bulges at the ends.
void DrawPictures()
{
    const TColor green(0, 165, 50);
    TCanvas icon(32, 32);
    icon.Line({1, 16}, {31, 16}, TColor(215, 170, 0), 2);
    for (const double x : {13, 19})
        icon.Line({x, 8}, {x, 24}, green, 2);
    icon.Curve({{7, 8}, {4, 11.5}, {3, 16}, {4, 20.5}, {7, 24}}, green, 2);
    icon.Curve({{25, 8}, {28, 11.5}, {29, 16}, {28, 20.5}, {25, 24}}, green, 2);
    icon.Curve({{7, 5}, {4, 3.5}, {1, 1}}, green, 1.5);
    icon.Curve({{25, 5}, {28, 3.5}, {31, 1}}, green, 1.5);
    icon.Curve({{7, 27}, {4, 28.5}, {1, 31}}, green, 1.5);
    icon.Curve({{25, 27}, {28, 28.5}, {31, 31}}, green, 1.5);
    icon.Rect(6, 4, 26, 8, TColor(225, 30, 20));
    icon.Rect(6, 24, 26, 28, TColor(50, 110, 255));
    icon.SaveIcon("capacity.ico");
}
