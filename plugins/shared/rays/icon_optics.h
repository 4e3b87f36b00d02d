#pragma once

#include "artwork/pictures/canvas.h"

// For icons of optical schemes: colours and shapes that show on white and on a caption's navy.

inline constexpr TColor iconLight(255, 150, 0);
inline constexpr TColor iconGlass(110, 220, 255);
inline constexpr TColor iconRim(0, 120, 200);
inline constexpr TColor iconObject(240, 40, 40);
inline constexpr TColor iconMetal(140, 150, 165);

inline void DrawIconLens(TCanvas& icon, TSpot centre, double halfWidth, double halfHeight)
{
    TSpots outline;
    for (const int side : {1, -1})
        for (int i = -8; i < 8; ++i)
            outline.push_back(
                {centre.x + side * halfWidth * (1 - i * i / 64.0), centre.y + side * halfHeight * i / 8});
    outline.push_back(outline.front());
    icon.Polygon(outline, iconGlass);
    icon.Lines(outline, iconRim, 1.5);
}
