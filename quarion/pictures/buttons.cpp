#include "quarion/pictures/shapes.h"

#include <functional>

namespace
{

constexpr int side = 24;

void DrawButton(const char* name, const std::function<void(TCanvas&)>& draw)
{
    TCanvas button(side, side, TColor::LtGray);
    draw(button);
    button.SaveBmp(name);
}

void DrawPlay(TCanvas& canvas, TSpot at, double size, const TInk& ink)
{
    canvas.Polygon({at, {at.x + size * 0.85, at.y + size / 2}, {at.x, at.y + size}}, ink);
}

void DrawPause(TCanvas& canvas, double left)
{
    canvas.Rect(left, 4, left + 5, 20, red, 1);
}

// A door with an arrow out of it
void DrawExit(TCanvas& canvas)
{
    canvas.Rect(2, 1, 14, 23, darkBlue);
    canvas.Rect(3, 2, 13, 22, TColor(250, 245, 200));
    canvas.Polygon({{3, 2}, {9.5, 4.5}, {9.5, 24}, {3, 22}},
                   TInk::Linear({3, 2}, TColor(200, 140, 70), {9, 24}, TColor(140, 80, 20)));
    canvas.Circle({7.8, 14}, 0.9, TColor::LtYellow);
    canvas.Arrow({11.5, 12.5}, {23, 12.5}, red, 2.6, 6.5);
}

// Sections with what is in them
void DrawContents(TCanvas& canvas)
{
    const TColor line(90, 90, 100);
    canvas.Lines({{4.5, 6}, {4.5, 19.5}, {9, 19.5}}, line, 1);
    canvas.Line({4.5, 12.5}, {9, 12.5}, line, 1);
    canvas.Rect(1, 2, 8, 8, TColor(250, 190, 50), 1);
    canvas.Frame(1, 2, 8, 8, TColor(150, 95, 0), 1, 1);
    for (const double y : {12.5, 19.5}) {
        canvas.Circle({11, y}, 2.5, blue);
        canvas.Rect(15, y - 1, 23, y + 1, darkBlue);
    }
    canvas.Rect(10, 4, 21, 6, darkBlue);
}

// A small window; it runs, or it stands still.
void DrawWindow(TCanvas& canvas, TSpot at, bool runs)
{
    const double right = at.x + 15, bottom = at.y + 13;
    canvas.Rect(at.x, at.y, right, bottom, runs ? TColor::White : TColor(225, 225, 225));
    canvas.Rect(at.x, at.y, right, at.y + 3, runs ? darkBlue : TColor::Gray);
    canvas.Frame(at.x, at.y, right, bottom, runs ? darkBlue : TColor::Gray, 1);
    if (runs)
        DrawPlay(canvas, {at.x + 5, at.y + 4}, 8, green);
}

void DrawSilence(TCanvas& canvas)
{
    DrawLoudspeaker(canvas, {0, 0}, side);
    canvas.Line({15, 8}, {22, 16}, red, 2.6);
    canvas.Line({22, 8}, {15, 16}, red, 2.6);
}

} // namespace

void DrawButtons()
{
    DrawButton("exit.bmp", DrawExit);
    DrawButton("show_contents.bmp", DrawContents);
    DrawButton("pause.bmp", [](TCanvas& canvas) {
        DrawPause(canvas, 5);
        DrawPause(canvas, 14);
    });
    DrawButton("step.bmp", [](TCanvas& canvas) {
        canvas.Rect(3, 4, 7, 20, darkBlue, 1);
        DrawPlay(canvas, {10, 4}, 16, blue);
    });
    DrawButton("continue.bmp", [](TCanvas& canvas) { DrawPlay(canvas, {5, 3}, 18, green); });
    DrawButton("run_all.bmp", [](TCanvas& canvas) {
        DrawWindow(canvas, {1, 1}, true);
        DrawWindow(canvas, {8, 10}, true);
    });
    DrawButton("run_active.bmp", [](TCanvas& canvas) {
        DrawWindow(canvas, {1, 1}, false);
        DrawWindow(canvas, {8, 10}, true);
    });
    DrawButton("silence.bmp", DrawSilence);
    DrawButton("about.bmp", [](TCanvas& canvas) { DrawInfo(canvas, {12, 12}, 10.5); });
    DrawButton("play_sound.bmp", [](TCanvas& canvas) {
        DrawLoudspeaker(canvas, {0, 0}, side);
        DrawSoundWaves(canvas, {0, 0}, side);
    });
    DrawButton("explain.bmp", [](TCanvas& canvas) {
        DrawSheet(canvas, {2.5, 1.5}, 15, 21, 5);
        DrawInfo(canvas, {16.5, 16}, 6.5);
    });
    DrawButton("solve.bmp", [](TCanvas& canvas) {
        DrawSheet(canvas, {2.5, 1.5}, 15, 21, 0);
        canvas.Text({9.5, 18}, "?", 16, red, TFace::SansBold, TAlign::Centre);
        DrawPencil(canvas, {12, 22}, 14.5);
    });
}
