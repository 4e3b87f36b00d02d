#pragma once

#include "gliv/core/save_restore.h"

// A small disc that saves what it covers and leaves a trace in its colour. Take it away with SmartRestore
// before it moves.
class TFlyingParticle : public TSaveRestore
{
public:
    TFlyingParticle(TObj* parent, TColor color, int radius);
    void Show(TDC& dc) const override;

    void SetColor(TColor color) { color_ = color; }
    void DrawTrace(TDC& dc, const TPoint& from, const TPoint& to) const; // in the context's coordinates

private:
    TColor color_;
};
