#pragma once

#include "gliv/core/region.h"

// A uniform field around the reference point. Derived classes draw it: the stronger, the denser.
class TFieldRegion : public TRectRgn
{
public:
    struct TField {
        double value;   // V/m or T
        double density; // lines a pixel for each unit of the value
        string label;
        TColor color; // of lines and label
    };
    TFieldRegion(TObj* parent, int id, const TPoint& centre, const TSize& size, const TField& field);

    // It is drawn over all that the parent has so far, and only while there is a field.
    void AddLabel(const TPoint& at, uint align);

    void RfSetValue(const TEvInfoBase* info); // double; the next drawing shows it

protected:
    const TField& Field() const { return field_; }
    bool HasField() const;
    // Where lines stand between two coordinates, both included. One always passes the centre.
    std::vector<int> LinesBetween(int first, int last) const;

private:
    TField field_;
    TObj* label_ = nullptr;
};

// Two horizontal plates with the signs of their charges, and the field's arrows between them. The size
// includes the plates.
class TPlateCapacitor : public TFieldRegion
{
public:
    enum TDirection { upwards, downwards };
    struct TPlates {
        int thickness;
        string plusSign;
        string minusSign;
        TDirection positiveField;
        int headSize; // of the arrows
    };
    TPlateCapacitor(TObj* parent, int id, const TPoint& centre, const TSize& size, const TField& field,
                    const TPlates& plates);
    void Show(TDC& dc) const override;

private:
    void DrawFieldLine(TDC& dc, int x) const;

    TPlates plates_;
};
