#include "plugins/dynamics/lift/lift_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/dynamics/lift/lift_graph.h"
#include "plugins/dynamics/lift/lift_values.h"
#include "plugins/dynamics/lift/lift_view.h"
#include "plugins/dynamics/lift/resources.h"

static const TSimulationRegistrator lift(CreateSimulation<TLiftHost>, ID_LIFT);

TLiftHost::TLiftHost() : THostWindow(ID_LIFT, SizeOf(ID_LIFT), PluginModule())
{
    SetMode(modeReady);
    *new TRunButton(this, ID_RUN, RectOf(ID_RUN), true) >> (modePaused | modeReady);
    *new TStopButton(this, ID_STOP, RectOf(ID_RUN)) >> modeRunning;
    (new TInitButton(this, ID_INIT, RectOf(ID_INIT)))->SetGrayMode(modeReady);

    auto* const acceleration =
        new TFloatingBand(this, ID_ACCELERATION, RectOf(ID_ACCELERATION), FORMAT_ACCELERATION, 80,
                          motion_.firstFall, -TLiftView::maxFall, TLiftView::maxFall, 0.2, 10);
    auto* const startSpeed =
        new TFloatingBand(this, ID_START_SPEED, RectOf(ID_START_SPEED), FORMAT_START_SPEED, 80, 0,
                          -motion_.maxSpeed, motion_.maxSpeed, 0.5, 15);
    startSpeed->SetGrayMode(modeRunning | modePaused);

    auto* const values = new TUnoLineBox(this);
    auto* const graph = new TLiftGraph(this);
    auto* const view = new TLiftView(this, motion_, *acceleration);

    Bind(view, ID_ACCELERATION, evDefault, &TLiftView::RfSetAccel);
    Bind(view, ID_START_SPEED, evSet, &TLiftView::RfSetV0);
    Bind(view, ID_RUN, evDefault, &TLiftView::RfRun);
    Bind(view, ID_INIT, evDefault, &TLiftView::RfInit);
    Bind(view, ID_STOP, evDefault, &TLiftView::RfStop);

    Bind(acceleration, ID_VIEW, evSet, &TFloatingBand::RfSetPosition);
    Bind(values, ID_VIEW, evValues, &TUnoLineBox::RfSetValues);
    Bind(graph, ID_VIEW, evNewPoint, &TLiftGraph::RfAddPoint);
    Bind(graph, ID_VIEW, evNewRide, &TLiftGraph::RfClear);
}
