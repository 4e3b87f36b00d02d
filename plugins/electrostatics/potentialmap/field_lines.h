#pragma once

#include "plugins/electrostatics/potentialmap/point_charges.h"
#include "winlib/values/geometry.h"

#include <vector>

// A charge sends out six lines for each microcoulomb, at even angles. These are those of them between 0 and
// π.
std::vector<double> LineAngles(double charge);

struct TFieldLine {
    std::vector<TVector> points; // a pixel apart
    bool alongField;
};

// The lines of two charges on the side y > 0, until they leave the area or reach the other charge. A line
// that joins the charges is there only once.
std::vector<TFieldLine> TraceFieldLines(const TPointCharges& charges, const TRect& area);
