#include "plugins/geometric_optics/doubleoptic/doubleoptic_values.h"

#include "plugin_frame/own_resources.h"
#include "plugins/geometric_optics/doubleoptic/lens_pair.h"
#include "plugins/geometric_optics/doubleoptic/resources.h"
#include "plugins/shared/text/print_value.h"

#include <cmath>

// From here on values are shown as infinite.
constexpr double farImage = 5000; // mm
constexpr double hugeMagnification = 150;

DoubleopticValues::DoubleopticValues(TObjWindow* parent, const TLensPair& lenses)
    : TOutputBox(parent, ID_VALUES, RectOf(ID_VALUES)), lenses_(lenses)
{
}

void DoubleopticValues::DrawOutputText(TDC& dc) const
{
    const TLensPair::TValues v = lenses_.Values();
    const bool hasFirst = std::abs(v.f1) < farImage, hasFinal = std::abs(v.f2) < farImage;
    PrintValue(dc, {7, 16}, FORMAT_D1, v.d1);
    PrintValue(dc, {7, 32}, hasFirst ? FORMAT_D2 : TEXT_NO_D2, v.d2);
    PrintValue(dc, {97, 16}, hasFirst ? FORMAT_F1 : TEXT_NO_F1, v.f1);
    PrintValue(dc, {187, 16}, hasFirst ? FORMAT_G1 : TEXT_NO_G1, v.gamma1);
    PrintValue(dc, {97, 32}, hasFinal ? FORMAT_F2 : TEXT_NO_F2, v.f2);
    PrintValue(dc, {187, 32}, hasFinal ? FORMAT_G2 : TEXT_NO_G2, v.gamma2);
    PrintValue(dc, {308, 24}, std::abs(v.gamma) < hugeMagnification ? FORMAT_G : TEXT_NO_G, v.gamma);
}
