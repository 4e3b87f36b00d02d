#include "qlmislib/colours.h"

#include "qlmislib/bitmaps.h"
#include "qlmislib/resources.h"

constinit const TColor TColour::stdBlack{0, 0, 0};
constinit const TColor TColour::stdRed{128, 0, 0};
constinit const TColor TColour::stdGreen{0, 128, 0};
constinit const TColor TColour::stdYellow{128, 128, 0};
constinit const TColor TColour::stdBlue{0, 0, 128};
constinit const TColor TColour::stdMagenta{128, 0, 128};
constinit const TColor TColour::stdCyan{0, 128, 128};
constinit const TColor TColour::stdGray{128, 128, 128};
constinit const TColor TColour::stdLtGray{192, 192, 192};
constinit const TColor TColour::stdLtRed{255, 0, 0};
constinit const TColor TColour::stdLtGreen{0, 255, 0};
constinit const TColor TColour::stdLtYellow{255, 255, 0};
constinit const TColor TColour::stdLtBlue{0, 0, 255};
constinit const TColor TColour::stdLtMagenta{255, 0, 255};
constinit const TColor TColour::stdLtCyan{0, 255, 255};
constinit const TColor TColour::stdWhite{255, 255, 255};

constinit TColor TColour::bkg;
constinit TColor TColour::bkGray;
constinit TColor TColour::frGray;
constinit TColor TColour::frg;
constinit TColor TColour::blue;
constinit TColor TColour::green;
constinit TColor TColour::yellow;
constinit TColor TColour::red;
constinit TColor TColour::enabledBtn;
constinit TColor TColour::disabledBtn;
constinit TColor TColour::disabledBox;
constinit TColor TColour::hidden;
constinit TColor TColour::host;

constinit TColour::TCustomColorsSet TColour::customColorsSet = TColour::darkOnWhite;

void TColour::SetCustomColorsSet(TCustomColorsSet set)
{
    customColorsSet = set;
    // The colours of a set lie together in the resources, in this order.
    TColor* const roles[] = {&bkg,    &bkGray, &frGray,      &frg,        &blue,        &green,
                             &yellow, &host,   &disabledBtn, &enabledBtn, &disabledBox, &hidden};
    int id = 26100 + 20 * set;
    for (TColor* role : roles)
        *role = LoadColor(id++, GetCursorsModule());
    red = TColor::LtRed;
}

TColor GetCustomColor(TCustomColor color)
{
    using C = TColour;
    static const TColor* const colors[] = {&C::bkg,        &C::bkGray,      &C::frGray,      &C::frg,
                                           &C::blue,       &C::green,       &C::yellow,      &C::host,
                                           &C::enabledBtn, &C::disabledBtn, &C::disabledBox, &C::hidden};
    const auto index = static_cast<size_t>(color);
    return index < std::size(colors) ? *colors[index] : C::host;
}
