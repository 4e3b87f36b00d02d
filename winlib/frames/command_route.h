#pragma once

#include "winlib/frames/frame_window.h"

// Frames with a menu and bars with buttons, whose enablers run on idle.
void RememberCommandUser(TWindow& window);
void ForgetCommandUser(TWindow& window);

// The frame that a window is or stands in; null when there is none.
TFrameWindow* FrameAround(TWindow* window);
