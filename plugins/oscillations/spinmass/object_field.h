#pragma once

#include "gliv/core/object_window.h"

class TFloatingBand;

inline constexpr TEvent evMomentChanged = 4; // a TMultiValueBox::TMultiState for the first line

// The resources that a field and its read-out are made of.
struct TFieldIds {
    int field, output, step, mass, axisColor, arrowColor, centre;
};

// The picture of a body with its axis of rotation. The body's sizes stand in bands, in centimetres: the field
// asks them, and moves them when a handle is dragged.
//
// Handles are heard while they move (evChoice). Their release tells nothing new, and would bend the size to
// the whole pixel at which the handle has been put.
class TObjectField : public TBufWindow
{
public:
    void Show(TDC& dc) const override;
    virtual double GetMoment() const = 0; // kg·m²
    double Mass() const { return mass_; }

    void RfSetSize(const TEvInfoBase*) { Update(); } // from a band
    void RfSetAxis(const TEvInfoBase* info);         // int: the item of the choice

protected:
    TObjectField(TObjWindow* parent, const TFieldIds& ids, int axis);

    virtual void DrawBody(TDC& dc) const = 0;
    virtual void PlaceHandles() {}
    void Update();
    void Resize(TFloatingBand& band, double centimetres); // as far as the band goes

    // The part of the axis that the body covers starts at the centre.
    void DrawRearAxis(TDC& dc, const TPoint& end) const;
    TPoint ObliqueAxisFront() const;
    TPoint ObliqueAxisRear() const;

    static void SelectColor(TDC& dc, TColor color); // for pen and brush
    static double Metres(const TFloatingBand& band);
    static int WholePixels(double pixels); // cut towards 0

    const int scale_; // pixels that the drawing has room for
    const TColor axisColor_;
    const TColor arrowColor_;
    TPoint centre_;
    int axis_;

private:
    double mass_;
};
