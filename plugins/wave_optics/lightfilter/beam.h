#pragma once

#include "winlib/values/color.h"
#include "winlib/values/geometry.h"

// The beam on which all parts of the scheme stand, in the pixels of its window.

inline constexpr TColor beamColor = TColor::LtYellow;

inline constexpr int lampX = 50;
inline constexpr int polariserX = 150;
inline constexpr int analyserX = 250;
inline constexpr int screenX = 350;

constexpr TPoint BeamPoint(int x)
{
    return {x, (180 * 360 - (x - 20) * 100) / 360};
}
