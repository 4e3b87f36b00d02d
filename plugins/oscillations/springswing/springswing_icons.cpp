#include "artwork/pictures/canvas.h"

namespace
{

const TColor wood(196, 140, 60);
const TColor steel(120, 128, 140);

// A bob at the end of its swing, above its path.
void DrawPendulum()
{
    TCanvas icon(32, 32);
    icon.Arc({14, 4}, 22, 236, 290, TColor(240, 60, 30), 2);
    icon.Line({14, 4}, {23, 23}, steel, 2);
    icon.Rect(4, 1, 24, 5, wood, 1);
    icon.Circle({23.5, 24}, 6.5, TInk::Radial({21.5, 22}, 8, TColor(200, 230, 255), TColor(20, 110, 240)));
    icon.SaveIcon("pendulum.ico");
}

// A block on a spring, between wall and floor.
void DrawSpring()
{
    TCanvas icon(32, 32);
    icon.Lines({{3, 17}, {6, 10}, {9, 23}, {12, 10}, {15, 23}, {17, 17}, {20, 17}}, steel, 2);
    icon.Rect(0, 4, 4, 30, wood);
    icon.Rect(0, 26, 32, 30, wood);
    icon.Rect(19, 10, 31, 26, TInk::Linear({19, 10}, TColor(150, 205, 255), {31, 26}, TColor(20, 110, 240)),
              1);
    icon.SaveIcon("spring.ico");
}

} // namespace

void DrawPictures()
{
    DrawPendulum();
    DrawSpring();
}
