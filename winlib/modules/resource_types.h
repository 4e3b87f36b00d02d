#pragma once

// The types of resources that the resource compiler knows. Scripts may name or number others.
inline constexpr int RT_CURSOR = 1;
inline constexpr int RT_BITMAP = 2;
inline constexpr int RT_ICON = 3;
inline constexpr int RT_MENU = 4;
inline constexpr int RT_DIALOG = 5;
inline constexpr int RT_STRING = 6;
inline constexpr int RT_ACCELERATOR = 9;
inline constexpr int RT_GROUP_CURSOR = 12;
inline constexpr int RT_GROUP_ICON = 14;
inline constexpr int RT_VERSION = 16;
