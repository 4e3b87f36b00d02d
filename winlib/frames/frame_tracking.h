#pragma once

#include "winlib/frames/frame_window.h"
#include "winlib/frames/mouse_grab.h"

// What the mouse does with a frame that the window layer paints.

void TrackMove(TFrameWindow& frame, TGrabEnd end);
void TrackSize(TFrameWindow& frame, uint hit, TGrabEnd end); // hit: the border or corner that is held
// Sends the system command when the button is let go over the box.
void TrackBox(TFrameWindow& frame, uint hit, uint command);

void OpenSystemMenu(TFrameWindow& frame);

// The frame's answer to WM_GETMINMAXINFO, with sensible values where it says nothing.
MINMAXINFO AskMinMaxInfo(TFrameWindow& frame);

// The pointer for a part of the frame: IDC_SIZE… over what can be sized, else IDC_ARROW.
int PointerOverFrame(uint hit);
bool HasFixedSize(TFrameWindow& frame);
