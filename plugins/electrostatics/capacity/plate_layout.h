#pragma once

// Where the plates stand, in pixels from the nearest edge of the picture.
inline constexpr int plateEnd = 50;
inline constexpr int plateOuterFace = 30;
inline constexpr int plateInnerFace = 40;
