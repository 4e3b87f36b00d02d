#include "plugins/oscillations/springswing/springswing_graph.h"

#include "plugins/oscillations/springswing/free_oscillator.h"
#include "plugins/oscillations/springswing/resources.h"

TSpringswingGraph::TSpringswingGraph(TOscillationHost* host, TFreeOscillator& oscillator, int valueCaptionId)
    : TOscillationGraph(host, oscillator,
                        {.id = ID_GRAPH,
                         .timeCaptionId = TEXT_AXIS_T,
                         .valueCaptionId = valueCaptionId,
                         .displacementMarkerId = ID_MARKER_X,
                         .velocityMarkerId = ID_MARKER_V,
                         .duration = 13,
                         .secondsPerDash = 0.2,
                         .lowestValue = -20,
                         .axisBelowMiddle = 7}),
      oscillator_(oscillator)
{
}

void TSpringswingGraph::RfSetDisplacement(const TEvInfoBase* info)
{
    oscillator_.start = EvValue<double>(info) / oscillator_.unitsPerMetre;
    OnParameter(info->event);
}

void TSpringswingGraph::RfSetLength(const TEvInfoBase* info)
{
    oscillator_.Hang(EvValue<double>(info) / 100, oscillator_.StartAngle());
    OnParameter(info->event);
}

void TSpringswingGraph::OnParameter(TEvent event)
{
    RenewCurves();
    if (event & evSet)
        SendState();
}

void TSpringswingGraph::SendState()
{
    RaiseEvent(evEnergy);
    TOscillationGraph::SendState();
}
