#pragma once

#include <numbers>

// Angles are radians: 30 * degree is one, angle / degree its number of degrees.
inline constexpr double degree = std::numbers::pi / 180;
inline constexpr double fullTurn = 2 * std::numbers::pi;
