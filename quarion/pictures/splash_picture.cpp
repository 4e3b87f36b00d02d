#include "quarion/pictures/shapes.h"

#include <cmath>

// White light falls on a glass prism and leaves it as a spectrum.

namespace
{

constexpr int width = 640;
constexpr int height = 400;

constexpr TSpot apex{300, 62};
constexpr TSpot left{188, 256};
constexpr TSpot right{412, 256};
constexpr TSpot lamp{0, 236};
constexpr TSpot entry{244, 159};

// Snell's law for a ray that meets a face from the side to which `normal` points:
//   n₁ sin α = n₂ sin β      ratio = n₁ / n₂
TSpot Refracted(TSpot ray, TSpot normal, double ratio)
{
    const double cosine = -Dot(ray, normal);
    const double sine2 = ratio * ratio * (1 - cosine * cosine);
    return ray * ratio + normal * (ratio * cosine - std::sqrt(1 - sine2));
}

// Where a ray meets the line from `a` to `b`.
TSpot Meeting(TSpot from, TSpot ray, TSpot a, TSpot b)
{
    const TSpot normal{a.y - b.y, b.x - a.x};
    return from + ray * (Dot(a - from, normal) / Dot(ray, normal));
}

struct TPath {
    TSpot exit;
    TSpot end;
};

// The dispersion is stronger than that of glass, for the eye.
TPath PathOf(double colour)
{
    const double index = 1.44 + 0.13 * colour;
    // The faces' normals, into the glass
    const TSpot leftFace{left.y - apex.y, apex.x - left.x};
    const TSpot rightFace{apex.y - right.y, right.x - apex.x};
    const TSpot inside = Refracted((entry - lamp).Direction(), -leftFace.Direction(), 1 / index);
    const TSpot exit = Meeting(entry, inside, apex, right);
    const TSpot outside = Refracted(inside, rightFace.Direction(), index);
    return {exit, Meeting(exit, outside, {width, 0}, {width, height})};
}

// From red, 0, to violet, 1
TColor SpectrumColour(double place)
{
    static const TColor colours[] = {TColor(235, 20, 20), TColor(255, 130, 0), TColor(255, 235, 0),
                                     TColor(30, 205, 60), TColor(0, 190, 235), TColor(40, 80, 245),
                                     TColor(140, 30, 220)};
    const double scaled = std::clamp(place, 0.0, 1.0) * 6;
    const int lower = std::min(5, static_cast<int>(scaled));
    const TColor a = colours[lower], b = colours[lower + 1];
    const auto mix = [t = scaled - lower](int from, int to) {
        return static_cast<int>(from + (to - from) * t);
    };
    return {mix(a.Red(), b.Red()), mix(a.Green(), b.Green()), mix(a.Blue(), b.Blue())};
}

void DrawGround(TCanvas& canvas)
{
    canvas.Rect(0, 0, width, height,
                TInk::Linear({0, 0}, TColor(4, 8, 30), {width, height}, TColor(18, 44, 104)));
    for (int x = 20; x < width; x += 40)
        canvas.Line({x + 0.5, 0}, {x + 0.5, height}, TInk(TColor(130, 170, 255), 0.09), 1);
    for (int y = 20; y < height; y += 40)
        canvas.Line({0, y + 0.5}, {width, y + 0.5}, TInk(TColor(130, 170, 255), 0.09), 1);
}

void DrawSpectrum(TCanvas& canvas)
{
    constexpr int steps = 84;
    for (int i = 0; i < steps; ++i) {
        const double from = static_cast<double>(i) / steps, to = (i + 1.0) / steps;
        const TPath a = PathOf(from), b = PathOf(to);
        const TColor colour = SpectrumColour((from + to) / 2);
        canvas.Polygon({entry, a.exit, b.exit}, TInk(colour, 0.9));
        canvas.Polygon({a.exit, a.end, b.end, b.exit}, colour);
    }
}

void DrawPrism(TCanvas& canvas)
{
    canvas.Polygon({apex, right, left}, TInk(TColor(150, 190, 255), 0.16));
    canvas.Polygon({apex, {apex.x, left.y}, left}, TInk(TColor(220, 235, 255), 0.07));
}

void DrawBeam(TCanvas& canvas)
{
    for (const double glow : {15.0, 10.0, 6.0})
        canvas.Line(lamp, entry, TInk(TColor(170, 200, 255), 0.14), glow);
    canvas.Line(lamp, entry, TColor::White, 3);
}

void DrawPrismEdges(TCanvas& canvas)
{
    const TSpots edges{apex, right, left, apex};
    canvas.Lines(edges, TInk(TColor(170, 205, 255), 0.25), 6);
    canvas.Lines(edges, TColor(215, 230, 255), 1.6);
}

void DrawTitle(TCanvas& canvas)
{
    canvas.Text({34, 336}, "Lumiant", 66, TColor::White, TFace::SansBold);
    canvas.Text({44 + TCanvas::TextWidth("Lumiant", 66, TFace::SansBold), 336}, "1.1", 40,
                TColor(150, 190, 255));
    canvas.Text({37, 368}, "Интерактивная лаборатория по физике", 20, TColor(200, 218, 250));
}

} // namespace

void DrawSplash()
{
    TCanvas canvas(width, height);
    DrawGround(canvas);
    DrawPrism(canvas);
    DrawSpectrum(canvas);
    DrawBeam(canvas);
    DrawPrismEdges(canvas);
    DrawTitle(canvas);
    canvas.SaveBmp("splash.bmp");
}
