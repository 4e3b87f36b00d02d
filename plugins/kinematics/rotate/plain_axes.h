#pragma once

#include "gliv/core/region.h"

// Lines with an arrow and a caption at the end, without dashes and numbers.
TRgn* AddHorizontalAxis(TObj* parent, const TPoint& origin, int length, const string& caption);
TRgn* AddVerticalAxis(TObj* parent, const TPoint& origin, int length, const string& caption); // upwards
