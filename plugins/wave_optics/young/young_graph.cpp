#include "plugins/wave_optics/young/young_graph.h"

#include "gliv/core/axes.h"
#include "gliv/core/decorations.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/shared/wave_optics/bench_parts.h"
#include "plugins/wave_optics/young/resources.h"
#include "plugins/wave_optics/young/two_slits.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int pixelsPerMillimetre = 100;
constexpr int pixelsPerIntensity = 30;
constexpr int margin = 20; // above and below the fringes

constexpr int stripLeft = 5;
constexpr int stripRight = 35;
constexpr int leftRulerX = 39;
constexpr int rightRulerX = 70;
constexpr int profileX = 75;
constexpr int spacingX = 114;

TVRuler ScreenRuler(uint flags)
{
    return TVRuler(-1.1, 1.1, 0.1, TFraction{pixelsPerMillimetre / 10, 1}, flags);
}

} // namespace

TYoungGraphWindow::TYoungGraphWindow(TObjWindow* parent, const TTwoSlits& slits)
    : TBufWindow(parent, ID_GRAPH, RectOf(ID_GRAPH), {}), slits_(slits),
      leftRuler_(ScreenRuler(rfNoLabels | rfOtherSide)), rightRuler_(ScreenRuler(rfReversed | rfOtherSide))
{
    SetBkColor(TColor::Black);
    new TExternalRelief(this);
    auto* const axis = new THAxisDecoration(this, {profileX + 3, Height() / 2}, TextOf(TEXT_INTENSITY), 0,
                                            Width() * 0.5 - 30, 10, TFraction{10, 1}, rfNoDashes);
    axis->skipZero = true;
    axis->SetArrow(14, 14);
    for (TRuler* ruler : std::initializer_list<TRuler*>{axis, &leftRuler_, &rightRuler_})
        ruler->SetColors(TColor::White, TColor::White);
}

void TYoungGraphWindow::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    DrawFringes(dc);
    dc.SelectObject(TPen(TColor::White));
    DrawSpacing(dc);
    DrawRulers(dc);
}

void TYoungGraphWindow::DrawFringes(TDC& dc) const
{
    const TColor light = TSpectrum::ColorFromWave(slits_.wavelength);
    dc.SelectObject(TPen(light));
    for (int y = margin; y < Height() - margin; ++y) {
        const double intensity = slits_.Intensity((y - Height() / 2.0) / pixelsPerMillimetre);
        const auto dimmed = [intensity](int part) { return TruncInt(part * intensity); };
        DrawLine(dc, {profileX, y}, {profileX + 1 + dimmed(pixelsPerIntensity), y});
        dc.FillRect({stripLeft, y, stripRight, y + 1},
                    TBrush(TColor(dimmed(light.Red()), dimmed(light.Green()), dimmed(light.Blue()))));
    }
}

// From the middle maximum to the next one above.
void TYoungGraphWindow::DrawSpacing(TDC& dc) const
{
    const auto mark = [&dc](int y, int arrowFrom) {
        DrawLine(dc, {spacingX - 5, y}, {spacingX + 5, y});
        DrawArrow(dc, {spacingX, y + arrowFrom}, {spacingX, y}, schemeArrowHead);
    };
    const int next = Height() / 2 - RoundInt(slits_.FringeSpacing() * pixelsPerMillimetre);
    mark(next, -20);
    mark(Height() / 2, 20);
    if (next < 0)
        return;
    const bool hasRoomAbove = next >= 24;
    PrintText(dc, {spacingX + 5, next + (hasRoomAbove ? -12 : 15)}, TEXT_SPACING);
}

void TYoungGraphWindow::DrawRulers(TDC& dc) const
{
    constexpr int top = margin / 2;
    leftRuler_.Draw(dc, {leftRulerX, Height() / 2});
    rightRuler_.Draw(dc, {rightRulerX, Height() / 2});
    dc.SelectObject(TPen(TColor::White));
    DrawArrow(dc, {rightRulerX, Height() - top}, {rightRulerX, top}, schemeArrowHead);
    DrawLine(dc, {leftRulerX, Height() - top}, {leftRulerX, top});
    PrintText(dc, {leftRulerX + 6, top}, TEXT_UNIT);
}
