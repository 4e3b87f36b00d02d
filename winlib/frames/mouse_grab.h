#pragma once

#include "winlib/window/window.h"

#include <functional>

// Follows the mouse while something of a frame is held: border, caption, box, scroll bar. The frame's own
// handlers for the mouse see nothing of it. Ends with the frame, or:
enum class TGrabEnd { ButtonReleased, NextPress }; // NextPress: started from a menu
using TGrabMoved = std::function<void(const TPoint& screen, bool released)>;
void GrabMouse(TWindow& frame, int pointer, TGrabMoved moved, TGrabEnd end = TGrabEnd::ButtonReleased);
