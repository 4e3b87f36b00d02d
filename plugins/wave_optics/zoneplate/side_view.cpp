#include "plugins/wave_optics/zoneplate/side_view.h"

#include "gliv/core/decorations.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/shared/wave_optics/bench_parts.h"
#include "plugins/wave_optics/zoneplate/resources.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int plateX = 55;
constexpr int screenX = 238;
constexpr int axisY = 70;
constexpr int zoneHeight = 10;
constexpr double pixelsPerMillimetre = 7; // along the screen
constexpr int drawnSamples = 50;

void DrawAxes(TDC& dc)
{
    constexpr int distanceY = 130;
    dc.SelectObject(TPen(TColor::White));
    DrawArrow(dc, {140, distanceY}, {plateX + 5, distanceY}, schemeArrowHead);
    DrawArrow(dc, {160, distanceY}, {screenX - 3, distanceY}, schemeArrowHead);
    PrintText(dc, {147, distanceY + 3}, TEXT_DISTANCE);
    DrawArrow(dc, {screenX, axisY}, {plateX + 5, axisY}, schemeArrowHead);
    DrawArrow(dc, {screenX, 135}, {screenX, 2}, schemeArrowHead);
}

} // namespace

TZoneplateBigWindow::TZoneplateBigWindow(TObjWindow* parent, int wavelength)
    : TObjWindow(parent, ID_SIDE_VIEW, RectOf(ID_SIDE_VIEW), {}), plate_(wavelength)
{
    SetBkColor(TColor::Black);
    new TReliefDecoration(this, rsField, false);
}

void TZoneplateBigWindow::RfCloseZone(const TEvInfoBase* info)
{
    plate_.SetOpen(info->sender->GetId() - ID_ZONE_1, !EvValue<bool>(info));
    TellChange();
}

void TZoneplateBigWindow::RfSetWavelength(const TEvInfoBase* info)
{
    plate_.SetWavelength(EvValue<int>(info));
    TellChange();
}

void TZoneplateBigWindow::TellChange()
{
    ShowAll();
    RaiseEvent(evSet);
}

void TZoneplateBigWindow::Show(TDC& dc) const
{
    TObjWindow::Show(dc);
    const TPenSaver pen(dc);
    DrawAxes(dc);
    dc.SelectObject(TPen(TSpectrum::ColorFromWave(plate_.Wavelength())));
    for (int y = 13; y <= 130; y += 13)
        DrawArrow(dc, {10, y}, {plateX - 5, y}, schemeArrowHead);
    DrawPlate(dc);
    DrawGraph(dc);
}

void TZoneplateBigWindow::DrawPlate(TDC& dc) const
{
    for (int zone = 0; zone <= TPlateModel::rest; ++zone) {
        dc.SelectObject(TPen(plate_.IsOpen(zone) ? TColor::Black : TColor::White, 3));
        for (const int side : {1, -1}) {
            const int end = std::clamp(axisY + side * (zone + 1) * zoneHeight, 3, 135);
            DrawLine(dc, {plateX, axisY + side * zone * zoneHeight}, {plateX, end});
        }
    }
}

// A peak that would cross the plate is shrunk to end there.
double TZoneplateBigWindow::PixelsPerIntensity() const
{
    constexpr double usual = 17.5;
    const double peak = plate_.MaxIntensity();
    return usual * peak > screenX - plateX ? (screenX - plateX + 2) / peak : usual;
}

// The intensity grows to the left of the screen. That of the free wave is a dashed line.
void TZoneplateBigWindow::DrawGraph(TDC& dc) const
{
    const double scale = PixelsPerIntensity();
    const int freeX = TruncInt(screenX - scale);
    dc.SelectObject(TPen(TColor::White));
    for (int y = 3; y < Height(); y += 10)
        DrawLine(dc, {freeX, y}, {freeX, y + 5});
    PrintText(dc, {freeX - 14, 12}, TEXT_FREE_WAVE);

    dc.SelectObject(TPen(TSpectrum::ColorFromWave(plate_.Wavelength())));
    for (const int side : {1, -1}) {
        const auto point = [&](int sample) {
            return TPoint(TruncInt(screenX - scale * plate_.Intensity(sample)),
                          axisY + side * RoundInt(sample * TPlateModel::sampleSpacing * pixelsPerMillimetre));
        };
        dc.MoveTo(point(0));
        for (int sample = 1; sample < drawnSamples; ++sample)
            dc.LineTo(point(sample));
    }
}
