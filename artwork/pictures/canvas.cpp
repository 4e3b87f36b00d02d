#include "artwork/pictures/canvas.h"

#include "artwork/binary_file.h"

#include <algorithm>
#include <cmath>

namespace
{

TColor Mixed(TColor from, TColor to, double part)
{
    part = std::clamp(part, 0.0, 1.0);
    const auto mix = [&](int a, int b) { return static_cast<int>(std::lround(a + (b - a) * part)); };
    return TColor(mix(from.Red(), to.Red()), mix(from.Green(), to.Green()), mix(from.Blue(), to.Blue()));
}

void Blend(TPixel& dot, TColor color, double opacity)
{
    const double below = dot.opacity / 255.0 * (1 - opacity);
    const double sum = opacity + below;
    if (sum <= 0)
        return;
    const auto mix = [&](int above, int old) {
        return static_cast<std::uint8_t>(std::lround((above * opacity + old * below) / sum));
    };
    dot = {mix(color.Red(), dot.red), mix(color.Green(), dot.green), mix(color.Blue(), dot.blue),
           static_cast<std::uint8_t>(std::lround(255 * sum))};
}

// The first of `count` dots in a row whose middle doesn't lie before `place`, or `count`.
int DotFrom(double place, int fine, int count)
{
    return static_cast<int>(std::clamp(std::ceil(place * fine - 0.5), 0.0, static_cast<double>(count)));
}

// Where a contour's edge crosses a row, and in which direction.
struct TCrossing {
    double x;
    int turn;
    bool operator<(const TCrossing& other) const { return x < other.x; }
};

// The crossings of each row of dots, from left to right. Row n lies at (n + 0.5) / fine.
std::vector<std::vector<TCrossing>> Crossings(const TContours& contours, int fine, int count)
{
    std::vector<std::vector<TCrossing>> rows(count);
    for (const TSpots& contour : contours) {
        for (size_t i = 0; i < contour.size(); ++i) {
            const TSpot& a = contour[i];
            const TSpot& b = contour[(i + 1) % contour.size()];
            const int last = DotFrom(std::max(a.y, b.y), fine, count);
            for (int row = DotFrom(std::min(a.y, b.y), fine, count); row < last; ++row) {
                const double y = (row + 0.5) / fine;
                rows[row].push_back({a.x + (y - a.y) * (b.x - a.x) / (b.y - a.y), a.y < b.y ? 1 : -1});
            }
        }
    }
    for (auto& row : rows)
        std::sort(row.begin(), row.end());
    return rows;
}

} // namespace

TInk TInk::Linear(TSpot from, TColor fromColor, TSpot to, TColor toColor, double opacity)
{
    TInk ink(fromColor, opacity);
    ink.kind_ = TKind::Linear;
    ink.start_ = from;
    ink.end_ = to;
    ink.to_ = toColor;
    return ink;
}

TInk TInk::Radial(TSpot centre, double radius, TColor inside, TColor outside, double opacity)
{
    TInk ink(inside, opacity);
    ink.kind_ = TKind::Radial;
    ink.start_ = centre;
    ink.radius_ = radius;
    ink.to_ = outside;
    return ink;
}

TColor TInk::At(TSpot spot) const
{
    if (kind_ == TKind::Plain)
        return from_;
    if (kind_ == TKind::Radial)
        return Mixed(from_, to_, (spot - start_).Length() / radius_);
    const TSpot way = end_ - start_;
    return Mixed(from_, to_, Dot(spot - start_, way) / Dot(way, way));
}

TCanvas::TCanvas(int width, int height)
    : width_(width), height_(height), dots_(static_cast<size_t>(width) * height * fine * fine)
{
}

TCanvas::TCanvas(int width, int height, const TInk& ground) : TCanvas(width, height)
{
    Rect(0, 0, width, height, ground);
}

void TCanvas::Fill(const TContours& contours, const TInk& ink)
{
    const int columns = width_ * fine;
    const auto rows = Crossings(contours, fine, height_ * fine);
    for (size_t row = 0; row < rows.size(); ++row) {
        int turns = 0;
        double from = 0;
        for (const TCrossing& crossing : rows[row]) {
            if (turns == 0)
                from = crossing.x;
            turns += crossing.turn;
            if (turns != 0)
                continue;
            const int end = DotFrom(crossing.x, fine, columns);
            for (int column = DotFrom(from, fine, columns); column < end; ++column)
                Blend(dots_[row * columns + column], ink.At({(column + 0.5) / fine, (row + 0.5) / fine}),
                      ink.Opacity());
        }
    }
}

void TCanvas::Rect(double left, double top, double right, double bottom, const TInk& ink, double corner)
{
    Fill({RectOutline(left, top, right, bottom, corner)}, ink);
}

void TCanvas::Ellipse(TSpot centre, double radiusX, double radiusY, const TInk& ink)
{
    Fill({EllipseOutline(centre, radiusX, radiusY)}, ink);
}

void TCanvas::Polygon(const TSpots& corners, const TInk& ink)
{
    Fill({corners}, ink);
}

void TCanvas::Line(TSpot from, TSpot to, const TInk& ink, double width)
{
    Lines({from, to}, ink, width);
}

void TCanvas::Lines(const TSpots& spots, const TInk& ink, double width)
{
    Fill(StrokeOutline(spots, width), ink);
}

void TCanvas::Curve(const TSpots& spots, const TInk& ink, double width)
{
    Lines(SmoothSpots(spots), ink, width);
}

