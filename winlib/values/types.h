#pragma once

#include <cstdint>

using uint = unsigned int;

// Handles are numbers in pointer form. They are never dereferenced and never used again.
using HWND = struct HWND__*;
using HDC = struct HDC__*;
using HMENU = struct HMENU__*;
using HINSTANCE = struct HINSTANCE__*;
using HPEN = struct HPEN__*;
using HBRUSH = struct HBRUSH__*;
using HFONT = struct HFONT__*;

using WPARAM = std::uintptr_t;
using LPARAM = std::intptr_t;
using LRESULT = std::intptr_t;
