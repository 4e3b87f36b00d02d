#pragma once

#include "winlib/draw/dc.h"

// A cylinder that lies along the diagonal: the middle of its near end is `shift` pixels to the left of the
// centre and as many below, that of its far end opposite. Leaves its own pen and brush in the context.
void DrawShadedCylinder(TDC& dc, const TPoint& centre, int shift, int radius);
