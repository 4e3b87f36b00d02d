#include "plugins/oscillations/forced/forced_host.h"

#include "gliv/controls/floating_object.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/oscillations/forced/body_window.h"
#include "plugins/oscillations/forced/forced_graph.h"
#include "plugins/oscillations/forced/resonance_graph.h"
#include "plugins/oscillations/forced/resources.h"
#include "plugins/shared/oscillations/oscillation_values.h"

static const TSimulationRegistrator forced(CreateSimulation<TForcedOscHostBody>, ID_FORCED);

// The graph, which stores what the bands say, is bound before the resonance curve, which shows it.
TForcedOscHostBody::TForcedOscHostBody()
    : TOscillationHost(ID_FORCED, modeBody), oscillator_{.friction = 0.3,
                                                         .driveAmplitude = TBodyWindow::driveAmplitude,
                                                         .driveFrequency = 3}
{
    AddCurveSwitch(ID_SHOW_V, TEXT_SHOW_V, false);
    AddValues();
    Bind(new TBodyWindow(this, oscillator_), ID_GRAPH, evPicture, &TBodyWindow::RfShowAll);
    AddBand(ID_FRICTION, FORMAT_FRICTION, oscillator_.friction, {0.3, 1, 0.02, 4});
    AddBand(ID_FREQUENCY, FORMAT_FREQUENCY, oscillator_.driveFrequency, {1, 10, 0.1});
    AddBand(ID_MASS, FORMAT_MASS, oscillator_.mass, {0.5, 1, 0.01});
    AddBand(ID_RIGIDITY, FORMAT_RIGIDITY, oscillator_.rigidity, {5, 10, 0.1});
    AddButtons(ID_RUN, ID_STOP, ID_INIT);
    AddCurveSwitch(ID_SHOW_X, TEXT_SHOW_X, true);
    AddGraph();
    AddResonance();
}

void TForcedOscHostBody::AddValues()
{
    auto* const panel = new TFloatingObj(this, ID_VALUES_PANEL, RectOf(ID_VALUES_PANEL));
    auto* const values = new TOscValues(
        panel, ID_VALUES, oscillator_,
        {{TOscValues::time, {8, 16}, FORMAT_TIME},
         {TOscValues::decayTime, {8, 32}, FORMAT_DECAY_TIME, ID_OUTPUT_DECAY_TIME, TEXT_NO_DECAY},
         {TOscValues::period, {8, 48}, FORMAT_PERIOD, ID_OUTPUT_PERIOD},
         {TOscValues::displacement, {108, 16}, FORMAT_X, ID_OUTPUT_X},
         {TOscValues::velocity, {108, 32}, FORMAT_V, ID_OUTPUT_V},
         {TOscValues::frequency, {108, 48}, FORMAT_OWN_FREQUENCY, ID_OUTPUT_FREQUENCY}});
    Bind(values, ID_GRAPH, evValues, &TOscValues::RfUpdate);
}

void TForcedOscHostBody::AddGraph()
{
    auto* const graph = new TForcedOscGraph(this, oscillator_);
    Bind(graph, ID_RIGIDITY, evChoice | evSet, &TForcedOscGraph::RfSetRigidity);
    Bind(graph, ID_MASS, evChoice | evSet, &TForcedOscGraph::RfSetMass);
    Bind(graph, ID_FREQUENCY, evChoice | evSet, &TForcedOscGraph::RfSetFrequency);
    Bind(graph, ID_FRICTION, evChoice | evSet, &TForcedOscGraph::RfSetFriction);
    Bind(graph, ID_INIT, evSet, &TForcedOscGraph::RfReset);
    Bind(graph, ID_SHOW_V, evSet, &TForcedOscGraph::RfShowV);
    Bind(graph, ID_SHOW_X, evSet, &TForcedOscGraph::RfShowX);
}

void TForcedOscHostBody::AddResonance()
{
    auto* const panel = new TFloatingObj(this, ID_RESONANCE_PANEL, RectOf(ID_RESONANCE_PANEL));
    auto* const resonance = new TFloatGraph(panel, oscillator_);
    Bind(resonance, ID_FREQUENCY, evDefault, &TFloatGraph::RfFrequency);
    Bind(resonance, ID_GRAPH, evResonance, &TFloatGraph::RfRender);
}
