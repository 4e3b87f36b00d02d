#pragma once

#include "plugins/oscillations/spinmass/object_field.h"

class TSLNRodEnd;

// A thin rod across a vertical axis. Its near end can be dragged.
class TSLNSlenderField : public TObjectField
{
public:
    enum TAxis { throughEnd, throughCentre };

    TSLNSlenderField(TObjWindow* parent, const TFieldIds& ids, TFloatingBand& length);
    double GetMoment() const override;

    void RfDrag(const TEvInfoBase* info); // TPoint: the middle of the near end

private:
    double PixelsPerCentimetre() const;
    int ShiftOf(double length) const; // of the ends from the centre
    void PlaceHandles() override;
    void DrawBody(TDC& dc) const override;

    TFloatingBand& length_;
    int radius_; // pixels
    TSLNRodEnd* end_;
};
