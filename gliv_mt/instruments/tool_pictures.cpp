// The faces of the instruments' buttons, and their cursors.

#include "artwork/pictures/canvas.h"

#include <cmath>
#include <numbers>

namespace
{

constexpr TColor black = TColor::Black, white = TColor::White;
constexpr TColor steel(70, 76, 90), wood(244, 200, 96), darkWood(130, 86, 20);
constexpr TColor drawn(0, 0, 190), marked(210, 0, 0), glass(214, 236, 255), rubber(240, 120, 130);

// Places along and across a thing that lies askew; the angle is in degrees, counter-clockwise.
struct TAskew {
    TSpot origin;
    double degrees;

    TSpot operator()(double along, double across) const
    {
        const double angle = degrees * std::numbers::pi / 180;
        const TSpot ahead{std::cos(angle), -std::sin(angle)};
        return origin + ahead * along + TSpot{-ahead.y, ahead.x} * across;
    }
    TSpots Bar(double from, double to, double halfWidth) const
    {
        const TAskew& at = *this;
        return {at(from, -halfWidth), at(to, -halfWidth), at(to, halfWidth), at(from, halfWidth)};
    }
};

void Outlined(TCanvas& canvas, TSpots corners, TColor inside, TColor outline)
{
    canvas.Polygon(corners, inside);
    corners.push_back(corners.front());
    canvas.Lines(corners, outline);
}

void Dot(TCanvas& canvas, TSpot at)
{
    canvas.Circle(at, 2.4, black);
    canvas.Circle(at, 1.4, TColor::LtYellow);
}

void Pencil(TCanvas& canvas, TSpot tip, double length, TColor body, TColor outline)
{
    const TAskew at{tip, 42};
    Outlined(canvas, at.Bar(7, length, 2.8), body, outline);
    Outlined(canvas, {at(0, 0), at(7, -2.8), at(7, 2.8)}, white, outline);
    canvas.Polygon({at(0, 0), at(3.5, -1.4), at(3.5, 1.4)}, black);
}

void Ruler(TCanvas& canvas, const TAskew& at, double length, double halfWidth, TColor body, TColor outline)
{
    Outlined(canvas, at.Bar(0, length, halfWidth), body, outline);
    for (int mark = 1; 3.5 * mark < length - 1; ++mark)
        canvas.Line(at(3.5 * mark, -halfWidth), at(3.5 * mark, mark % 2 ? -1.5 : 0), outline);
}

void Compass(TCanvas& canvas, TSpot needle, TSpot lead, double height, TColor color, double width)
{
    const TSpot hinge{(needle.x + lead.x) / 2, needle.y - height};
    canvas.Lines({needle, hinge, lead}, color, width);
    canvas.Line(hinge, hinge - TSpot{0, 4}, color, width + 0.5);
    canvas.Circle(hinge, width + 0.8, color);
}

void Eraser(TCanvas& canvas, const TAskew& at, double length, double halfWidth, TColor front, TColor back)
{
    Outlined(canvas, at.Bar(0, length * 0.45, halfWidth), front, black);
    Outlined(canvas, at.Bar(length * 0.45, length, halfWidth), back, black);
}

// `sign`: "+", "-" or nothing.
void Lens(TCanvas& canvas, TSpot centre, double radius, std::string_view sign, TColor inside, TColor rim)
{
    canvas.Line(centre + TSpot{0.8, 0.8} * radius, centre + TSpot{1.55, 1.55} * radius, rim, 3.4);
    canvas.Circle(centre, radius, inside);
    canvas.Ring(centre, radius, rim, 1.6);
    if (!sign.empty())
        canvas.Rect(centre.x - 4, centre.y - 1, centre.x + 4, centre.y + 1, black);
    if (sign == "+")
        canvas.Rect(centre.x - 1, centre.y - 4, centre.x + 1, centre.y + 4, black);
}

void MarkedAngle(TCanvas& canvas, TSpot vertex, double length)
{
    canvas.Arc(vertex, 0.5 * length, 0, 45, marked, 1.3);
    canvas.Arc(vertex, 0.5 * length + 3, 0, 45, marked, 1.3);
    canvas.Lines({vertex + TSpot{length, 0}, vertex, TAskew{vertex, 45}(length, 0)}, black, 1.4);
}

void Face(const std::string& name, int width, int height, const std::function<void(TCanvas&)>& draw)
{
    TCanvas face(width, height, TColor::LtGray);
    draw(face);
    face.SaveBmp(name + ".bmp");
}

void DrawToolButtons()
{
    const auto tool = [](const char* name, auto draw) { Face(name, 32, 24, draw); };
    tool("pen", [](TCanvas& c) {
        Pencil(c, {9, 20}, 24, wood, darkWood);
        Dot(c, {5.5, 21});
    });
    tool("ruler", [](TCanvas& c) { Ruler(c, {{3, 17.5}, 23}, 28, 4, wood, darkWood); });
    tool("compass", [](TCanvas& c) {
        c.Arc({9, 21}, 15, -10, 42, drawn, 1.2);
        Compass(c, {9, 22}, {23.5, 22}, 16, steel, 1.8);
    });
    tool("eraser", [](TCanvas& c) {
        c.Line({14, 22.5}, {30, 22.5}, drawn);
        Eraser(c, {{7, 18}, 35}, 21, 4.5, white, rubber);
    });
    tool("zoom", [](TCanvas& c) { Lens(c, {14, 9.5}, 8, "", glass, steel); });
    tool("text", [](TCanvas& c) { c.Text({16, 19}, "Аб", 20, black, TFace::Serif, TAlign::Centre); });
    tool("marker", [](TCanvas& c) { MarkedAngle(c, {3.5, 21.5}, 26); });
    tool("t_square", [](TCanvas& c) {
        Ruler(c, {{6.5, 12}, 0}, 24, 3.5, wood, darkWood);
        Outlined(c, TAskew{{1.5, 12}, 0}.Bar(0, 5, 10.5), TColor(200, 140, 50), darkWood);
    });
    tool("towing", [](TCanvas& c) {
        for (const TSpot& step : {TSpot{11, 0}, {-11, 0}, {0, 11}, {0, -11}})
            c.Arrow({16, 12}, TSpot{16, 12} + step, steel, 2, 5.5);
    });
}

void DrawCompassModes()
{
    const auto letterR = [](TCanvas& c, TSpot at) { c.Text(at, "R", 11, marked, TFace::SansBold); };
    for (const bool ofOpening : {false, true}) {
        const std::string suffix = ofOpening ? "_of_opening" : "";
        Face("circle" + suffix, 36, 22, [&](TCanvas& c) {
            const TSpot centre{ofOpening ? 13.0 : 17.0, 11};
            c.Ring(centre, 9.5, drawn, 1.4);
            Dot(c, centre);
            ofOpening ? letterR(c, {26, 15}) : Dot(c, centre + TSpot{9.5, 0});
        });
        Face("arc" + suffix, 36, 22, [&](TCanvas& c) {
            const TSpot centre{ofOpening ? 5.0 : 9.0, 11};
            c.Arc(centre, 16, -38, 38, drawn, 1.4);
            c.Line(centre, centre + TSpot{16, 0}, TColor::Gray);
            Dot(c, centre);
            ofOpening ? letterR(c, {26, 15}) : Dot(c, centre + TSpot{16, 0});
        });
    }
    Face("opening", 72, 22, [&](TCanvas& c) {
        c.Line({10, 19.5}, {44, 19.5}, marked);
        Compass(c, {10, 19}, {44, 19}, 13, steel, 1.8);
        Dot(c, {10, 19.5});
        Dot(c, {44, 19.5});
        letterR(c, {55, 15});
    });
}

void DrawOtherModes()
{
    const auto straight = [](const char* name, double from, double to) {
        Face(name, 76, 18, [=](TCanvas& c) {
            const TAskew at{{38, 9}, 9};
            c.Line(at(from, 0), at(to, 0), drawn, 1.6);
            Dot(c, at(-18, 0));
            Dot(c, at(18, 0));
        });
    };
    straight("segment", -18, 18);
    straight("ray", -18, 40);
    straight("line", -40, 40);

    Face("zoom_in", 32, 24, [](TCanvas& c) { Lens(c, {14, 10}, 7.5, "+", glass, steel); });
    Face("zoom_out", 32, 24, [](TCanvas& c) { Lens(c, {14, 10}, 7.5, "-", glass, steel); });
    const auto twoLines = [](const char* name, TSpot from, TSpot to) {
        Face(name, 32, 26, [=](TCanvas& c) {
            c.Line({2, 23}, {30, 15}, black, 1.4);
            c.Line(from, to, drawn, 1.8);
        });
    };
    twoLines("parallel", {2, 12}, {30, 4});
    twoLines("perpendicular", {11.1, 2}, {17.7, 25});
    Face("mark_angles", 32, 26, [](TCanvas& c) { MarkedAngle(c, {3.5, 22.5}, 26); });
    Face("mark_segments", 32, 26, [](TCanvas& c) {
        const TAskew at{{16, 13}, 25};
        c.Line(at(-14, 0), at(14, 0), black, 1.4);
        for (const double along : {-1.8, 1.8})
            c.Line(at(along, -5.5), at(along, 5.5), marked, 1.3);
        Dot(c, at(-14, 0));
        Dot(c, at(14, 0));
    });

    Face("mouse", 30, 16, [](TCanvas& c) {
        c.Curve({{10, 8}, {6, 6}, {3, 10}, {0, 9}}, steel);
        c.Rect(9, 2, 28, 15, white, 6);
        c.Frame(9, 2, 28, 15, steel, 1, 6);
        c.Line({16.5, 3}, {16.5, 14}, steel);
        c.Line({10, 8.5}, {16, 8.5}, steel);
    });
    Face("keyboard", 30, 16, [](TCanvas& c) {
        c.Rect(1, 2, 30, 15, white, 1);
        c.Frame(1, 2, 30, 15, steel, 1, 1);
        for (int x = 4; x < 27; x += 3)
            for (const int y : {4, 7})
                c.Rect(x, y, x + 2, y + 2, steel);
        c.Rect(8, 11, 23, 13, steel);
    });
}

void DrawEraserButtons()
{
    const auto button = [](const char* name, const char* caption, auto drawSign) {
        Face(name, 80, 16, [=](TCanvas& c) {
            drawSign(c);
            c.Text({18, 12}, caption, 12, black);
        });
    };
    button("erase", "Удалить", [](TCanvas& c) {
        c.Line({3, 3}, {12, 13}, marked, 2.2);
        c.Line({12, 3}, {3, 13}, marked, 2.2);
    });
    button("unerase", "Вернуть", [](TCanvas& c) {
        c.Arc({8, 9}, 4.5, -110, 100, drawn, 1.8);
        c.Polygon({{1, 4.5}, {7.5, 0.5}, {7.5, 8.5}}, drawn);
    });
    Face("select_all", 80, 18, [](TCanvas& c) {
        c.Ring({9.5, 7}, 4.5, marked, 1.3);
        c.Lines({{1, 15.5}, {5, 6}, {12, 15.5}, {1, 15.5}}, marked, 1.3);
        c.Text({18, 8}, "Выделить", 11, black);
        c.Text({18, 17.6}, "все", 11, black);
    });
    Face("no_picture", 1, 1, [](TCanvas&) {}); // for buttons that have a caption
}

// Black and white. A cross marks the place; beside it stands the instrument, dark while the button is down.
void Cursors(const std::string& name, const std::function<void(TCanvas&, TColor body, TColor outline)>& draw)
{
    for (const bool busy : {false, true}) {
        TCanvas cursor(32, 32);
        cursor.Pixels(0, 0,
                      {"....o#o....", //
                       "....o#o....", //
                       "....o#o....", //
                       "...........", //
                       "ooo.....ooo", //
                       "###..#..###", //
                       "ooo.....ooo", //
                       "...........", //
                       "....o#o....", //
                       "....o#o....", //
                       "....o#o...."},
                      {{'#', black}, {'o', white}});
        draw(cursor, busy ? black : white, busy ? white : black);
        cursor.SaveCursor(name + (busy ? "_busy.cur" : ".cur"), 5, 5);
    }
}

void DrawCursors()
{
    const auto compass = [](const char* name, double opening) {
        Cursors(name, [=](TCanvas& c, TColor body, TColor outline) {
            Compass(c, {21 - opening, 29}, {21 + opening, 29}, 13, body, 3.6);
            Compass(c, {21 - opening, 29}, {21 + opening, 29}, 13, outline, 1.4);
        });
    };
    compass("compass_first", 3.5);
    compass("compass_second", 8);
    Cursors("compass_place", [](TCanvas& c, TColor body, TColor outline) {
        c.Ring({20.5, 20.5}, 8, body, 3.4);
        c.Ring({20.5, 20.5}, 8, outline, 1.2);
        c.Circle({20.5, 20.5}, 2.6, body);
        c.Circle({20.5, 20.5}, 1.5, outline);
    });
    Cursors("ruler", [](TCanvas& c, TColor body, TColor outline) {
        Ruler(c, {{10, 19}, 0}, 21, 3.5, body, outline);
    });
    // What is black gets a white edge, for dark sketches.
    Cursors("pen", [](TCanvas& c, TColor body, TColor outline) {
        c.Line({11, 28}, {14, 25.3}, white, 4.5);
        Pencil(c, {11, 28}, 22, body, outline);
    });
    Cursors("eraser", [](TCanvas& c, TColor body, TColor outline) {
        const TAskew at{{14, 25}, 45};
        c.Polygon(at.Bar(-1.6, 18.6, 5.6), white);
        Eraser(c, at, 17, 4, body, outline);
    });
    for (const bool enlarges : {true, false}) {
        TCanvas cursor(32, 32);
        cursor.Line({16.4, 16.4}, {22.4, 22.4}, white, 5.6);
        cursor.Circle({10, 10}, 10, white);
        Lens(cursor, {10, 10}, 8, enlarges ? "+" : "-", white, black);
        cursor.SaveCursor(enlarges ? "zoom_in.cur" : "zoom_out.cur", 10, 10);
    }
}

} // namespace

void DrawPictures()
{
    DrawToolButtons();
    DrawCompassModes();
    DrawOtherModes();
    DrawEraserButtons();
    DrawCursors();
}
