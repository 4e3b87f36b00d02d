#include "plugins/wave_optics/resolve/resolve_picture.h"

#include "gliv/core/decorations.h"
#include "gliv/core/host_window.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/drawing/circles.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/shared/wave_optics/bench_parts.h"
#include "plugins/shared/wave_optics/light_levels.h"
#include "plugins/wave_optics/resolve/resources.h"
#include "winlib/values/numbers.h"

#include <cmath>
#include <utility>

namespace
{

constexpr int sourceX = 10;
constexpr int lensX = 65;
constexpr int screenX = 260;
constexpr int halfwayX = (lensX + screenX) / 2;
constexpr int imageLeft = screenX + 25;
constexpr int imageColumns = 50; // on each side
constexpr int margin = 20;       // above and below the profiles and the image

constexpr int pixelsPerMicrometre = 5;
constexpr int pixelsPerCentimetre = 60; // of the aperture
constexpr int pixelsPerIntensity = 50;
constexpr int angleMagnification = 5000;
constexpr int rayHead = 11;
constexpr int levelCount = 64;

// A curve to the left of the screen, the same above and below a row.
void DrawProfile(TDC& dc, int middleY, int rows, const std::function<double(int row)>& intensity)
{
    for (const int side : {-1, 1}) {
        const auto point = [&](int row) {
            return TPoint(TruncInt(screenX - 1 - pixelsPerIntensity * intensity(row)), middleY + side * row);
        };
        dc.MoveTo(point(0));
        for (int row = 1; row < rows; ++row)
            dc.LineTo(point(row));
    }
}

} // namespace

TResolvePictWindow::TResolvePictWindow(TObjWindow* parent, const TTwoSources& sources)
    : TDevelopingPicture(parent, ID_PICTURE, RectOf(ID_PICTURE), imageColumns), sources_(sources),
      axisY_(Height() / 2)
{
    new TExternalRelief(this);
    AddBenchLens(this, ID_LENS, {lensX, axisY_});
    AddScreenAxis(this, {screenX, axisY_}, TextOf(TEXT_AXIS), 20, 1, pixelsPerMicrometre);
}

void TResolvePictWindow::RfSetWavelength(const TEvInfoBase* info)
{
    sources_.wavelength = EvValue<int>(info);
    Follow(info->event);
}

void TResolvePictWindow::RfSetAperture(const TEvInfoBase* info)
{
    sources_.aperture = std::clamp(EvValue<double>(info), TTwoSources::minAperture, TTwoSources::maxAperture);
    Follow(info->event);
}

void TResolvePictWindow::RfSetAngle(const TEvInfoBase* info)
{
    sources_.angle = std::clamp(EvValue<double>(info), TTwoSources::minAngle, TTwoSources::maxAngle);
    Follow(info->event);
}

// While a band moves, only the scheme follows it. A script moves and releases it with one event.
void TResolvePictWindow::Follow(TEvent bandEvent)
{
    if (bandEvent & evChoice) {
        TObjDCPtr dc(this);
        DrawScheme(*dc);
        Blacken(*dc, {imageLeft, 0, Width(), Height()});
    }
    isSchemeDue_ = true;
    Develop();
    GetHost()->SetMode(bandEvent & evSet ? modeRunning : modeFinished);
}

void TResolvePictWindow::DoStep(TDC& dc)
{
    if (GetHost()->GetMode() == modeFinished || GetHost()->GetRequestedMode() == modeFinished)
        return;
    if (std::exchange(isSchemeDue_, false))
        DrawScheme(dc);
    TDevelopingPicture::DoStep(dc);
}

void TResolvePictWindow::Finish()
{
    GetHost()->SetMode(modeFinished);
    TDevelopingPicture::Finish();
}

double TResolvePictWindow::RayOffset(int fromLens) const
{
    return std::tan(sources_.angle / 2) * fromLens * angleMagnification;
}

int TResolvePictWindow::HalfSeparation() const
{
    return TruncInt(RayOffset(screenX - lensX));
}

double TResolvePictWindow::SpotIntensity(double fromCentre) const
{
    return sources_.SpotIntensity(fromCentre / pixelsPerMicrometre);
}

// The sources are incoherent:  I = I₁ + I₂
double TResolvePictWindow::Intensity(int sideways, int upwards) const
{
    const int centre = HalfSeparation();
    return SpotIntensity(std::hypot(sideways, upwards - centre)) +
           SpotIntensity(std::hypot(sideways, upwards + centre));
}

