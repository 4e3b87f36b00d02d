#include "gliv_ext/gliv_opt/spectrum.h"

#include "winlib/draw/dc.h"
#include "winlib/values/numbers.h"

const TSpectrum::TMainColor TSpectrum::mcData[nMainColors] = {
    {0, 0, 0, 360},     {255, 0, 255, 400}, {0, 0, 255, 436}, {0, 255, 255, 485}, {0, 255, 0, 540},
    {255, 255, 0, 590}, {255, 255, 0, 595}, {255, 0, 0, 625}, {255, 0, 0, 670},   {0, 0, 0, 820}};

TColor TSpectrum::ColorFromWave(int nm)
{
    if (nm < mcData[0].wavelength || nm > mcData[nMainColors - 1].wavelength)
        return TColor::Black;
    const TMainColor* to = mcData + 1;
    while (nm > to->wavelength)
        ++to;
    const TMainColor* const from = to - 1;
    const auto between = [=](int first, int last) {
        return first +
               RoundInt(double(nm - from->wavelength) * (last - first) / (to->wavelength - from->wavelength));
    };
    return TColor(between(from->red, to->red), between(from->green, to->green),
                  between(from->blue, to->blue));
}

// For one of the `count` lines of a strip. A single line has the first colour.
static TBrush BrushOfLine(int line, int count, bool ascending)
{
    const int fromViolet = ascending ? line : count - 1 - line;
    const int above = count > 1 ? fromViolet * (TSpectrum::maxWL - TSpectrum::minWL) / (count - 1) : 0;
    return TBrush(TSpectrum::ColorFromWave(TSpectrum::minWL + above));
}

void TSpectrum::DrawHorz(TDC& dc, const TRect& r, bool ascending)
{
    for (int x = r.left; x < r.right; ++x)
        dc.FillRect({x, r.top, x + 1, r.bottom}, BrushOfLine(x - r.left, r.Width(), ascending));
}

void TSpectrum::DrawVert(TDC& dc, const TRect& r, bool ascending)
{
    for (int y = r.top; y < r.bottom; ++y)
        dc.FillRect({r.left, y, r.right, y + 1}, BrushOfLine(y - r.top, r.Height(), ascending));
}
