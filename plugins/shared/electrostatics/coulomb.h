#pragma once

#include <numbers>

inline constexpr double electricConstant = 8.85e-12; // ε₀, F/m, as school books give it
inline constexpr double coulombConstant = 1 / (4 * std::numbers::pi * electricConstant); // k, N·m²/C²
