#include "artwork/pictures/canvas.h"

static constexpr TColor sky = TColor::Black;

// Both sides of a shape, from the right one: x counts from the axis.
static TSpots Mirrored(double axis, const TSpots& right)
{
    TSpots outline;
    for (const TSpot& spot : right)
        outline.push_back({axis + spot.x, spot.y});
    for (auto spot = right.rbegin(); spot != right.rend(); ++spot)
        outline.push_back({axis - spot->x, spot->y});
    return outline;
}

// The fuel gauge is drawn into its window.
static void DrawRocket()
{
    constexpr double axis = 14.5;
    const TInk red = TInk::Linear({4, 0}, TColor(255, 90, 70), {26, 0}, TColor(180, 20, 20));
    TCanvas rocket(30, 90);
    rocket.Polygon(Mirrored(axis, {{3.5, 78}, {6.5, 88}}),
                   TInk::Linear({9, 0}, TColor(200, 204, 210), {21, 0}, TColor(100, 104, 114)));
    rocket.Polygon(Mirrored(axis, {{9, 60}, {14.5, 74}, {14.5, 89}, {11, 82}, {8, 79}}), red);
    rocket.Polygon(
        Mirrored(axis, SmoothSpots({{0, 0}, {4.5, 7}, {7.6, 15}, {9.3, 25}, {9.5, 36}, {9.5, 66}, {8, 81}})),
        TInk::Linear({12, 0}, TColor::White, {25, 0}, TColor(186, 192, 204)));
    rocket.Polygon(Mirrored(axis, SmoothSpots({{0, 0}, {4.5, 7}, {7.3, 14}})), red);
    rocket.Rect(5.4, 22, 23.6, 23, TColor(140, 146, 160));
    rocket.Rect(5, 68, 24, 69, TColor(140, 146, 160));
    rocket.Rect(7, 27, 22, 64, TColor(70, 76, 92));
    rocket.Rect(8, 28, 21, 63, TColor::LtCyan);
    rocket.SaveMasked("rocket", sky);
}

static void DrawFlame()
{
    const TSpot tips[] = {{6, 25}, {5, 20}, {7, 23}};
    TCanvas film(12, 75);
    int y = 0;
    for (const TSpot& tip : tips) {
        TCanvas frame(12, 25);
        const auto tongue = [&](double size, TColor color) {
            const double half = 5.5 * size;
            const double length = tip.y * size;
            frame.Polygon(SmoothSpots({{5.6 - half * 0.8, 0},
                                       {5.6 - half, length / 3},
                                       {tip.x, length},
                                       {5.6 + half, length / 3},
                                       {5.6 + half * 0.8, 0}}),
                          color);
        };
        tongue(1, TColor(255, 70, 10));
        tongue(0.75, TColor(255, 190, 30));
        tongue(0.45, TColor(255, 255, 220));
        film.Put(frame, 0, y);
        y += frame.Height();
    }
    film.SaveMasked("flame", sky);
}

// The arm of the launch tower, which holds the rocket by its left end.
static void DrawTower()
{
    const TColor steel(170, 176, 186);
    TCanvas tower(61, 25);
    for (double x = 6; x < 61; x += 18) {
        tower.Line({x, 3}, {x + 18, 22}, TColor(128, 134, 146), 1.5);
        tower.Line({x, 22}, {x + 18, 3}, TColor(128, 134, 146), 1.5);
        tower.Rect(x - 1, 2, x + 1, 23, steel);
    }
    tower.Rect(0, 1, 61, 4, steel);
    tower.Rect(0, 21, 61, 24, steel);
    for (const double y : {0.0, 20.0})
        tower.Rect(0, y, 3, y + 5, TColor(240, 170, 40));
    tower.SaveMasked("tower", sky);
}

// A rocket on its way up to the right.
static void DrawIcon()
{
    TCanvas icon(32, 32);
    const auto part = [&icon](const TSpots& right, const TInk& ink) {
        TSpots turned;
        for (const TSpot& spot : Mirrored(0, right))
            turned.push_back(TSpot{31.5, 0.5} + TSpot{spot.x - spot.y, spot.x + spot.y} / std::sqrt(2));
        icon.Polygon(turned, ink);
    };
    part({{3, 28}, {4.5, 33}, {0, 44}}, TColor(255, 150, 0));
    part({{5, 18}, {11, 28}, {11, 32}, {4, 28}}, TColor(230, 30, 20));
    part({{0, 0}, {4.5, 6}, {6, 13}, {6, 22}, {4.5, 29}}, TColor(110, 120, 140));
    part({{0, 2}, {3.3, 7}, {4.6, 13}, {4.6, 22}, {3.3, 28}}, TColor(232, 238, 248));
    part({{0, 0}, {4.5, 6}, {5.2, 9}}, TColor(230, 30, 20));
    icon.Circle({20.5, 11.5}, 2.6, TColor(20, 110, 240));
    icon.SaveIcon("reactive.ico");
}

void DrawPictures()
{
    DrawRocket();
    DrawFlame();
    DrawTower();
    DrawIcon();
}
