#pragma once

#include "tools/content/content_text.h"
#include "winlib/draw/dc.h"

// Text with formulas, set into boxes that stand on a common baseline. The notation is that of TeX:
//
//     v_0  a_{max}  t^2      lower and upper indices
//     \frac{v^2}{R}          a fraction
//     \sqrt{2gh}             a root
//     \vec{v}                a vector

// A text in the system's markup, or a line where there is none. Places count from the left end of the
// baseline.
struct TMark {
    TPoint at;
    string markup;
    TPoint to;
};

struct TFormulaBox {
    int width = 0;
    int ascent = 0; // above the baseline
    int descent = 0;
    std::vector<TMark> marks;

    void Add(const TFormulaBox& other, const TPoint& at);
    void Append(const TFormulaBox& other) { Add(other, {width, 0}); }
    void Line(const TPoint& from, const TPoint& to) { marks.push_back({from, {}, to}); }
    void Draw(TDC& dc, const TPoint& start) const;
};

// The fonts of the exercises' pictures, larger than those of the windows. Call it once, with an environment.
void ChooseExerciseFonts();

TFormulaBox MarkupBox(TDC& dc, const string& markup);

// Throws TContentError with the place.
TFormulaBox FormulaBox(TDC& dc, std::string_view text, const TTextPlace& place);

// The same notation as the help viewer has it; it knows only indices.
string HelpNotation(std::string_view text, const TTextPlace& place);
