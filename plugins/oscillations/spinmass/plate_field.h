#pragma once

#include "plugins/oscillations/spinmass/object_field.h"

#include <array>

class TSHTPlate;

// A box with the depth a, the width b and the height c. Each of the three faces in sight can be dragged.
class TSHTPlateField : public TObjectField
{
public:
    enum TAxis { alongA, alongB, alongC };
    using TCorners = std::array<TPoint, 4>; // counter-clockwise from the lower left one

    TSHTPlateField(TObjWindow* parent, const TFieldIds& ids, TFloatingBand& a, TFloatingBand& b,
                   TFloatingBand& c);
    double GetMoment() const override;

    // TPoint: the middle of the face
    void RfDragFront(const TEvInfoBase* info);
    void RfDragRight(const TEvInfoBase* info);
    void RfDragTop(const TEvInfoBase* info);

private:
    struct TFaces {
        TCorners top, front, right;
    };
    double PixelsPerCentimetre() const;
    int Pixels(double centimetres) const { return WholePixels(centimetres * PixelsPerCentimetre()); }
    TFaces Faces() const;
    TSHTPlate* AddFace(int id, int dragId, const TRect& room);
    void PlaceHandles() override;
    void DrawBody(TDC& dc) const override;
    TPoint AxisRear() const;

    TFloatingBand& a_;
    TFloatingBand& b_;
    TFloatingBand& c_;
    TSHTPlate* top_;
    TSHTPlate* front_;
    TSHTPlate* right_;
};
