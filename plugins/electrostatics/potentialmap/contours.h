#pragma once

#include "plugins/electrostatics/potentialmap/point_charges.h"
#include "winlib/values/geometry.h"

#include <vector>

// Lines of equal potential. Neighbours differ by one step of the potential; none is nearer to a charge than
// 12 pixels along the axis.

// Around a lone charge: the radii of circles, less than `reach`.
std::vector<double> ContourRadii(double charge, double reach);

// Of two charges, neither of them 0: the halves with y ≤ 0, pixel by pixel from the axis until they cross it
// again or leave the area.
using TContour = std::vector<TPoint>;
std::vector<TContour> TraceContours(const TPointCharges& charges, const TRect& area);
