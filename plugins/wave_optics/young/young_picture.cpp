#include "plugins/wave_optics/young/young_picture.h"

#include "gliv/core/decorations.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/drawing/circles.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/shared/wave_optics/bench_parts.h"
#include "plugins/wave_optics/young/resources.h"
#include "plugins/wave_optics/young/two_slits.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int sourceX = 22; // the screen with one slit
constexpr int slitsX = 70;
constexpr int thickness = 4; // of a screen
constexpr int halfSlit = 2;
constexpr int margin = 10;

constexpr int pixelsPerMillimetre = 20; // between the slits
constexpr int nanometresPerPixel = 30;  // between the wave fronts

} // namespace

TYoungPictWindow::TYoungPictWindow(TObjWindow* parent, const TTwoSlits& slits)
    : TBufWindow(parent, ID_PICTURE, RectOf(ID_PICTURE), {}), slits_(slits)
{
    SetBkColor(TColor::Black);
    new TExternalRelief(this);
}

int TYoungPictWindow::SlitY(TSlit slit) const
{
    return Height() / 2 + slit * RoundInt(pixelsPerMillimetre * slits_.slitDistance / 2);
}

void TYoungPictWindow::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TSpectrum::ColorFromWave(slits_.wavelength)));
    DrawIncidentLight(dc, Height());
    DrawWaves(dc, {sourceX + thickness / 2, Height() / 2}, slitsX - sourceX);
    for (const TSlit slit : {upper, lower})
        DrawWaves(dc, {slitsX, SlitY(slit)}, ScreenX() - slitsX);
    DrawScreens(dc);
    dc.SelectObject(TPen(TColor::White));
    DrawDistances(dc);
    DrawAngle(dc);
}

// Longer waves spread wider.
void TYoungPictWindow::DrawWaves(TDC& dc, const TPoint& slit, int reach) const
{
    const double spread = slits_.wavelength / 1050.0;
    for (int path = slits_.wavelength; path <= reach * nanometresPerPixel; path += slits_.wavelength) {
        const int radius = path / nanometresPerPixel;
        const auto end = [&](int side) {
            return TPoint(slit.x + radius, TruncInt(slit.y + side * radius * spread));
        };
        dc.Arc(SquareAround(slit, radius), end(1), end(-1));
    }
}

void TYoungPictWindow::DrawScreens(TDC& dc) const
{
    const auto drawScreen = [&](int x, std::initializer_list<int> slits) {
        int top = margin;
        for (const int y : slits) {
            dc.FillRect({x, top, x + thickness, y - halfSlit}, TBrush(TColor::Gray));
            top = y + halfSlit;
        }
        dc.FillRect({x, top, x + thickness, Height() - margin}, TBrush(TColor::Gray));
    };
    drawScreen(sourceX, {Height() / 2});
    drawScreen(slitsX, {SlitY(upper), SlitY(lower)});
    drawScreen(ScreenX(), {});
}

void TYoungPictWindow::DrawDistances(TDC& dc) const
{
    for (const TSlit slit : {upper, lower}) {
        const TPoint mark(slitsX - 5, SlitY(slit));
        DrawLine(dc, mark.OffsetBy(-3, 0), mark.OffsetBy(3, 0));
        DrawArrow(dc, mark.OffsetBy(0, slit * 22), mark.OffsetBy(0, slit * 2), schemeArrowHead);
    }
    PrintText(dc, {slitsX - 25, SlitY(upper) - 5}, TEXT_SLIT_DISTANCE);

    const TPoint left(slitsX + thickness + 2, Height() - margin);
    const TPoint right(ScreenX() - 2, left.y);
    DrawArrow(dc, left, right, schemeArrowHead);
    DrawArrow(dc, right, left, schemeArrowHead);
    PrintText(dc, {(slitsX + ScreenX()) / 2 - 15, left.y - 2}, TEXT_SCREEN_DISTANCE);
}

void TYoungPictWindow::DrawAngle(TDC& dc) const
{
    const TPoint middle(ScreenX(), Height() / 2);
    for (const TSlit slit : {lower, upper})
        DrawLine(dc, {slitsX + thickness / 2, SlitY(slit)}, middle);
    dc.Arc(TRect(-40, -20, 41, 21).OffsetBy(middle), {slitsX, SlitY(upper)}, {slitsX, SlitY(lower)});
    const double aboveRay = pixelsPerMillimetre * slits_.slitDistance * 30 / (ScreenX() - slitsX);
    PrintText(dc, {middle.x - 35, RoundInt(middle.y - aboveRay) - 2}, TEXT_ANGLE);
}
