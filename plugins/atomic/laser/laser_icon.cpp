#include "artwork/pictures/canvas.h"

// A tube whose red beam ends in a star.
void DrawPictures()
{
    const TColor beam(255, 30, 20);
    const TSpot spot{21, 11};
    TCanvas icon(32, 32);
    icon.Line({9, 23}, spot, beam, 3);
    icon.Line({4.5, 27.5}, {9, 23}, TColor(70, 70, 80), 9);
    icon.Line({4.5, 27.5}, {9, 23}, TColor(200, 205, 215), 6);
    for (const TSpot& ray : TSpots{{10, 0}, {0, 10}, {6.5, 6.5}, {6.5, -6.5}})
        icon.Line({spot.x - ray.x, spot.y - ray.y}, {spot.x + ray.x, spot.y + ray.y}, beam, 2);
    icon.Circle(spot, 5, TInk::Radial(spot, 5, TColor(255, 255, 200), beam));
    icon.SaveIcon("laser.ico");
}