void TCanvas::Graph(double fromX, double toX, const std::function<double(double)>& y, const TInk& ink,
                    double width)
{
    TSpots spots;
    const int steps = std::max(1, static_cast<int>((toX - fromX) * 2));
    for (int i = 0; i <= steps; ++i) {
        const double x = fromX + (toX - fromX) * i / steps;
        spots.push_back({x, y(x)});
    }
    Lines(spots, ink, width);
}

void TCanvas::Frame(double left, double top, double right, double bottom, const TInk& ink, double width,
                    double corner)
{
    TSpots inner = RectOutline(left + width, top + width, right - width, bottom - width, corner - width);
    std::reverse(inner.begin(), inner.end());
    Fill({RectOutline(left, top, right, bottom, corner), inner}, ink);
}

void TCanvas::Ring(TSpot centre, double radius, const TInk& ink, double width)
{
    Arc(centre, radius, 0, 360, ink, width);
}

void TCanvas::Arc(TSpot centre, double radius, double from, double to, const TInk& ink, double width)
{
    Lines(ArcSpots(centre, radius, from, to), ink, width);
}

void TCanvas::Arrow(TSpot from, TSpot to, const TInk& ink, double width, double head)
{
    if (from == to)
        return;
    const TSpot along = (to - from).Direction();
    const TSpot neck = to - head * along;
    const TSpot aside = head * 0.45 * TSpot{-along.y, along.x};
    Line(from, neck, ink, width);
    Polygon({to, neck + aside, neck - aside}, ink);
}

void TCanvas::Text(TSpot spot, const std::string& text, double size, const TInk& ink, TFace face,
                   TAlign align)
{
    const double width = align == TAlign::Left ? 0 : TextWidth(text, size, face);
    const double start = align == TAlign::Centre ? spot.x - width / 2 : spot.x - width;
    Fill(TextOutline({start, spot.y}, text, size, face), ink);
}

double TCanvas::TextWidth(const std::string& text, double size, TFace face)
{
    double end = 0;
    TextOutline({0, 0}, text, size, face, &end);
    return end;
}

void TCanvas::Pixels(int x, int y, const std::vector<std::string>& rows, const std::map<char, TColor>& colors)
{
    for (size_t row = 0; row < rows.size(); ++row) {
        for (size_t column = 0; column < rows[row].size(); ++column) {
            const auto color = colors.find(rows[row][column]);
            const int left = x + static_cast<int>(column);
            const int top = y + static_cast<int>(row);
            if (color != colors.end())
                Rect(left, top, left + 1, top + 1, color->second);
        }
    }
}

void TCanvas::Put(const TCanvas& other, int x, int y)
{
    for (int row = 0; row < other.height_ * fine; ++row) {
        for (int column = 0; column < other.width_ * fine; ++column) {
            const int toRow = row + y * fine;
            const int toColumn = column + x * fine;
            if (toRow < 0 || toRow >= height_ * fine || toColumn < 0 || toColumn >= width_ * fine)
                continue;
            const TPixel& dot = other.dots_[static_cast<size_t>(row) * other.width_ * fine + column];
            Blend(dots_[static_cast<size_t>(toRow) * width_ * fine + toColumn],
                  TColor(dot.red, dot.green, dot.blue), dot.opacity / 255.0);
        }
    }
}

TImage TCanvas::Finished(int dotsPerPixel) const
{
    TImage image{width_ * fine / dotsPerPixel, height_ * fine / dotsPerPixel, {}};
    for (int y = 0; y < image.height; ++y) {
        for (int x = 0; x < image.width; ++x) {
            int red = 0, green = 0, blue = 0, opacity = 0;
            for (int i = 0; i < dotsPerPixel * dotsPerPixel; ++i) {
                const int row = y * dotsPerPixel + i / dotsPerPixel;
                const int column = x * dotsPerPixel + i % dotsPerPixel;
                const TPixel& dot = dots_[static_cast<size_t>(row) * width_ * fine + column];
                red += dot.red * dot.opacity;
                green += dot.green * dot.opacity;
                blue += dot.blue * dot.opacity;
                opacity += dot.opacity;
            }
            const auto mean = [](int sum, int count) {
                return static_cast<std::uint8_t>(count ? (sum + count / 2) / count : 0);
            };
            image.pixels.push_back({mean(red, opacity), mean(green, opacity), mean(blue, opacity),
                                    mean(opacity, dotsPerPixel * dotsPerPixel)});
        }
    }
    return image;
}

void TCanvas::SaveBmp(const std::string& name) const
{
    SaveFile(name, BmpFile(Finished()));
}

void TCanvas::SaveMask(const std::string& name) const
{
    SaveFile(name, MaskFile(Finished()));
}

void TCanvas::SaveMasked(const std::string& name, TColor ground) const
{
    SaveMask(name + "_mask.bmp");
    TCanvas onGround(width_, height_, ground);
    onGround.Put(*this, 0, 0);
    onGround.SaveBmp(name + ".bmp");
}

void TCanvas::SaveIcon(const std::string& name) const
{
    SaveFile(name, IconFile({Finished(), Finished(2 * fine)}));
}

void TCanvas::SaveIcon(const std::string& name, const TCanvas& small) const
{
    SaveFile(name, IconFile({Finished(), small.Finished()}));
}

void TCanvas::SaveCursor(const std::string& name, int hotX, int hotY) const
{
    SaveFile(name, CursorFile(Finished(), hotX, hotY));
}

TCanvas IconTile(const TInk& ground, TColor rim, double corner)
{
    TCanvas icon(32, 32);
    icon.Rect(1, 1, 31, 31, ground, corner);
    icon.Frame(1, 1, 31, 31, rim, 1, corner);
    return icon;
}
