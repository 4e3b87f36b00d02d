#pragma once

#include "winlib/draw/region.h"
#include "winlib/window/window.h"

// Panels are stacked with the child frame that their owner lies in: frames in front of it cover them too.

TWindow* FrameOfPanel(const TWindow& panel); // null: the panel stands above everything
std::vector<TWindow*> PanelsOfFrame(const TWindow& frame);

struct TSeenPanel {
    TWindow* panel;
    TRegion uncovered; // by frames, on the screen
};
// The visible panels of a native window that reach into a rectangle of the screen, from the front to the
// back.
std::vector<TSeenPanel> PanelsWithin(const TWindow& native, const TRect& screen);
