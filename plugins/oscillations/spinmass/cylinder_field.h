#pragma once

#include "plugins/oscillations/spinmass/object_field.h"

class TSLNRodEnd;
class TSLNSurface;

// A solid cylinder. Its near base can be dragged, and the rim of its far base jumps to where it is clicked.
class TSLNCylinderField : public TObjectField
{
public:
    enum TAxis { vertical, horizontal, ofSymmetry };

    TSLNCylinderField(TObjWindow* parent, const TFieldIds& ids, TFloatingBand& length, TFloatingBand& radius);
    double GetMoment() const override;

    void RfDragBase(const TEvInfoBase* info);    // TPoint: the middle of the near base
    void RfDragSurface(const TEvInfoBase* info); // TPoint: on the rim of the far base

private:
    double PixelsPerCentimetre() const;
    int Pixels(double centimetres) const { return WholePixels(centimetres * PixelsPerCentimetre()); }
    int Shift() const; // of the bases from the centre
    TPoint FarBase() const { return centre_.OffsetBy(Shift(), -Shift()); }
    void PlaceHandles() override;
    void DrawBody(TDC& dc) const override;
    TPoint AxisRear() const;
    void DrawFrontAxis(TDC& dc, int radius) const;

    TFloatingBand& length_;
    TFloatingBand& radius_;
    TSLNSurface* surface_;
    TSLNRodEnd* base_;
};
