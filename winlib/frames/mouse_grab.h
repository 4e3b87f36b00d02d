#pragma once

#include "winlib/window/window.h"

#include <functional>

// An invisible child that takes the mouse while something of its frame is held: the frame's own handlers for
// the mouse see nothing of it. Deletes itself when it is destroyed, at the latest with the frame.
class THoldingChild : public virtual TWindow
{
protected:
    explicit THoldingChild(TWindow& frame);
};

// Follows the mouse while a border, the caption or a box is held. Ends with the frame, or:
enum class TGrabEnd { ButtonReleased, NextPress }; // NextPress: started from a menu
using TGrabMoved = std::function<void(const TPoint& screen, bool released)>;
void GrabMouse(TWindow& frame, int pointer, TGrabMoved moved, TGrabEnd end = TGrabEnd::ButtonReleased);
