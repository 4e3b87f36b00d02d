#pragma once

#include "winlib/window/window.h"

// What TPaintDC stands on. Answers what is to be painted, in client pixels, counts it as done, and erases it
// with the window's colour when that was asked for.
TRect BeginPaint(TWindow& window);
