#include "artwork/pictures/canvas.h"

// Each icon is a body of its own colour on a red axis.
namespace
{

void DrawAxis(TCanvas& icon, double x, double top, double bottom)
{
    icon.Rect(x - 1, top, x + 1, bottom, TColor(245, 50, 40));
}

void DrawBall(TCanvas& icon, TSpot centre, double radius, TColor color)
{
    const TSpot highlight{centre.x - radius / 3, centre.y - radius / 3};
    icon.Circle(centre, radius, TInk::Radial(highlight, radius * 1.1, TColor(235, 245, 255), color));
}

void DrawShot()
{
    TCanvas icon(32, 32);
    DrawAxis(icon, 17, 0, 32);
    icon.Rect(4, 16, 30, 18, TColor(130, 138, 150));
    for (const double x : {6.5, 26.5})
        DrawBall(icon, {x, 17}, 5.5, TColor(20, 110, 240));
    icon.SaveIcon("shot.ico");
}

void DrawPlate()
{
    TCanvas icon(32, 32);
    DrawAxis(icon, 17, 20, 32);
    icon.Rect(2, 14, 22, 26, TColor(235, 160, 50));
    icon.Polygon({{2, 14}, {10, 6}, {30, 6}, {22, 14}}, TColor(250, 210, 120));
    icon.Polygon({{22, 14}, {30, 6}, {30, 18}, {22, 26}}, TColor(180, 110, 25));
    DrawAxis(icon, 17, 0, 10);
    icon.SaveIcon("plate.ico");
}

void DrawSphere()
{
    TCanvas icon(32, 32);
    DrawAxis(icon, 17, 20, 32);
    DrawBall(icon, {17, 16}, 12, TColor(20, 110, 240));
    DrawAxis(icon, 17, 0, 7);
    icon.SaveIcon("sphere.ico");
}

void DrawCylinder()
{
    const TInk side = TInk::Linear({6, 0}, TColor(110, 215, 120), {28, 0}, TColor(20, 135, 60));
    TCanvas icon(32, 32);
    DrawAxis(icon, 17, 20, 32);
    icon.Ellipse({17, 23}, 11, 4.5, side);
    icon.Rect(6, 9, 28, 23, side);
    icon.Ellipse({17, 9}, 11, 4.5, TColor(165, 235, 165));
    DrawAxis(icon, 17, 0, 9);
    icon.SaveIcon("cylinder.ico");
}

void DrawSlender()
{
    TCanvas icon(32, 32);
    DrawAxis(icon, 5, 0, 32);
    icon.Line({5, 24}, {28, 7}, TColor(170, 90, 220), 5);
    icon.Line({5, 23}, {27.5, 6.3}, TColor(230, 200, 250), 1.2);
    icon.SaveIcon("slender.ico");
}

} // namespace

void DrawPictures()
{
    DrawShot();
    DrawPlate();
    DrawSphere();
    DrawCylinder();
    DrawSlender();
}
