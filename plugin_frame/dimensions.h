#pragma once

#include "winlib/draw/dc.h"

// Drawn notes on a picture: dimension lines with labels, and the signs of rotation axes. The context's pen
// stays as it was.

double PointDistance(const TPoint& a, const TPoint& b);

// The height between two points, measured `offset` pixels to their right, or left if negative. The label
// stands left of the line (V1) or over it (V2), and is left out when the line is too short.
void DrawDimensionV1(TDC& dc, const string& label, const TPoint& p1, const TPoint& p2, TColor color,
                     int offset, int labelShift);
void DrawDimensionV2(TDC& dc, const string& label, const TPoint& p1, const TPoint& p2, TColor color,
                     int offset, int labelShift);

// The width between two points, measured `offset` pixels below them, or above if negative. The label stands
// above the line (H1) or below it (H2).
void DrawDimensionH1(TDC& dc, const string& label, const TPoint& p1, const TPoint& p2, TColor color,
                     int offset, int labelShift);
void DrawDimensionH2(TDC& dc, const string& label, const TPoint& p1, const TPoint& p2, TColor color,
                     int offset, int labelShift);

// An axis from p towards q with an arrow round it near p: a vertical axis, a horizontal one, and one that
// leads to q itself.
void DrawRotationAxis(TDC& dc, const TPoint& p, const TPoint& q, TColor axisColor, TColor arcColor);
void DrawRotationAxis2(TDC& dc, const TPoint& p, const TPoint& q, TColor axisColor, TColor arcColor);
void DrawRotationAxis3(TDC& dc, const TPoint& p, const TPoint& q, TColor axisColor, TColor arcColor);
