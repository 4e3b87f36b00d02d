#include "artwork/pictures/outlines.h"

#include "winlib/values/text.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <stdexcept>

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

namespace
{

constexpr double pi = std::numbers::pi;

class TTypeface
{
public:
    explicit TTypeface(const char* file)
    {
        const std::string path = std::string(LAB_FONTS) + "/" + file;
        if (FT_Init_FreeType(&library_) != 0 || FT_New_Face(library_, path.c_str(), 0, &face_) != 0)
            throw std::runtime_error("Can't read the font " + path);
    }
    ~TTypeface()
    {
        FT_Done_Face(face_);
        FT_Done_FreeType(library_);
    }
    TTypeface(const TTypeface&) = delete;

    static TTypeface& Of(TFace face)
    {
        static TTypeface faces[] = {
            TTypeface("LiberationSans-Regular.ttf"), TTypeface("LiberationSans-Bold.ttf"),
            TTypeface("LiberationSerif-Regular.ttf"), TTypeface("LiberationSerif-Italic.ttf")};
        return faces[static_cast<int>(face)];
    }

    void SetSize(double pixels)
    {
        FT_Set_Char_Size(face_, 0, static_cast<FT_F26Dot6>(std::lround(pixels * 64)), 72, 72);
    }

    FT_GlyphSlot Load(char32_t character)
    {
        if (FT_Load_Char(face_, character, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) != 0)
            throw std::runtime_error("Can't read a character of a font");
        return face_->glyph;
    }

private:
    FT_Library library_ = nullptr;
    FT_Face face_ = nullptr;
};

// Collects a character's outline as straight pieces.
class TOutlineReader
{
public:
    explicit TOutlineReader(TSpot origin) : origin_(origin) {}

    TContours Read(FT_Outline& outline)
    {
        FT_Outline_Funcs functions = {};
        functions.move_to = [](const FT_Vector* to, void* self) {
            Of(self).contours_.push_back({Of(self).Place(to)});
            return 0;
        };
        functions.line_to = [](const FT_Vector* to, void* self) {
            Of(self).contours_.back().push_back(Of(self).Place(to));
            return 0;
        };
        functions.conic_to = [](const FT_Vector* control, const FT_Vector* to, void* self) {
            const TSpot from = Of(self).contours_.back().back();
            const TSpot middle = Of(self).Place(control);
            Of(self).AddCubic(1.0 / 3 * from + 2.0 / 3 * middle,
                              2.0 / 3 * middle + 1.0 / 3 * Of(self).Place(to), Of(self).Place(to));
            return 0;
        };
        functions.cubic_to = [](const FT_Vector* a, const FT_Vector* b, const FT_Vector* to, void* self) {
            Of(self).AddCubic(Of(self).Place(a), Of(self).Place(b), Of(self).Place(to));
            return 0;
        };
        FT_Outline_Decompose(&outline, &functions, this);
        return std::move(contours_);
    }

private:
    static TOutlineReader& Of(void* self) { return *static_cast<TOutlineReader*>(self); }
    TSpot Place(const FT_Vector* v) const
    {
        return {origin_.x + static_cast<double>(v->x) / 64, origin_.y - static_cast<double>(v->y) / 64};
    }
    void AddCubic(TSpot a, TSpot b, TSpot to)
    {
        const TSpot from = contours_.back().back();
        constexpr int steps = 8;
        for (int i = 1; i <= steps; ++i) {
            const double t = static_cast<double>(i) / steps;
            const double s = 1 - t;
            contours_.back().push_back(s * s * s * from + 3 * s * s * t * a + 3 * s * t * t * b +
                                       t * t * t * to);
        }
    }

    TSpot origin_;
    TContours contours_;
};

} // namespace

TSpots ArcSpots(TSpot centre, double radius, double from, double to)
{
    const int steps = std::max(2, static_cast<int>(std::fabs(to - from) / 3));
    TSpots spots;
    for (int i = 0; i <= steps; ++i) {
        const double angle = (from + (to - from) * i / steps) * pi / 180;
        spots.push_back({centre.x + radius * std::cos(angle), centre.y - radius * std::sin(angle)});
    }
    return spots;
}

TSpots EllipseOutline(TSpot centre, double radiusX, double radiusY)
{
    TSpots outline = ArcSpots({0, 0}, 1, 0, 360); // its last spot is the first again
    outline.pop_back();
    for (TSpot& spot : outline)
        spot = {centre.x + radiusX * spot.x, centre.y + radiusY * spot.y};
    return outline;
}

TSpots RectOutline(double left, double top, double right, double bottom, double corner)
{
    if (corner <= 0)
        return {{right, top}, {left, top}, {left, bottom}, {right, bottom}};
    const double r = std::min({corner, (right - left) / 2, (bottom - top) / 2});
    TSpots outline;
    const auto turn = [&](double x, double y, double from) {
        const TSpots spots = ArcSpots({x, y}, r, from, from + 90);
        outline.insert(outline.end(), spots.begin(), spots.end());
    };
    turn(right - r, top + r, 0);
    turn(left + r, top + r, 90);
    turn(left + r, bottom - r, 180);
    turn(right - r, bottom - r, 270);
    return outline;
}

TSpots SmoothSpots(const TSpots& spots)
{
    TSpots smooth;
    const auto at = [&](size_t i) { return spots[std::min(i, spots.size() - 1)]; };
    for (size_t i = 0; i + 1 < spots.size(); ++i) {
        const TSpot before = at(i == 0 ? 0 : i - 1);
        const TSpot a = at(i);
        const TSpot b = at(i + 1);
        const TSpot after = at(i + 2);
        constexpr int steps = 12;
        for (int step = 0; step < steps; ++step) {
            const double t = static_cast<double>(step) / steps;
            const double t2 = t * t;
            const double t3 = t2 * t;
            smooth.push_back(0.5 * ((-t3 + 2 * t2 - t) * before + (3 * t3 - 5 * t2 + 2) * a +
                                    (-3 * t3 + 4 * t2 + t) * b + (t3 - t2) * after));
        }
    }
    if (!spots.empty())
        smooth.push_back(spots.back());
    return smooth;
}

// A circle at each spot and a bar between each two. All turn the same way, so that they add up.
TContours StrokeOutline(const TSpots& spots, double width)
{
    const double half = width / 2;
    TContours pieces;
    for (size_t i = 0; i < spots.size(); ++i) {
        pieces.push_back(EllipseOutline(spots[i], half, half));
        if (i == 0)
            continue;
        const TSpot a = spots[i - 1];
        const TSpot b = spots[i];
        if (a == b)
            continue;
        const TSpot along = (b - a).Direction();
        const TSpot aside = half * TSpot{-along.y, along.x};
        pieces.push_back({a + aside, b + aside, b - aside, a - aside});
    }
    return pieces;
}

TContours TextOutline(TSpot spot, const std::string& text, double size, TFace face, double* endX)
{
    TTypeface& typeface = TTypeface::Of(face);
    typeface.SetSize(size);
    TContours contours;
    for (size_t position = 0; position < text.size();) {
        const FT_GlyphSlot glyph = typeface.Load(NextChar(text, position));
        for (TSpots& contour : TOutlineReader(spot).Read(glyph->outline))
            contours.push_back(std::move(contour));
        spot.x += static_cast<double>(glyph->advance.x) / 64;
    }
    if (endX)
        *endX = spot.x;
    return contours;
}
