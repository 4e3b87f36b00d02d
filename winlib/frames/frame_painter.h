#pragma once

#include "winlib/draw/dc.h"
#include "winlib/frames/frame_window.h"

// The frames of all windows look alike: what lies where in them, and their painting. The widths follow from
// AdjustWindowRect. All places are in the window's own pixels; an empty rectangle is a part that is not
// there.

struct TFrameLayout {
    int border = 0;
    TRect inside; // without the scroll bars
    TRect caption;
    TRect icon;
    TRect title;
    TRect minimizeBox;
    TRect maximizeBox;
    TRect closeBox;
    TRect horizontalBar;
    TRect verticalBar;
};
TFrameLayout LayOutFrame(TFrameWindow& frame, const TSize& outer);

uint HitTestFrame(TFrameWindow& frame, const TPoint& p); // an HT… code
void PaintFrame(TFrameWindow& frame, bool active, uint pressedBox = 0);
bool IsFrameActive(TFrameWindow& frame);

// For every window with a border: 1 pixel is a line, more a raised edge.
void PaintBorder(TDC& dc, const TRect& outer, int width);
// The face of a button, for caption boxes and bars.
void PaintButtonFace(TDC& dc, const TRect& r, bool pressed);

// The text, cut with "…" where it is wider.
string FitText(const TFont& font, const string& text, int width);