double TResolvePictWindow::MaxIntensity() const
{
    double greatest = 0;
    for (int row = HalfSeparation(); row >= 0; --row)
        greatest = std::max(greatest, Intensity(0, row));
    return greatest;
}

// The brightness follows the amplitude, so that the faint rings can be seen.
void TResolvePictWindow::DrawColumn(TDC& dc, int column) const
{
    const TLightLevels levels(
        TSpectrum::ColorFromWave(sources_.wavelength), levelCount,
        [](int part, int level) { return RoundInt(double(part) * level / levelCount); });
    const double greatest = MaxIntensity();
    const TPoint middle(imageLeft + imageColumns - 1, axisY_);
    PaintMirrored(dc, {middle, middle.OffsetBy(-1, -1)}, column, axisY_ - margin, [&](int row) {
        return levels[RoundInt(levelCount * std::sqrt(Intensity(column, row) / greatest))];
    });
}

// Around the lens and the screen's axis, which stay.
void TResolvePictWindow::DrawScheme(TDC& dc) const
{
    const TPenSaver pen(dc);
    const TBrushSaver brush(dc);
    Blacken(dc, {0, 0, lensX - benchLensReach + 1, Height()});
    Blacken(dc, {lensX + benchLensReach, margin, screenX, Height()});
    DrawAperture(dc);
    DrawRays(dc);
    DrawFocalLength(dc, lensX, screenX, Height() - 15, TextOf(TEXT_F));
    AddUpdatedRect(dc, {lensX, Height() - 25, screenX, Height()});
    DrawProfiles(dc);
}

void TResolvePictWindow::DrawAperture(TDC& dc) const
{
    const double radius = sources_.aperture / 2 * pixelsPerCentimetre;
    const auto edge = [&](int side) { return TruncInt(axisY_ + side * radius); };
    dc.FillRect({lensX - 20, 10, lensX - 16, edge(-1)}, TBrush(TColor::Gray));
    dc.FillRect({lensX - 20, edge(1), lensX - 16, Height() - 10}, TBrush(TColor::Gray));
    dc.SelectObject(TPen(TColor::White));
    for (const int side : {-1, 1}) {
        const int y = edge(side) - (side < 0); // the bar's row at the opening
        DrawArrow(dc, {lensX - 25, y + side * 20}, {lensX - 25, y + side}, schemeArrowHead);
        DrawLine(dc, {lensX - 21, y}, {lensX - 30, y});
    }
    PrintText(dc, {lensX - 45, edge(-1) - 10}, TEXT_D);
}

void TResolvePictWindow::DrawRays(TDC& dc) const
{
    const TColor color = TSpectrum::ColorFromWave(sources_.wavelength);
    const TPoint images[] = {{screenX, axisY_ + HalfSeparation()}, {screenX, axisY_ - HalfSeparation()}};
    const auto onRay = [this](int side, int x) {
        return TPoint(x, TruncInt(axisY_ + side * RayOffset(x - lensX)));
    };
    dc.SelectObject(TPen(TColor::White));
    for (const int side : {1, -1}) {
        DrawArrow(dc, onRay(side, sourceX), onRay(side, (sourceX + lensX) / 2), rayHead);
        DrawLine(dc, onRay(side, sourceX), onRay(side, lensX - benchLensReach + 1));
        DrawArrow(dc, onRay(side, lensX + benchLensReach), onRay(side, halfwayX), rayHead);
        DrawLine(dc, onRay(side, halfwayX), images[side < 0]);
    }
    dc.Arc({lensX - 40, axisY_ - 20, lensX + 40, axisY_ + 20}, images[0], images[1]);
    PrintText(dc, {lensX + 15, axisY_ - 10}, TEXT_THETA);

    dc.SelectObject(TPen(color));
    dc.SelectObject(TBrush(color));
    for (const int side : {1, -1})
        dc.Ellipse(SquareAround(onRay(side, sourceX), 3));
}

void TResolvePictWindow::DrawProfiles(TDC& dc) const
{
    const int centre = HalfSeparation();
    dc.SelectObject(TPen(TColor::Gray));
    DrawProfile(dc, axisY_, axisY_ - margin, [this](int row) { return Intensity(0, row); });
    dc.SelectObject(TPen(TSpectrum::ColorFromWave(sources_.wavelength)));
    for (const int y : {axisY_ - centre, axisY_ + centre})
        DrawProfile(dc, y, axisY_ - centre - margin, [this](int row) { return SpotIntensity(row); });
}
