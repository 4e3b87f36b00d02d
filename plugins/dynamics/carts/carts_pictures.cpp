#include "artwork/pictures/canvas.h"

// A flat wagon whose buffers reach the edges of the picture, on the white ground of the track.
static void DrawCart(const char* file, TColor light, TColor dark)
{
    const TColor steel(72, 76, 84);
    TCanvas cart(79, 21, TColor::White);
    cart.Rect(1, 4, 78, 7, TColor(150, 154, 162));
    for (const double x : {0.0, 77.0})
        cart.Rect(x, 1, x + 2, 10, steel, 0.8);
    cart.Rect(6, 0, 73, 12, TInk::Linear({0, 0}, light, {0, 12}, dark), 1.5);
    cart.Frame(6, 0, 73, 12, dark, 1, 1.5);
    for (const double x : {19.5, 59.5}) {
        cart.Circle({x, 14.5}, 6.5, TColor(0, 64, 68));
        cart.Circle({x, 14.5}, 4.7, TInk::Radial({x - 1, 13}, 6, TColor(30, 150, 150), TColor(0, 104, 108)));
        cart.Circle({x, 14.5}, 1.6, TColor(220, 226, 230));
    }
    cart.SaveBmp(file);
}

// Two carts that run into each other.
static void DrawIcon()
{
    TCanvas icon(32, 32);
    icon.Rect(0, 28, 32, 31, TColor(140, 140, 140));
    icon.Rect(0, 14, 15, 23, TColor(235, 30, 20), 1);
    icon.Rect(17, 14, 32, 23, TColor(60, 130, 255), 1);
    for (const double x : {3.5, 11.5, 20.5, 28.5})
        icon.Circle({x, 25}, 3, TColor(0, 150, 150));
    icon.Arrow({1, 7}, {14.5, 7}, TColor(235, 30, 20), 2.5, 7);
    icon.Arrow({31, 7}, {17.5, 7}, TColor(60, 130, 255), 2.5, 7);
    icon.SaveIcon("carts.ico");
}

void DrawPictures()
{
    DrawCart("red_cart.bmp", TColor(255, 84, 70), TColor(176, 0, 0));
    DrawCart("blue_cart.bmp", TColor(84, 128, 255), TColor(0, 16, 176));
    DrawIcon();
}
