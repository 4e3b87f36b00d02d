#pragma once

#include "gliv_mt/figures/line.h"

class TThickArrow;

// What figures need of the sketch they belong to: a plane shown in a window, with one scale for both
// axes. Its zero point lies at the reference point.
class TGePlane : public TRectGraphContext
{
public:
    enum TFigureType { ftNone = -1, ftPoint, ftLine, ftCircle, ftArc, ftVector };

    TGePlane(TObj* parent, const TPoint& refPoint, double scale, const TDAPoint& zeroPoint);

    double GetScale() const { return xScale; } // pixels per unit
    TDAPoint GetZeroPoint() const { return {argOrigin, valOrigin}; }
    virtual double GetTurnAngle() const { return 0; } // of the plane in its window
    TRect GetWindowRect() const;
    TPoint GetWindowCenter() const { return windowCenter_; } // as it was at first

    // The next step draws everything anew.
    void RequestRedraw() { redraw_ = true; }
    bool IsRedrawRequested() const { return redraw_; }
    void NoteDrawn(TDC& dc, const TRect& rect) const;           // tells the window
    TThickArrow& GetThickArrow() const { return *thickArrow_; } // all thick vectors are drawn with it

    TColor GetBlinkColor() const { return blinkColor_; }
    void SetBlinkColor(TColor color) { blinkColor_ = color; }
    bool GetBlinkPhase() const { return blinkPhase_; }

    // The line is about to change its type. Index −1: not known.
    virtual void UpdateLineInfo(const TGeLine& line, TGeLine::TLineType newType, int index = -1) = 0;

protected:
    bool redraw_ = false;
    bool blinkPhase_ = false;

private:
    TPoint windowCenter_;
    TColor blinkColor_ = TColor::Gray;
    TThickArrow* thickArrow_;
};
