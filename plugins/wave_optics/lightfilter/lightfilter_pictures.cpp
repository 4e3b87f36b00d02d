#include "artwork/pictures/canvas.h"
#include "winlib/values/angles.h"

#include <cmath>

// A bulb on a stand; its filament is at (32, 37).
static void DrawLamp(TCanvas& lamp)
{
    const TColor light(215, 220, 230);
    const TColor dark(70, 75, 90);
    lamp.Ellipse({32, 104}, 25, 8, TInk::Linear({7, 0}, TColor(120, 125, 140), {57, 0}, TColor(45, 50, 60)));
    lamp.Ellipse({32, 100.5}, 25, 8, TInk::Linear({7, 0}, light, {57, 0}, dark));
    lamp.Rect(29, 76, 35, 102, TInk::Linear({29, 0}, TColor::White, {35, 0}, dark), 2);

    const TInk glass = TInk::Radial({32, 36}, 25, TColor(255, 255, 240), TColor(255, 205, 40));
    lamp.Polygon({{18, 44}, {46, 44}, {40, 56}, {39, 62}, {25, 62}, {24, 56}}, glass);
    lamp.Circle({32, 35}, 17, glass);
    const TColor wire(150, 120, 60);
    lamp.Lines({{30, 61}, {30, 50}, {25, 38}}, wire, 0.8);
    lamp.Lines({{34, 61}, {34, 50}, {39, 38}}, wire, 0.8);
    lamp.Graph(
        25, 39, [](double x) { return 37.5 - 2 * std::sin((x - 25) * 1.8); }, TColor(255, 110, 0), 1.2);

    lamp.Rect(24, 61, 40, 70, TInk::Linear({24, 0}, TColor(250, 220, 130), {40, 0}, TColor(130, 90, 20)), 1);
    for (const double y : {63.5, 66.5})
        lamp.Line({24.5, y + 0.5}, {39.5, y - 0.5}, TColor(100, 70, 10), 0.8);
    lamp.Rect(22, 69, 42, 81, TInk::Linear({22, 0}, light, {42, 0}, dark), 3);

    for (const int degrees : {-20, 55, 125, 162, 200}) {
        const double angle = degrees * degree;
        const auto at = [angle](double r) {
            return TSpot{32 + r * std::cos(angle), 35 - r * std::sin(angle)};
        };
        lamp.Line(at(20.5), at(25.5), TColor(255, 235, 90), 1.5);
    }
}

// Two crossed polaroids, dark where they overlap.
static void DrawIcon()
{
    TCanvas icon(32, 32);
    icon.Rect(1, 1, 22, 22, TColor(255, 215, 40), 2);
    icon.Rect(10, 10, 31, 31, TColor(40, 200, 200), 2);
    for (const double at : {5.0, 11.0, 17.0}) {
        icon.Line({at, 3}, {at, at < 10 ? 20.0 : 10.0}, TColor(150, 70, 0), 2);
        icon.Line({at > 10 ? 22.0 : 12.0, 32 - at}, {29, 32 - at}, TColor(0, 80, 90), 2);
    }
    icon.Rect(10, 10, 22, 22, TColor::Black);
    icon.SaveIcon("lightfilter.ico");
}

void DrawPictures()
{
    TCanvas lamp(64, 113);
    DrawLamp(lamp);
    lamp.SaveMasked("lamp", TColor::Black);
    DrawIcon();
}
