#pragma once

#include "winlib/draw/surface.h"
#include "winlib/values/types.h"

#include <memory>

// Where a window's drawing goes: asked by the drawing contexts, answered by the window tree. A dead window
// has no surface; what is drawn for it is dropped.
struct TDrawTarget {
    std::shared_ptr<TSurface> surface;
    TPoint origin; // of the client area (or the whole window) on the surface
    TRect clip;    // on the surface
};

TDrawTarget ClientTarget(HWND window);
TDrawTarget WholeWindowTarget(HWND window);
