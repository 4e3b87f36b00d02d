#pragma once

#include "gliv/controls/output_box.h"
#include "gliv/core/ruler.h"
#include "plugins/shared/rays/scheme_area.h"
#include "plugins/shared/rays/thin_imager.h"

// A scheme in which a lens or a mirror at x = 0 makes the image of an arrow to its left. A pixel is a
// millimetre.
class TImageBench : public TSchemeArea
{
public:
    static constexpr TEvent evDistanceChanged = 16; // by a click; a double, in millimetres
    static constexpr TEvent evValuesChanged = 32;

    const TThinImager& Optics() const { return optics_; }

    void RfSetObjectPoint(const TEvInfoBase* info); // TPoint
    void RfSetDistance(const TEvInfoBase* info);    // double

protected:
    static constexpr int objectHeight = 40;
    // The picture adds it to the power or the curvature: then even a flat plate has a focus, far away.
    static constexpr double guard = 1e-6;

    TImageBench(TObjWindow* parent, int id, const TThinImager& optics);

    TThinImager optics_;
};

// Image distance, magnification and focal length.
class TImageValues : public TOutputBox
{
public:
    // From `firstText` on stand the texts for f, Γ, infinite f, infinite Γ, F and infinite F.
    TImageValues(TObjWindow* parent, int id, int firstText, const TThinImager& optics);
    void DrawOutputText(TDC& dc) const override;

private:
    int firstText_;
    const TThinImager& optics_;
};

struct TBenchControls {
    struct TBand {
        int id, formatId;
        double value, min, max;
    };
    int objectClickId;
    int valuesId, firstValueText;
    TBand shape; // the power or the curvature, in 1/mm; shown in thousandths
    const TScale::TBlock* shapeDashes = &TScale::block10; // from label to label
    TBand distance;
};

// Makes the value box and both bands, and binds all but the band of the shape.
void AddBenchControls(TImageBench* bench, const TBenchControls& controls);
