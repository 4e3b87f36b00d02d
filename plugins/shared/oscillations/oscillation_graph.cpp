#include "plugins/shared/oscillations/oscillation_graph.h"

#include "gliv/core/curves.h"
#include "gliv/functions/function.h"
#include "plugin_frame/own_resources.h"
#include "plugins/shared/oscillations/linear_oscillator.h"
#include "plugins/shared/oscillations/oscillation_host.h"
#include "qlmislib/colours.h"

namespace
{

constexpr double secondsPerTick = 0.05;
constexpr double timeTolerance = 1e-6; // the step that reaches the end is still shown

constexpr int plotLeft = 23;
constexpr int plotWidth = 330;
constexpr double pixelsPerUnit = 3;
constexpr double highestValue = 20;
constexpr int arrowLength = 25;
constexpr int penWidth = 2;
constexpr int markerSize = 5;

struct TOscFuncX : TFuncBase<double, double> {
    explicit TOscFuncX(const TLinearOscillator& plotted) : oscillator(plotted) {}
    double operator()(double t) const override
    {
        return oscillator.StateAt(t).displacement * oscillator.unitsPerMetre;
    }
    const TLinearOscillator& oscillator;
};

struct TOscFuncV : TOscFuncX {
    using TOscFuncX::TOscFuncX;
    double operator()(double t) const override { return oscillator.StateAt(t).velocity * 10; }
};

} // namespace

void AddArgumentAxis(TRectGraphContext* context, int captionId, double to, double step)
{
    auto* const axis = new TRectGraphHAxis(context, TextOf(captionId), 0, to, step);
    axis->skipZero = true;
    axis->accuracy = 0;
    axis->SetArrow(0, arrowLength);
}

void AddValueAxis(TRectGraphContext* context, int captionId, double from, double to, int arrowLength)
{
    (new TRectGraphVAxis(context, TextOf(captionId), from, to, 1, rfOtherSide))->SetArrow(5, arrowLength);
}

TOscillationGraph::TOscillationGraph(TOscillationHost* host, TLinearOscillator& oscillator,
                                     const TLayout& layout)
    : TBufWindow(host, layout.id, RectOf(layout.id), {}), host_(*host), oscillator_(oscillator),
      duration_(layout.duration)
{
    new TExternalRelief(this);
    auto* const context = new TRectGraphContext(this, {plotLeft, Height() / 2 + layout.axisBelowMiddle},
                                                plotWidth / duration_, -pixelsPerUnit);
    AddArgumentAxis(context, layout.timeCaptionId, duration_, layout.secondsPerDash);
    AddValueAxis(context, layout.valueCaptionId, layout.lowestValue, highestValue, arrowLength);

    displacement_.line = new TGraphCurve(context, TColor::LtRed, penWidth);
    velocity_.line = new TGraphCurve(context, TColour::green, penWidth);
    displacement_.marker =
        new TCurveMarker(displacement_.line, layout.displacementMarkerId, 0, TColor::LtRed, markerSize);
    velocity_.marker =
        new TCurveMarker(velocity_.line, layout.velocityMarkerId, 0, TColour::green, markerSize);
    velocity_.line->EnableWork(false);
    velocity_.marker->EnableWork(false);
    Render(displacement_);
}

void TOscillationGraph::DoStep(TDC& dc)
{
    if (!host_.IsRunning())
        return;
    oscillator_.time += secondsPerTick;
    if (oscillator_.time > duration_ + timeTolerance) {
        RfReset(nullptr);
        host_.StartChoice();
        CompleteProcess("");
        return;
    }
    MoveMarkers(dc);
    SendState();
}

// Markers save what they cover: they go in the opposite order of their drawing.
void TOscillationGraph::MoveMarkers(TDC& dc)
{
    for (const TCurveMarker* marker : {velocity_.marker, displacement_.marker})
        if (marker->IsVisible())
            marker->SmartRestore(dc);
    for (TCurveMarker* marker : {displacement_.marker, velocity_.marker}) {
        marker->SetArg(oscillator_.time);
        if (marker->IsVisible())
            marker->ShowInPlace(dc);
    }
}

void TOscillationGraph::SendState()
{
    RaiseEvent(evValues);
    RaiseEvent(evPicture);
}

// The change of mode that comes with it redraws the graph.
void TOscillationGraph::RfReset(const TEvInfoBase*)
{
    oscillator_.time = 0;
    displacement_.marker->SetArg(0);
    velocity_.marker->SetArg(0);
    SendState();
}

// A hidden curve waits until it is shown.
void TOscillationGraph::Render(const TCurve& curve)
{
    if (!curve.line->IsWorkEnabled())
        return;
    curve.line->Flush();
    if (&curve == &velocity_)
        curve.line->Render(TOscFuncV(oscillator_), 0, duration_);
    else
        curve.line->Render(TOscFuncX(oscillator_), 0, duration_);
    curve.marker->SetArg(0);
}

void TOscillationGraph::RenewCurves()
{
    Render(displacement_);
    Render(velocity_);
    ShowAll();
}

void TOscillationGraph::ShowCurve(const TCurve& curve, bool on)
{
    curve.line->EnableWork(on);
    curve.marker->EnableWork(on);
    Render(curve);
    ShowAll();
}

void TOscillationGraph::RfSetFriction(const TEvInfoBase* info)
{
    oscillator_.friction = EvValue<double>(info);
    OnParameter(info->event);
}

void TOscillationGraph::RfSetMass(const TEvInfoBase* info)
{
    oscillator_.mass = EvValue<double>(info);
    OnParameter(info->event);
}

void TOscillationGraph::RfSetRigidity(const TEvInfoBase* info)
{
    oscillator_.rigidity = EvValue<double>(info);
    OnParameter(info->event);
}
