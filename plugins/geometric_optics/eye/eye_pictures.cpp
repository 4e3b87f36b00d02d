#include "plugins/shared/rays/icon_optics.h"
#include "winlib/values/angles.h"

#include <cmath>

namespace
{

// The eyeball in section, looking left. The scheme draws the lens at (27, 70), 35 pixels up and down, and the
// rays; on the axis the retina lies at x = 129. The inside is dark, for the rays' sake.
constexpr int size = 141;
constexpr TSpot centre{72.5, 70.5};
constexpr double innerWidth = 57, innerHeight = 61; // half of each

constexpr TColor sclera(240, 236, 226), choroid(150, 50, 45), retina(255, 165, 130), nerve(235, 205, 140);
constexpr TColor cornea(150, 205, 235), chamber(20, 50, 80), iris(70, 140, 210), muscle(205, 95, 85);

// A coat of the eyeball, `out` pixels outside the retina's surface; degrees count from the back.
TSpots Coat(double out, int reach)
{
    TSpots spots;
    for (int degrees = -reach; degrees <= reach; ++degrees) {
        const double angle = degrees * degree;
        spots.push_back({centre.x + (innerWidth + out) * std::cos(angle),
                         centre.y + (innerHeight + out) * std::sin(angle)});
    }
    return spots;
}

void DrawEyeball(TCanvas& eye)
{
    const TSpot corneaCentre{51, centre.y};
    eye.Circle(corneaCentre, 48, chamber);
    eye.Arc(corneaCentre, 48, 115, 245, cornea, 3);
    eye.Polygon(Coat(2, 138), TInk::Radial(centre, innerHeight, TColor(14, 24, 48), TColor(40, 52, 88)));

    eye.Polygon({{131, 85}, {141, 92}, {138, 108}, {125, 100}}, sclera);
    eye.Lines(Coat(6, 134), sclera, 4);
    eye.Lines(Coat(3.3, 134), choroid, 2);
    eye.Lines(Coat(1.2, 108), retina, 2.5);
    eye.Polygon({{127.5, 87.5}, {140.4, 95.5}, {138.6, 104.5}, {124.5, 95.5}}, nerve);

    for (const int side : {-1, 1}) {
        const auto at = [&](double x, double height) { return TSpot{x, centre.y + side * height}; };
        eye.Polygon({at(27, 44), at(42, 53), at(39, 45), at(31, 40)}, muscle);
        eye.Line(at(32, 42), at(27.5, 35), sclera, 1);
        eye.Line(at(27, 44), at(21, 37.5), iris, 3);
    }
}

void DrawIcon()
{
    TCanvas icon(32, 32);
    TSpots lids;
    for (const int side : {1, -1})
        for (int i = -8; i < 8; ++i)
            lids.push_back({16 + side * 15 * i / 8.0, 16 + side * 10 * (1 - i * i / 64.0)});
    lids.push_back(lids.front());
    icon.Polygon(lids, TColor::White);
    icon.Circle({16, 16}, 7.5, iconRim);
    icon.Circle({16, 16}, 3.5, TColor::Black);
    icon.Circle({13.5, 13.5}, 1.5, TColor::White);
    icon.Lines(lids, TColor(170, 100, 60), 2);
    icon.SaveIcon("eye.ico");
}

} // namespace

void DrawPictures()
{
    TCanvas eyeball(size, size);
    DrawEyeball(eyeball);
    eyeball.SaveMasked("eyeball", TColor::Black);
    DrawIcon();
}
