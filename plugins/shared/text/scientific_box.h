#pragma once

#include "gliv/controls/output_box.h"

#include <deque>

// value = mantissa · 10^exponent, with 1 ≤ |mantissa| < 10; zero is 0 · 10^0.
struct TScientificForm {
    explicit TScientificForm(double value);
    double mantissa = 0;
    int exponent = 0;
};

// Evenly spaced lines, each with a value in scientific form. The number of a line leads to its format, which
// takes mantissa and exponent, and to the name of the setting that hides it.
class TScientificBox : public TOutputBox
{
public:
    TScientificBox(TObjWindow* parent, int id, int leftMargin, std::initializer_list<int> lineIds);
    void DrawOutputText(TDC& dc) const override;

protected:
    virtual double ValueOf(int lineId) const = 0;
    virtual string TextOfLine(int lineId) const;

private:
    int leftMargin_;
    std::deque<TAutoObjBase> lines_;
};
