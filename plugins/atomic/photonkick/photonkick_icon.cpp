#include "artwork/pictures/canvas.h"

#include <cmath>

// A wave comes to an electron; a longer one leaves upwards, and the electron downwards.
void DrawPictures()
{
    const TColor longer(255, 70, 30);
    TCanvas icon(32, 32);
    icon.Graph(
        1, 13, [](double x) { return 18 + 3.5 * std::sin(x * 1.05); }, TColor(200, 60, 255), 2.2);
    icon.Curve({{18, 14}, {18, 9}, {24, 10}, {24.5, 5.5}}, longer, 2.2);
    icon.Arrow({24.5, 5.5}, {30.5, 0.5}, longer, 2.2, 6);
    icon.Arrow({17, 18}, {31, 30}, TColor(0, 170, 190), 2.5, 7);
    icon.Circle({17, 18}, 5, TInk::Radial({15.5, 16.5}, 6, TColor(210, 255, 255), TColor(0, 150, 190)));
    icon.SaveIcon("photonkick.ico");
}
