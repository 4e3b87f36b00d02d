#pragma once

#include "gliv/controls/output_box.h"

// Ready-made read-out boxes. Formats are printf formats for one double and, like texts, may carry markup. An
// alignment is one of the letters L, C and R, in either case; a line with any other letter stays empty.

// One number.
class TSingleValueBox : public TOutputBox
{
public:
    TSingleValueBox(TObjWindow* parent, int id, const TRect& rect, char alignment, const string& format,
                    double value, TColor color);
    void DrawOutputText(TDC& dc) const override;

    void SetValue(double value);
    void RfSetValue(const TEvInfoBase* info); // a double; dropped while the box isn't shown

private:
    char alignment_;
    string format_;
    double value_;
    TColor color_;
};

// A line for each letter of `alignments`:
//     new TMultiValueBox(this, ID_VALUES, RectOf(ID_VALUES), "ll", {TextOf(FORMAT_V), TextOf(FORMAT_M)},
//                        {0, 10}, TColour::frg);
class TMultiValueBox : public TOutputBox
{
public:
    TMultiValueBox(TObjWindow* parent, int id, const TRect& rect, const string& alignments,
                   const std::vector<string>& formats, const std::vector<double>& values, TColor color);
    void DrawOutputText(TDC& dc) const override;

    struct TMultiState {
        int index;
        double value;
    };
    void SetValue(int index, double value);   // ignored outside the lines
    void RfSetValue(const TEvInfoBase* info); // a TMultiState; dropped while the box isn't shown

private:
    string alignments_;
    std::vector<string> formats_;
    std::vector<double> values_;
    TColor color_;
};

// Lines of text.
class TMultiTextBox : public TOutputBox
{
public:
    TMultiTextBox(TObjWindow* parent, int id, const TRect& rect, const string& alignments,
                  const std::vector<string>& texts, TColor color);
    void DrawOutputText(TDC& dc) const override;

    void SetText(int index, const string& text); // ignored outside the lines

private:
    string alignments_;
    std::vector<string> texts_;
    TColor color_;
};
