#include "artwork/pictures/canvas.h"

#include <cmath>
#include <numbers>

// Windings on a core, and the sign of alternating current.
static void DrawCoil()
{
    TCanvas coil(16, 16, TColor::White);
    coil.Pixels(0, 0,
                {"..........##....", "...####..#..#..#", "...#..#......##.", "...#..#.........",
                 ".###########....", "#..#..#.........", ".########.......", "...#..#..#......",
                 ".########.......", "#..#..#.........", ".########.......", "...#..#..#......",
                 ".########.......", "#..#..#.........", ".###########....", "...####........."},
                {{'#', TColor::Black}});
    coil.SaveBmp("coil.bmp");
}

// The second mode of a string between two walls.
static void DrawIcon()
{
    const auto swing = [](double height) {
        return [height](double x) { return 16 - height * std::sin((x - 4) * std::numbers::pi / 12); };
    };
    TCanvas icon = IconTile(TColor(255, 252, 240), TColor(150, 140, 110), 4);
    icon.Graph(4, 28, swing(-9), TColor(245, 150, 110), 2);
    icon.Graph(4, 28, swing(9), TColor(200, 20, 0), 2.6);
    icon.Rect(2, 6, 5, 26, TColor(60, 60, 70));
    icon.Rect(27, 6, 30, 26, TColor(60, 60, 70));
    icon.SaveIcon("standingcord.ico");
}

void DrawPictures()
{
    DrawCoil();
    DrawIcon();
}
