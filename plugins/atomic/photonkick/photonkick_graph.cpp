#include "plugins/atomic/photonkick/photonkick_graph.h"

#include "gliv/core/axes.h"
#include "gliv/core/decorations.h"
#include "plugin_frame/own_resources.h"
#include "plugins/atomic/photonkick/resources.h"
#include "plugins/shared/text/print_value.h"
#include "qlmislib/colours.h"
#include "winlib/values/numbers.h"

namespace
{

constexpr TPoint origin{25, 145};

constexpr double nanometresPerStep = 0.0001;
constexpr int xPixelsPerStep = 3;
constexpr int axisSteps = 100;
constexpr int curveSteps = 90;
constexpr int stepsBeforeLine = 20; // from the origin to λ

constexpr int yPixelsPerTenth = 12;
constexpr int fullHeight = 10 * yPixelsPerTenth;

double WavelengthAt(const TScattering& scattering, int step)
{
    return scattering.wavelength + (step - stepsBeforeLine) * nanometresPerStep;
}

// Only every other long dash gets its number, or they would touch; λ is among them.
class TWavelengthScale : public THRuler
{
public:
    using THRuler::THRuler;
    bool ShouldDrawValue(int position) const override
    {
        return THRuler::ShouldDrawValue(position) && (position - range.first) / 10 % 2 == 0;
    }
};

} // namespace

TPhotonkickGraphWindow::TPhotonkickGraphWindow(TObjWindow* parent, const TScattering& scattering)
    : TBufWindow(parent, ID_GRAPH_WINDOW, RectOf(ID_GRAPH_WINDOW), {}), scattering_(scattering)
{
    new TReliefDecoration(this, rsField, false);
    auto* const intensity = new TVAxisDecoration(this, origin, TextOf(TEXT_AXIS_I), 0.0, 1.0, 0.1,
                                                 {yPixelsPerTenth, 1}, rfReversed | rfOtherSide);
    intensity->SetBlock(&TScale::block1);
    new THAxisDecoration(this, origin, TextOf(TEXT_AXIS_LAMBDA), 0.0, axisSteps, 1.0, {xPixelsPerStep, 1},
                         rfNoLabels);
}

void TPhotonkickGraphWindow::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    TWavelengthScale(WavelengthAt(scattering_, 0), WavelengthAt(scattering_, axisSteps), nanometresPerStep,
                     {xPixelsPerStep, 1}, rfNoDashes)
        .Draw(dc, origin);
}

TPhotonkickGraph::TPhotonkickGraph(TPhotonkickGraphWindow* axes, const TScattering& scattering)
    : TBufWindow(axes, ID_GRAPH, TRect(1, -fullHeight, curveSteps * xPixelsPerStep, 0).OffsetBy(origin), {}),
      scattering_(scattering)
{
}

// The window begins a pixel to the right of the origin.
TPoint TPhotonkickGraph::PointOnCurve(double wavelength) const
{
    const double steps = (wavelength - WavelengthAt(scattering_, 0)) / nanometresPerStep;
    return {RoundInt(steps * xPixelsPerStep) - 1,
            fullHeight - RoundInt(scattering_.ScatteredIntensity(wavelength) * fullHeight)};
}

void TPhotonkickGraph::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColour::frg, 1, PS_DOT));
    DrawMarker(dc, scattering_.wavelength, TEXT_UNSHIFTED_LINE, -10);
    DrawMarker(dc, scattering_.ScatteredWavelength(), TEXT_SHIFTED_LINE, 3);

    dc.SelectObject(TPen(TColour::green));
    dc.MoveTo(PointOnCurve(WavelengthAt(scattering_, 0)));
    for (int step = 1; step <= curveSteps; ++step)
        dc.LineTo(PointOnCurve(WavelengthAt(scattering_, step)));
}

void TPhotonkickGraph::DrawMarker(TDC& dc, double wavelength, int textId, int labelShift) const
{
    const TPoint top = PointOnCurve(wavelength);
    DrawLine(dc, {top.x, fullHeight}, top);
    PrintText(dc, {top.x + labelShift, fullHeight - 2}, textId);
}
