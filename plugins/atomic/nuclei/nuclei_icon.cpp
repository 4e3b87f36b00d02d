#include "artwork/pictures/canvas.h"

// A cluster of protons and neutrons.
void DrawPictures()
{
    constexpr double radius = 6.5;
    TCanvas icon(32, 32);
    bool isProton = true;
    for (const TSpot& spot :
         TSpots{{11.5, 7.5}, {21, 8}, {25, 16.5}, {20.5, 24.5}, {11, 24.5}, {7, 16}, {16, 16}}) {
        const TSpot shine{spot.x - 2, spot.y - 2};
        icon.Circle(spot, radius,
                    isProton ? TInk::Radial(shine, 8, TColor(255, 190, 170), TColor(210, 0, 0))
                             : TInk::Radial(shine, 8, TColor(200, 230, 255), TColor(20, 90, 230)));
        isProton = !isProton;
    }
    icon.SaveIcon("nuclei.ico");
}
