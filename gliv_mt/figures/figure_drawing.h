#pragma once

#include "gliv/core/drawing.h"
#include "gliv/core/meta_text.h"

// Dots, circles, arcs and labels in pixels. Those that answer a rectangle answer what they have covered.

inline constexpr uint geLabelAlign = TA_CENTER | TA_MIDDLE;

// Selects a pen and a brush of one colour for as long as it lives.
class TGeInk
{
public:
    TGeInk(TDC& dc, TColor color, int width = 1, int penStyle = PS_SOLID);

private:
    TPenSaver penSaver_;
    TBrushSaver brushSaver_;
};

// The direction in the plane of a step in the window, where y points down.
double GeAngle(const TPoint& step);

// Filled with the context's brush. It covers what is there, also in a preview.
TRect DrawThickPoint(TDC& dc, TColor color, const TPoint& at, int radius);
TRect DrawCircle(TDC& dc, const TPoint& centre, double radius);
TRect DrawArc(TDC& dc, const TPoint& centre, double radius, double from, double to);
// With a rim in the background's colour, so that it can be read across lines.
void DrawTextWithHalo(TDC& dc, const string& text, const TPoint& at, TColor color, uint align);

TPoint GetRectCenter(const TRect& rect);
TRect GetRectByCenterAndSize(const TPoint& centre, const TSize& size);
// Where the ray from the centre leaves the rectangle; the angle is one of the plane.
TPoint GetPointOnRect(const TRect& rect, double angle);
double PixelDistance(const TPoint& a, const TPoint& b);
