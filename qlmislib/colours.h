#pragma once

#include "winlib/values/color.h"

// The one palette that all simulations draw with: sixteen fixed colours, and the colours of roles, which
// follow the user's display settings and are black until the environment exists.
class TColour
{
public:
    static const TColor stdBlack, stdRed, stdGreen, stdYellow, stdBlue, stdMagenta, stdCyan, stdGray;
    static const TColor stdLtGray, stdLtRed, stdLtGreen, stdLtYellow, stdLtBlue, stdLtMagenta, stdLtCyan,
        stdWhite;

    static TColor bkg, bkGray, frGray, frg, blue, green, yellow, red;
    static TColor enabledBtn, disabledBtn, disabledBox, hidden, host;

    enum TCustomColorsSet { darkOnWhite, lightOnBlack, lightOnBlack2 };
    static TCustomColorsSet customColorsSet;
    static void SetCustomColorsSet(TCustomColorsSet set);
};

enum TCustomColor {
    ccBkg,
    ccBkGray,
    ccFrGray,
    ccFrg,
    ccBlue,
    ccGreen,
    ccYellow,
    ccHost,
    ccEnabledBtn,
    ccDisabledBtn,
    ccDisabledBox,
    ccHidden
};
TColor GetCustomColor(TCustomColor color); // the host's colour for any other value
