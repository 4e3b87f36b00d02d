#pragma once

#include "winlib/draw/dc.h"

// How controls and frames look: grey faces with edges lit from the upper left, two pixels wide on controls.

enum class TEdge {
    Raised,  // buttons, thumbs
    Pressed, // a button held down
    Sunken,  // fields that hold something
    Groove   // frames around groups
};
inline constexpr int EdgeWidth = 2;

// One pixel wide: two lines that meet in the upper left corner, two that meet in the lower right one.
void DrawRing(TDC& dc, const TRect& r, TColor upperLeft, TColor lowerRight);
void DrawEdge(TDC& dc, const TRect& r, TEdge edge);
// A face with its edge.
void DrawFace(TDC& dc, const TRect& r, TEdge edge);

// Text in one line or in DT_ format, its access letter underlined; grey when disabled.
void DrawCaption(TDC& dc, const string& text, TRect r, uint format, bool enabled);
// The same text's box, placed in `r` by the format.
TRect CaptionBox(TDC& dc, const string& text, const TRect& r, uint format);
