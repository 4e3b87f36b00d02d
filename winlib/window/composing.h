#pragma once

#include "winlib/draw/surface.h"
#include "winlib/window/window_data.h"

// Lays the pictures of a native window's windows together: children over parents, later siblings over earlier
// ones, panels with their frames. Only what was drawn and can be seen is copied.

// Where the window stands in the picture is to be laid together anew. To be called before and after every
// change of place, order or visibility; raises the tree's version.
void ExposeWindow(TWindow& window);

// Brings all pictures up to date and hands the changed rectangles to the host.
void ShowPictures();

// The picture as it is on the screen; null when the window never appeared.
const TSurface* PictureOf(TNativeId native);
void ForgetPicture(TNativeId native);
