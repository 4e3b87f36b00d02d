#include "quarion/pictures/shapes.h"

void DrawLoudspeaker(TCanvas& canvas, TSpot at, double size)
{
    const auto spot = [&](double x, double y) { return TSpot{at.x + x * size, at.y + y * size}; };
    const TSpots shape{spot(0.04, 0.35), spot(0.22, 0.35), spot(0.5, 0.1),
                       spot(0.5, 0.9),   spot(0.22, 0.65), spot(0.04, 0.65)};
    canvas.Polygon(shape, TInk::Linear(spot(0, 0.1), TColor(140, 175, 225), spot(0, 0.9), darkBlue));
    TSpots outline = shape;
    outline.push_back(shape.front());
    canvas.Lines(outline, darkBlue, size * 0.05);
}

void DrawSoundWaves(TCanvas& canvas, TSpot at, double size)
{
    const TSpot source{at.x + size * 0.45, at.y + size * 0.5};
    for (const double radius : {0.2, 0.34, 0.48})
        canvas.Arc(source, radius * size, -42, 42, green, size * 0.075);
}

void DrawSheet(TCanvas& canvas, TSpot at, double width, double height, int lines)
{
    const double right = at.x + width, bottom = at.y + height, fold = width * 0.28;
    const TSpots shape{
        {at.x, at.y}, {right - fold, at.y}, {right, at.y + fold}, {right, bottom}, {at.x, bottom}};
    canvas.Polygon(shape, TInk::Linear({at.x, at.y}, TColor::White, {right, bottom}, TColor(215, 225, 245)));
    for (int i = 0; i < lines; ++i) {
        const double y = at.y + fold + (height - fold) * (i + 0.5) / lines;
        canvas.Line({at.x + width * 0.18, y}, {right - width * (i == lines - 1 ? 0.45 : 0.18), y},
                    TColor(120, 135, 165), 1);
    }
    TSpots outline = shape;
    outline.push_back(shape.front());
    canvas.Lines(outline, darkBlue, 1);
    canvas.Lines({{right - fold, at.y}, {right - fold, at.y + fold}, {right, at.y + fold}}, darkBlue, 1);
}

// Leans to the right above its tip.
void DrawPencil(TCanvas& canvas, TSpot tip, double length)
{
    const double half = length * 0.13;
    const auto spot = [&](double along, double across) {
        constexpr double slope = 0.7071;
        return TSpot{tip.x + (along + across) * slope, tip.y + (across - along) * slope};
    };
    const double neck = length * 0.28, end = length * 0.82;
    canvas.Polygon({spot(0, 0), spot(neck, -half), spot(neck, half)}, TColor(250, 215, 160));
    canvas.Polygon(
        {spot(neck, -half), spot(end, -half), spot(end, half), spot(neck, half)},
        TInk::Linear(spot(neck, -half), TColor(255, 210, 60), spot(neck, half), TColor(235, 130, 0)));
    canvas.Polygon({spot(end, -half), spot(length, -half), spot(length, half), spot(end, half)}, red);
    canvas.Lines({spot(0, 0), spot(neck, -half), spot(length, -half), spot(length, half), spot(neck, half),
                  spot(0, 0)},
                 TColor(70, 40, 0), 1);
    canvas.Line(spot(0, 0), spot(length * 0.08, 0), TColor::Black, 1.5);
}

void DrawInfo(TCanvas& canvas, TSpot centre, double radius)
{
    canvas.Circle(centre, radius,
                  TInk::Radial({centre.x - radius * 0.3, centre.y - radius * 0.4}, radius * 1.5,
                               TColor(110, 170, 250), TColor(0, 50, 160)));
    canvas.Ring(centre, radius, darkBlue, radius * 0.1);
    canvas.Circle({centre.x, centre.y - radius * 0.48}, radius * 0.17, TColor::White);
    canvas.Rect(centre.x - radius * 0.15, centre.y - radius * 0.18, centre.x + radius * 0.15,
                centre.y + radius * 0.62, TColor::White);
}

void DrawBook(TCanvas& canvas, TSpot at, double size)
{
    const auto spot = [&](double x, double y) { return TSpot{at.x + x * size, at.y + y * size}; };
    canvas.Polygon({spot(0.04, 0.24), spot(0.5, 0.36), spot(0.96, 0.24), spot(0.96, 0.84), spot(0.5, 0.96),
                    spot(0.04, 0.84)},
                   TInk::Linear(spot(0, 0), blue, spot(1, 1), darkBlue));
    canvas.Polygon({spot(0.1, 0.16), spot(0.5, 0.28), spot(0.5, 0.88), spot(0.1, 0.76)}, TColor::White);
    canvas.Polygon({spot(0.9, 0.16), spot(0.5, 0.28), spot(0.5, 0.88), spot(0.9, 0.76)},
                   TColor(220, 228, 246));
    canvas.Lines({spot(0.5, 0.28), spot(0.1, 0.16), spot(0.1, 0.76), spot(0.5, 0.88), spot(0.9, 0.76),
                  spot(0.9, 0.16), spot(0.5, 0.28), spot(0.5, 0.88)},
                 darkBlue, size * 0.04);
    for (const double y : {0.34, 0.48, 0.62}) {
        canvas.Line(spot(0.18, y - 0.02), spot(0.42, y + 0.05), TColor(120, 135, 165), size * 0.045);
        canvas.Line(spot(0.82, y - 0.02), spot(0.58, y + 0.05), TColor(120, 135, 165), size * 0.045);
    }
}

void DrawPictures()
{
    DrawNodeIcons();
    DrawButtons();
    DrawSplash();
}
