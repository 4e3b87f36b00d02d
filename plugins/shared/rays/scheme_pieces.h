#pragma once

#include "gliv_ext/gliv_opt/opt_lens.h"
#include "gliv_ext/gliv_opt/opt_object.h"
#include "gliv_ext/gliv_opt/opt_ray.h"

// The pieces of optical schemes in the look that all of them share. They are made at (0, 0), and drawn in the
// order in which they were made. A ray keeps its length while it is only turned.

TOptRay* AddLightRay(TObj* parent, int id, int length = 500, double pointerPos = 0.5);
TOptRay* AddGuideRay(TObj* parent, int id, int length = 500); // gray: where light only seems to go
TOptLens* AddThinLens(TObj* parent, int id, int halfHeight);
TCrossDecoration* AddFocusMark(TObj* parent);
TOptObject* AddObjectArrow(TObj* parent, int id, int height); // upright
TOptObject* AddImageArrow(TObj* parent, int id);              // an outline

// Images and foci may lie any distance away: this cuts it to what can be drawn.
TPoint OnAxis(int x);

void SetLensCurvature(TOptLens* lens, double ofBothSurfaces);

void StretchRay(TOptRay* ray, const TPoint& from, const TPoint& to);
void SendRay(TOptRay* ray, const TPoint& from, double angle); // radians, counter-clockwise
void TurnRayBack(TOptRay* ray);
TPoint EndOfRay(const TOptRay* ray);
