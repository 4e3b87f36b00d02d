#include "artwork/pictures/canvas.h"

// A ball on its parabola over a meadow.
void DrawPictures()
{
    const auto parabola = [](double x) { return 7 + 0.135 * (x - 16) * (x - 16); };
    const TSpot ball{22, parabola(22)};
    TCanvas icon(32, 32);
    icon.Rect(1, 1, 31, 31, TInk::Linear({0, 1}, TColor(190, 225, 255), {0, 26}, TColor::White), 4);
    icon.Rect(1, 26, 31, 31, TColor(50, 160, 50), 2);
    icon.Frame(1, 1, 31, 31, TColor(90, 125, 160), 1, 4);
    icon.Graph(4.5, 27.5, parabola, TColor(0, 40, 190), 2.4);
    icon.Circle(ball, 4.6,
                TInk::Radial(ball - TSpot{1.5, 1.5}, 5.5, TColor(255, 180, 140), TColor(210, 20, 0)));
    icon.SaveIcon("shooting.ico");
}
