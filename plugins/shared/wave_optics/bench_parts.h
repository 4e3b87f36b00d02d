#pragma once

#include "gliv/core/object_window.h"

// Pieces of the schemes of experiments with light, drawn on black. Those who use them link to gliv_opt.

inline constexpr int schemeArrowHead = 9;

// Eight rays that enter a window from the left, in the context's pen.
void DrawIncidentLight(TDC& dc, int windowHeight);

// A collecting lens, 200 pixels high. It reaches less than `benchLensReach` to either side of its middle.
inline constexpr int benchLensReach = 13;
void AddBenchLens(TObjWindow* window, int id, const TPoint& middle);

// A white dimension line from a lens to its screen, with a gap for the label in its middle.
void DrawFocalLength(TDC& dc, int lensX, int screenX, int y, const string& label);

// A screen seen edge on, with a scale from −limit to limit.
void AddScreenAxis(TObjWindow* window, const TPoint& middle, const string& caption, double limit, double step,
                   int pixelsPerStep);
