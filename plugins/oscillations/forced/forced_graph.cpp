#include "plugins/oscillations/forced/forced_graph.h"

#include "plugins/oscillations/forced/resources.h"
#include "plugins/shared/oscillations/linear_oscillator.h"

#include <utility>

TForcedOscGraph::TForcedOscGraph(TOscillationHost* host, TLinearOscillator& oscillator)
    : TOscillationGraph(host, oscillator,
                        {.id = ID_GRAPH,
                         .timeCaptionId = TEXT_AXIS_T,
                         .valueCaptionId = TEXT_AXIS_X,
                         .displacementMarkerId = ID_MARKER_X,
                         .velocityMarkerId = ID_MARKER_V,
                         .duration = 30,
                         .secondsPerDash = 1,
                         .lowestValue = -25,
                         .axisBelowMiddle = 0}),
      oscillator_(oscillator)
{
}

void TForcedOscGraph::DoStep(TDC& dc)
{
    CatchUp();
    TOscillationGraph::DoStep(dc);
}

void TForcedOscGraph::RfSetFrequency(const TEvInfoBase* info)
{
    oscillator_.driveFrequency = EvValue<double>(info);
    OnChange(info->event);
}

void TForcedOscGraph::OnParameter(TEvent event)
{
    resonanceStale_ = true;
    OnChange(event);
}

void TForcedOscGraph::OnChange(TEvent event)
{
    RaiseEvent(evValues);
    curvesStale_ = true;
    if (event & evSet)
        CatchUp();
}

void TForcedOscGraph::CatchUp()
{
    if (std::exchange(curvesStale_, false))
        RenewCurves();
    if (std::exchange(resonanceStale_, false))
        RaiseEvent(evResonance);
}
