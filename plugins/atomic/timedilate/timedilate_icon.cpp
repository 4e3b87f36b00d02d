#include "artwork/pictures/canvas.h"

// A dial whose hand lags: the red sector is the time lost.
void DrawPictures()
{
    const TSpot centre{16, 16};
    TCanvas icon(32, 32);
    icon.Circle(centre, 15, TColor(230, 160, 0));
    icon.Circle(centre, 12, TColor::White);
    icon.Polygon(
        {centre, {16, 4}, {20.1, 4.7}, {23.7, 6.8}, {26.4, 10}, {27.8, 13.9}, {27.8, 18.1}, {26.4, 22}},
        TColor(255, 130, 110));
    for (int hour = 0; hour < 12; ++hour)
        icon.Arc(centre, 10.5, 30 * hour - 1, 30 * hour + 1, TColor(64, 64, 64), 1.3);
    icon.Line(centre, {16, 6}, TColor::Black, 2.2);
    icon.Line(centre, {24, 20.6}, TColor::Black, 2.2);
    icon.SaveIcon("timedilate.ico");
}
