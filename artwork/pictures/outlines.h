#pragma once

#include "winlib/values/vector.h"

#include <string>
#include <vector>

// A place in pixels. Whole numbers are the borders between pixels: the first pixel reaches from 0 to 1, so
// that a line 1 wide is sharp at 0.5, 1.5 …, and a rectangle at whole numbers.
using TSpot = TVector;
using TSpots = std::vector<TSpot>;
using TContours = std::vector<TSpots>; // closed; what any of them surrounds is inside

enum class TFace { Sans, SansBold, Serif, SerifItalic };

TSpots EllipseOutline(TSpot centre, double radiusX, double radiusY);
TSpots RectOutline(double left, double top, double right, double bottom, double corner);
TSpots ArcSpots(TSpot centre, double radius, double from,
                double to);              // degrees, counter-clockwise from the right
TSpots SmoothSpots(const TSpots& spots); // more spots on a curve through these

// A line with round ends and joints.
TContours StrokeOutline(const TSpots& spots, double width);

// A text from `spot` on the baseline, and where the next one would begin.
TContours TextOutline(TSpot spot, const std::string& text, double size, TFace face, double* endX = nullptr);
