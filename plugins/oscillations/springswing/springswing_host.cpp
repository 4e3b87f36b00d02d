#include "plugins/oscillations/springswing/springswing_host.h"

#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/oscillations/springswing/body_window.h"
#include "plugins/oscillations/springswing/energy_bars.h"
#include "plugins/oscillations/springswing/pendulum_window.h"
#include "plugins/oscillations/springswing/resources.h"
#include "plugins/oscillations/springswing/springswing_graph.h"
#include "plugins/shared/oscillations/oscillation_values.h"

static const TSimulationRegistrator pendulum(CreateSimulation<TSpringswingHostPend>, ID_PENDULUM);
static const TSimulationRegistrator spring(CreateSimulation<TSpringswingHostBody>, ID_SPRING);

TSpringswingHost::TSpringswingHost(int id, TMode view, const TFreeOscillator& oscillator)
    : TOscillationHost(id, view), oscillator_(oscillator)
{
    AddCurveSwitch(ID_SHOW_V, TEXT_SHOW_V, false);
    Bind(new TOscBarChart(this, oscillator_), ID_GRAPH, evEnergy, &TOscBarChart::RfUpdate);
    AddValues(view == modePendulum ? FORMAT_ANGLE : FORMAT_X);
}

void TSpringswingHost::AddValues(int displacementFormatId)
{
    auto* const panel = new TFloatingObj(this, ID_VALUES_PANEL, RectOf(ID_VALUES_PANEL));
    auto* const values = new TOscValues(
        panel, ID_VALUES, oscillator_,
        {{TOscValues::time, {8, 16}, FORMAT_TIME},
         {TOscValues::decayTime, {8, 32}, FORMAT_DECAY_TIME, ID_OUTPUT_DECAY_TIME, TEXT_NO_DECAY},
         {TOscValues::period, {8, 48}, FORMAT_PERIOD, ID_OUTPUT_PERIOD},
         {TOscValues::displacement, {100, 16}, displacementFormatId, ID_OUTPUT_DISPLACEMENT},
         {TOscValues::velocity, {100, 32}, FORMAT_V, ID_OUTPUT_V}});
    Bind(values, ID_GRAPH, evValues, &TOscValues::RfUpdate);
}

TSpringswingGraph* TSpringswingHost::AddGraph(int valueCaptionId, int frictionId, int startId,
                                              int curveSwitchId)
{
    auto* const graph = new TSpringswingGraph(this, oscillator_, valueCaptionId);
    Bind(graph, frictionId, evChoice | evSet, &TSpringswingGraph::RfSetFriction);
    Bind(graph, startId, evChoice | evSet, &TSpringswingGraph::RfSetDisplacement);
    Bind(graph, ID_INIT, evSet, &TSpringswingGraph::RfReset);
    Bind(graph, ID_SHOW_V, evSet, &TSpringswingGraph::RfShowV);
    Bind(graph, curveSwitchId, evSet, &TSpringswingGraph::RfShowX);
    return graph;
}

TSpringswingHostPend::TSpringswingHostPend()
    : TSpringswingHost(ID_PENDULUM, modePendulum, TFreeOscillator::Pendulum())
{
    Bind(new TPendWindow(this, Oscillator()), ID_GRAPH, evPicture, &TPendWindow::RfShowAll);
    AddBand({ID_PENDULUM_FRICTION, ID_FRICTION}, FORMAT_FRICTION, Oscillator().friction, {0, 2, 0.02, 4});
    AddBand({ID_ANGLE, ID_DISPLACEMENT}, FORMAT_START_ANGLE, 20, {10, 20, 0.1});
    AddBand({ID_LENGTH, ID_MASS}, FORMAT_LENGTH, 100 * Oscillator().Length(), {80, 150, 1});
    AddButtons(ID_RUN, ID_STOP, ID_INIT);
    AddCurveSwitch({ID_SHOW_ANGLE, ID_SHOW_X}, TEXT_SHOW_ANGLE, true);

    auto* const graph = AddGraph(TEXT_AXIS_ANGLE, ID_PENDULUM_FRICTION, ID_ANGLE, ID_SHOW_ANGLE);
    Bind(graph, ID_LENGTH, evChoice | evSet, &TSpringswingGraph::RfSetLength);
}

TSpringswingHostBody::TSpringswingHostBody() : TSpringswingHost(ID_SPRING, modeBody, TFreeOscillator::Body())
{
    Bind(new TBodyWindow(this, Oscillator()), ID_GRAPH, evPicture, &TBodyWindow::RfShowAll);
    AddBand(ID_FRICTION, FORMAT_FRICTION, Oscillator().friction, {0, 2, 0.02, 4});
    AddBand(ID_DISPLACEMENT, FORMAT_START, 100 * Oscillator().start, {10, 20, 0.1});
    AddBand(ID_MASS, FORMAT_MASS, Oscillator().mass, {0.5, 1, 0.01});
    AddBand(ID_RIGIDITY, FORMAT_RIGIDITY, Oscillator().rigidity, {5, 10, 0.1});
    AddButtons({ID_RUN, PLACE_BODY_RUN}, ID_STOP, {ID_INIT, PLACE_BODY_INIT});
    AddCurveSwitch(ID_SHOW_X, TEXT_SHOW_X, true);

    auto* const graph = AddGraph(TEXT_AXIS_X, ID_FRICTION, ID_DISPLACEMENT, ID_SHOW_X);
    Bind(graph, ID_MASS, evChoice | evSet, &TSpringswingGraph::RfSetMass);
    Bind(graph, ID_RIGIDITY, evChoice | evSet, &TSpringswingGraph::RfSetRigidity);
}
