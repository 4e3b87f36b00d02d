#pragma once

#include "winlib/values/color.h"
#include "winlib/values/geometry.h"

class TDC;

// The colours of light. Wavelengths are in nanometres.
class TSpectrum
{
public:
    static constexpr int minWL = 380; // what the eye sees
    static constexpr int maxWL = 760;

    static TColor ColorFromWave(int nm); // fades to black beyond the visible range

    // Fill the rectangle with the visible range. Ascending, it starts with violet at the left or at the top.
    static void DrawHorz(TDC& dc, const TRect& r, bool ascending);
    static void DrawVert(TDC& dc, const TRect& r, bool ascending);

    // The colours between which all others lie
    struct TMainColor {
        std::uint8_t red, green, blue;
        int wavelength;
    };
    static constexpr int nMainColors = 10;
    static const TMainColor mcData[nMainColors];
};
