#include "plugins/wave_optics/grating/grating_picture.h"

#include "gliv/core/decorations.h"
#include "gliv_ext/gliv_opt/spectrum.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/text/print_value.h"
#include "plugins/shared/wave_optics/bench_parts.h"
#include "plugins/wave_optics/grating/resources.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr int gratingX = 21;
constexpr int lensX = 60;
constexpr double screenReach = 5; // cm to each side
constexpr double pixelsPerCentimetre = 24;
constexpr int pixelsPerIntensity = 50;

} // namespace

TGratingPictWindow::TGratingPictWindow(TObjWindow* parent)
    : TBufWindow(parent, ID_PICTURE, RectOf(ID_PICTURE), {}), screenX_(Width() - 30), axisY_(Height() / 2)
{
    constexpr double scaleStep = 0.5; // cm
    SetBkColor(TColor::Black);
    new TExternalRelief(this);
    new TRectPNC(this, ID_ORDER, {Width() - 15, axisY_}, {Width() - 50, 25, Width(), Height() - 25});
    AddScreenAxis(this, {screenX_, axisY_}, TextOf(TEXT_AXIS), screenReach, scaleStep,
                  RoundInt(scaleStep * pixelsPerCentimetre));
    AddBenchLens(this, ID_LENS, {lensX, axisY_});
}

void TGratingPictWindow::RfSetPeriod(const TEvInfoBase* info)
{
    grating_.SetPeriod(EvValue<double>(info));
    TellChange();
}

void TGratingPictWindow::RfSetWavelength(const TEvInfoBase* info)
{
    grating_.wavelength = EvValue<int>(info);
    TellChange();
}

void TGratingPictWindow::RfSetOrderPoint(const TEvInfoBase* info)
{
    grating_.ChooseNearest((axisY_ - EvValue<TPoint>(info).y) / pixelsPerCentimetre);
    TellChange();
}

void TGratingPictWindow::TellChange()
{
    RaiseEvent(evOrder);
    ShowAll();
}

int TGratingPictWindow::RowOf(double place) const
{
    return axisY_ - RoundInt(place * pixelsPerCentimetre);
}

// The intensity grows to the left of the screen.
TPoint TGratingPictWindow::OnEnvelope(double place) const
{
    return {TruncInt(screenX_ - 1 - pixelsPerIntensity * grating_.Envelope(place)), RowOf(place)};
}

void TGratingPictWindow::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TSpectrum::ColorFromWave(grating_.wavelength)));
    DrawIncidentLight(dc, Height());
    DrawGrating(dc);
    DrawEnvelope(dc);
    DrawMaxima(dc);
    DrawRay(dc);
    DrawFocalLength(dc, lensX, screenX_, Height() - 15, TextOf(TEXT_F));
}

void TGratingPictWindow::DrawGrating(TDC& dc) const
{
    constexpr int top = 10;
    const int gaps = RoundInt(30 / grating_.Period()) - 1;
    const double opaque = 1 - TGrating::slitWidth / grating_.Period();
    const int length = Height() - top;
    for (int i = 0; i < gaps; ++i)
        dc.FillRect(
            {gratingX, top + i * length / gaps, gratingX + 3, top + RoundInt((i + opaque) * length / gaps)},
            TBrush(TColor::Gray));
}

void TGratingPictWindow::DrawEnvelope(TDC& dc) const
{
    dc.SelectObject(TPen(TColor::Gray));
    for (const int side : {1, -1}) {
        dc.MoveTo(OnEnvelope(0));
        for (int row = 1; row <= screenReach * pixelsPerCentimetre; ++row)
            dc.LineTo(OnEnvelope(side * row / pixelsPerCentimetre));
    }
}

void TGratingPictWindow::DrawMaxima(TDC& dc) const
{
    dc.SelectObject(TPen(TSpectrum::ColorFromWave(grating_.wavelength), 2));
    for (int order = 0; grating_.MaximumAt(order) < screenReach; ++order)
        for (const int side : {-1, 1}) {
            const TPoint tip = OnEnvelope(grating_.MaximumAt(side * order));
            DrawLine(dc, {screenX_ - 1, tip.y}, tip);
        }
}

// To the chosen maximum, with its angle. The label stands on the other side of the axis.
void TGratingPictWindow::DrawRay(TDC& dc) const
{
    const int order = grating_.Order();
    const TPoint start(lensX + benchLensReach, axisY_);
    const TPoint middle(screenX_, axisY_);
    const TPoint maximum(screenX_, RowOf(grating_.MaximumAt(order)));
    dc.SelectObject(TPen(TColor::Gray));
    DrawLine(dc, start, middle);
    if (order == 0)
        return;
    DrawLine(dc, start, maximum);
    dc.Arc(TRect(-40, -30, 41, 31).OffsetBy(start), order > 0 ? middle : maximum,
           order > 0 ? maximum : middle);
    PrintText(dc, {lensX + 20, axisY_ + (order > 0 ? 20 : -10)}, TEXT_THETA);
}
