#pragma once

#include "plugins/oscillations/spinmass/object_field.h"

// A hollow sphere or a solid ball. Its surface jumps to where it is clicked.
class TSPHSphereField : public TObjectField
{
public:
    enum TAxis { oblique, vertical };
    enum TKind { hollow, solid };

    TSPHSphereField(TObjWindow* parent, const TFieldIds& ids, TFloatingBand& radius);
    double GetMoment() const override;

    void RfSetKind(const TEvInfoBase* info); // int: a TKind
    void RfDrag(const TEvInfoBase* info);    // TPoint: on the outline

private:
    double PixelsPerCentimetre() const;
    void DrawBody(TDC& dc) const override;

    TFloatingBand& radius_;
    int kind_ = hollow;
};
