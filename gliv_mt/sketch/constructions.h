#pragma once

#include "gliv_mt/figures/intersection.h"

class TGeSketchContext;

// Where the figures of a sketch cross this one. Those that lie along it don't count.
TGeIntersection GetIntersectPointsFor(const TGeGeomFigureBase& figure, const TGeSketchContext* sketch);

// A crossing within reach of the mouse, or geNoIntersection.
inline constexpr TDAPoint geNoIntersection{1e12, 1e12};
TDAPoint GetCloseIntersectPoint(const TPoint& mouse, const TGeSketchContext* sketch);

// The hidden figures of a sketch are what has to be constructed: do the others cover all of them?
bool GeTestConstructions(const TGeSketchContext* sketch, bool withPoints);
// The same, and on every hidden point stands a point of its name.
bool GeTestConstrWithNames(const TGeSketchContext* sketch);
