#pragma once

#include "gliv/controls/output_box.h"

struct TLinearOscillator;

// The read-outs of an oscillator, on a panel of their own. Scripts can hide single lines.
class TOscValues : public TOutputBox
{
public:
    enum TQuantity { time, decayTime, period, frequency, displacement, velocity };
    struct TLine {
        TQuantity quantity;
        TPoint at;
        int formatId;
        int propertyId = 0;     // that hides the line; 0: it is always shown
        int infiniteTextId = 0; // stands for the format when the value is infinite
    };
    TOscValues(TObjWindow* panel, int id, const TLinearOscillator& oscillator,
               std::initializer_list<TLine> lines);
    void DrawOutputText(TDC& dc) const override;

private:
    struct TShownLine {
        TQuantity quantity;
        TPoint at;
        string format;
        string infiniteText;
        std::unique_ptr<TAutoObjBase> property;
    };
    double ValueOf(TQuantity quantity) const;

    const TLinearOscillator& oscillator_;
    std::vector<TShownLine> lines_;
};
