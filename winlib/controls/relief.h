#pragma once

#include "winlib/draw/dc.h"

// How controls look: grey faces with edges two pixels wide, lit from the upper left.

enum class TEdge {
    Raised,  // buttons, thumbs
    Pressed, // a button held down
    Sunken,  // fields that hold something
    Groove   // frames around groups
};
inline constexpr int EdgeWidth = 2;

void DrawEdge(TDC& dc, const TRect& r, TEdge edge);
// A face with its edge.
void DrawFace(TDC& dc, const TRect& r, TEdge edge);

// Text in one line or in DT_ format, its access letter underlined; grey when disabled.
void DrawCaption(TDC& dc, const string& text, TRect r, uint format, bool enabled);
// The same text's box, placed in `r` by the format.
TRect CaptionBox(TDC& dc, const string& text, const TRect& r, uint format);
