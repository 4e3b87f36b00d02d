#pragma once

#include "winlib/draw/dc.h"

// Small figures that simulations need again and again, and guards that put a pen, a brush or a font back.

class TPenSaver
{
public:
    explicit TPenSaver(TDC& dc) : dc_(dc), pen_(dc.CurrentPen()) {}
    ~TPenSaver() { dc_.SelectObject(pen_); }
    TPenSaver(const TPenSaver&) = delete;

private:
    TDC& dc_;
    TPen pen_;
};

class TBrushSaver
{
public:
    explicit TBrushSaver(TDC& dc) : dc_(dc), brush_(dc.CurrentBrush()) {}
    ~TBrushSaver() { dc_.SelectObject(brush_); }
    TBrushSaver(const TBrushSaver&) = delete;

private:
    TDC& dc_;
    TBrush brush_;
};

class TFontSaver
{
public:
    explicit TFontSaver(TDC& dc) : dc_(dc), font_(dc.CurrentFont()) {}
    ~TFontSaver() { dc_.SelectObject(font_); }
    TFontSaver(const TFontSaver&) = delete;

private:
    TDC& dc_;
    TFont font_;
};

void DrawLine(TDC& dc, const TPoint& from, const TPoint& to); // leaves the last pixel out, as LineTo does
void DrawFlag(TDC& dc, const TPoint& p);
void DrawPointer(TDC& dc, const TPoint& from, const TPoint& to,
                 int size); // the head alone, unless longer than the arrow
void DrawArrow(TDC& dc, const TPoint& from, const TPoint& to, int size);
void DrawCross(TDC& dc, const TPoint& p, uint halfSize);
void DrawAsterisk(TDC& dc, const TPoint& p, TColor color);
void DrawSphere(TDC& dc, const TPoint& centre, int radius);

enum TReliefStyle { rsFrame, rsRaised, rsSunken, rsField, rsRidge, rsGroove, rsRaised2, rsShade };
// `fill`: with the background colour for rsField, else with the host's.
void DrawRelief(TDC& dc, const TRect& r, TReliefStyle style, bool fill);
