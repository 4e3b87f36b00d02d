#pragma once

#include "artwork/pictures/canvas.h"

// What icons and buttons have in common. `at` is the upper left corner, `size` the height and width in
// pixels.

inline const TColor darkBlue(0, 30, 110);
inline const TColor blue(40, 100, 200);
inline const TColor red(205, 30, 20);
inline const TColor green(0, 140, 50);

void DrawLoudspeaker(TCanvas& canvas, TSpot at, double size);
void DrawSoundWaves(TCanvas& canvas, TSpot at, double size);
void DrawSheet(TCanvas& canvas, TSpot at, double width, double height, int lines);
void DrawPencil(TCanvas& canvas, TSpot tip, double length);
void DrawInfo(TCanvas& canvas, TSpot centre, double radius);
void DrawBook(TCanvas& canvas, TSpot at, double size);

void DrawNodeIcons();
void DrawButtons();
void DrawSplash();
