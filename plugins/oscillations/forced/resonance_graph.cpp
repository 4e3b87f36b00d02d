#include "plugins/oscillations/forced/resonance_graph.h"

#include "gliv/core/curves.h"
#include "plugin_frame/own_resources.h"
#include "plugins/oscillations/forced/resources.h"
#include "plugins/shared/oscillations/linear_oscillator.h"
#include "plugins/shared/oscillations/oscillation_graph.h"

namespace
{

constexpr int margin = 23;
constexpr double highestFrequency = 10;
constexpr double highestAmplitude = 25;
constexpr double pixelsPerCentimetre = 6;
constexpr int penWidth = 2;
constexpr int markerSize = 5;

} // namespace

TFloatGraph::TFloatGraph(TObjWindow* panel, const TLinearOscillator& oscillator)
    : TBufWindow(panel, ID_RESONANCE, RectOf(ID_RESONANCE), {}), oscillator_(oscillator)
{
    new TExternalRelief(this);
    auto* const context = new TRectGraphContext(this, {margin, Height() - margin},
                                                (Width() - 60) / highestFrequency, -pixelsPerCentimetre);
    AddArgumentAxis(context, TEXT_AXIS_FREQUENCY, highestFrequency, 0.2);
    AddValueAxis(context, TEXT_AXIS_AMPLITUDE, 0, highestAmplitude, 35);
    curve_ = new TGraphCurve(context, TColor::LtRed, penWidth);
    curve_->Render(*this, 0, highestFrequency);
    marker_ =
        new TCurveMarker(curve_, ID_MARKER_RESONANCE, oscillator.driveFrequency, TColor::LtRed, markerSize);
}

double TFloatGraph::operator()(double frequency) const
{
    return oscillator_.SteadyAmplitude(frequency) * oscillator_.unitsPerMetre;
}

void TFloatGraph::RfRender(const TEvInfoBase*)
{
    curve_->Flush();
    curve_->Render(*this, 0, highestFrequency);
    marker_->SetArg(oscillator_.driveFrequency);
    ShowAll();
}

void TFloatGraph::RfFrequency(const TEvInfoBase*)
{
    TObjDCPtr dc(this);
    marker_->SmartRestore(*dc);
    marker_->SetArg(oscillator_.driveFrequency);
    marker_->ShowInPlace(*dc);
}
