#include "artwork/pictures/canvas.h"
#include "winlib/values/angles.h"

#include <algorithm>

namespace
{

// Outlines on the globe: degrees east and north.
// clang-format off
const TSpots africa{
    {-6, 36}, {10, 37}, {11, 33}, {19, 30}, {22, 33}, {32, 31}, {37, 20}, {43, 11}, {51, 12}, {47, 4}, {39, -5},
    {41, -15}, {35, -21}, {32, -29}, {26, -34}, {19, -35}, {15, -27}, {12, -17}, {13, -10}, {9, -1}, {9, 4}, {4, 6},
    {-8, 4}, {-17, 13}, {-16, 22}, {-10, 30}};
const TSpots eurasia{
    {-9, 37}, {-9, 43}, {-1, 44}, {-4, 48}, {8, 54}, {20, 55}, {24, 59}, {30, 60}, {22, 61}, {24, 66}, {17, 61},
    {14, 56}, {10, 59}, {5, 59}, {14, 68}, {26, 71}, {42, 67}, {68, 70}, {100, 77}, {140, 72}, {140, 55}, {122, 38},
    {120, 25}, {107, 20}, {106, 10}, {98, 10}, {92, 22}, {81, 15}, {77, 8}, {72, 21}, {66, 25}, {57, 26}, {49, 30},
    {52, 24}, {59, 22}, {54, 17}, {44, 13}, {40, 21}, {34, 30}, {36, 37}, {27, 37}, {27, 41}, {41, 41}, {33, 46},
    {28, 44}, {23, 38}, {19, 42}, {13, 46}, {17, 39}, {9, 44}, {3, 43}, {-2, 37}};
const TSpots southAmerica{
    {-72, 11}, {-60, 8}, {-51, 3}, {-35, -6}, {-39, -14}, {-41, -22}, {-48, -26}, {-57, -37}, {-68, -52}, {-72, -30},
    {-80, -5}};
const TSpots northAmerica{{-56, 50}, {-64, 60}, {-80, 70}, {-110, 68}, {-100, 30}, {-80, 30}, {-70, 43}};
const TSpots britain{{-5, 50}, {1, 51}, {-3, 58}, {-6, 57}};
const TSpots madagascar{{49, -12}, {50, -16}, {47, -25}, {44, -24}, {44, -17}};
const TSpots greenland{{-44, 60}, {-22, 70}, {-20, 81}, {-60, 82}, {-54, 68}};
const TSpots arcticIce{{0, 80}, {60, 80}, {120, 79}, {180, 74}, {-120, 75}, {-60, 82}};
const TSpots sahara{{-15, 18}, {-9, 29}, {8, 33}, {19, 29}, {31, 30}, {36, 19}, {30, 13}, {10, 14}};
const TSpots arabia{{36, 31}, {46, 33}, {51, 23}, {58, 22}, {53, 18}, {45, 14}, {41, 21}};
const TSpots asianDeserts{{52, 31}, {56, 44}, {72, 45}, {100, 44}, {90, 35}, {70, 27}, {58, 27}};
const TSpots kalahari{{14, -19}, {24, -21}, {24, -29}, {17, -29}};
const TSpots cloudBands[] = {
    {{-50, 38}, {-36, 44}, {-24, 52}, {-14, 55}}, {{-38, 7}, {-28, 4}, {-18, 5}},
    {{-24, -24}, {-12, -33}, {4, -38}, {20, -44}}, {{56, -4}, {68, -7}, {82, -3}}, {{42, -36}, {56, -32}, {68, -24}},
    {{38, 57}, {54, 59}, {72, 56}}};
// clang-format on

// The Earth with Africa in the middle, lit from the upper left.
class TGlobe
{
public:
    TGlobe(TCanvas& canvas, TSpot centre, double radius) : canvas_(canvas), centre_(centre), radius_(radius)
    {
    }

    void DrawSurface() const
    {
        canvas_.Circle(centre_, radius_,
                       TInk::Radial(centre_, radius_, TColor(20, 95, 215), TColor(50, 140, 245)));
        for (const TSpots* land : {&africa, &eurasia, &southAmerica, &northAmerica, &britain, &madagascar})
            canvas_.Polygon(Seen(*land), TColor(70, 170, 70));
        for (const TSpots* desert : {&sahara, &arabia, &asianDeserts, &kalahari})
            canvas_.Polygon(Seen(*desert), TInk(TColor(235, 205, 125), 0.9));
        for (const TSpots* ice : {&greenland, &arcticIce})
            canvas_.Polygon(Seen(*ice), TColor(240, 248, 255));
    }

    void DrawClouds() const
    {
        for (const TSpots& band : cloudBands)
            for (const double width : {3.0, 1.3})
                canvas_.Curve(Seen(band), TInk(TColor::White, 0.3), width);
    }

    // On a black ground.
    void DrawShadow() const
    {
        for (int y = 0; y < canvas_.Height(); ++y)
            for (int x = 0; x < canvas_.Width(); ++x) {
                const TSpot p = (TSpot{x + 0.5, y + 0.5} - centre_) / radius_;
                const double towardsUs = std::sqrt(std::max(1 - Dot(p, p), 0.0));
                const double light = Dot(p, {-0.45, -0.35}) + 0.82 * towardsUs;
                canvas_.Rect(x, y, x + 1, y + 1,
                             TInk(TColor::Black, std::clamp(0.55 * (0.8 - light), 0.0, 0.7)));
            }
        canvas_.Ring(centre_, radius_ - 0.6, TInk(TColor(130, 190, 255), 0.4), 1.2);
    }

private:
    // What lies behind the globe goes to its rim.
    TSpots Seen(TSpots places) const
    {
        constexpr TSpot middle = TSpot{18, 17} * degree;
        for (TSpot& place : places) {
            const double east = place.x * degree - middle.x;
            const double north = place.y * degree;
            const double front = std::cos(north) * std::cos(east);
            const TSpot seen{std::cos(north) * std::sin(east),
                             front * std::sin(middle.y) - std::sin(north) * std::cos(middle.y)};
            const bool isBehind = front * std::cos(middle.y) + std::sin(north) * std::sin(middle.y) < 0;
            place = centre_ + radius_ * (isBehind ? seen.Direction() : seen);
        }
        return places;
    }

    TCanvas& canvas_;
    TSpot centre_;
    double radius_;
};

} // namespace

void DrawPictures()
{
    TCanvas earth(49, 49, TColor::Black);
    const TGlobe globe(earth, {24.5, 24.5}, 24.5);
    globe.DrawSurface();
    globe.DrawClouds();
    globe.DrawShadow();
    earth.SaveBmp("earth.bmp");

    TCanvas icon(32, 32);
    icon.Rect(0, 1, 32, 31, TColor(12, 12, 24), 5);
    icon.Frame(0, 1, 32, 31, TColor(150, 155, 180), 1, 5);
    TSpots orbit = EllipseOutline({16, 16}, 13, 10.5);
    orbit.push_back(orbit.front());
    icon.Lines(orbit, TColor::White, 1.5);
    TGlobe(icon, {12, 16}, 6.5).DrawSurface();
    icon.Circle({25, 8.8}, 3.4, TColor(255, 215, 40));
    icon.SaveIcon("planetpath.ico");
}
