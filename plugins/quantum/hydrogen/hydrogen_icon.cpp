#include "artwork/pictures/canvas.h"

// The four lobes of a d orbital.
void DrawPictures()
{
    const TColor night(16, 16, 8);
    TCanvas icon = IconTile(night, TColor(180, 180, 160));
    for (const double x : {-1, 1})
        for (const double y : {-1, 1}) {
            const TSpot outwards{x, y};
            const TSpot centre{16, 16};
            icon.Circle(
                centre + 6.5 * outwards, 5.6,
                TInk::Radial(centre + 5.5 * outwards, 7.5, TColor(255, 255, 150), TColor(150, 120, 0)));
        }
    icon.Circle({16, 16}, 2, TColor(255, 60, 40));
    icon.SaveIcon("hydrogen.ico");
}
