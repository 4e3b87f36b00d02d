#pragma once

#include "artwork/pictures/canvas.h"

// For icons: a positive plate above and a negative one below, from the left edge to `right`.
inline void DrawCapacitorPlates(TCanvas& icon, double right)
{
    icon.Rect(0, 2, right, 6, TColor(225, 30, 20));
    icon.Rect(0, 26, right, 30, TColor(50, 110, 255));
}

inline void DrawFieldArrow(TCanvas& icon, double x)
{
    icon.Arrow({x, 7}, {x, 25.5}, TColor(0, 165, 50), 2, 6);
}
