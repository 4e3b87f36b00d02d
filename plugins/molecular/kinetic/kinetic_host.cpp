#include "plugins/molecular/kinetic/kinetic_host.h"

#include "gliv/controls/buttons.h"
#include "gliv_ext/gliv_td/thermometer.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/molecular/kinetic/kinetic_gas.h"
#include "plugins/molecular/kinetic/kinetic_graph.h"
#include "plugins/molecular/kinetic/mirror_walls.h"
#include "plugins/molecular/kinetic/resources.h"

static const TSimulationRegistrator kinetic(CreateSimulation<TKineticHost>, ID_KINETIC);

TKineticHost::TKineticHost() : THostWindow(ID_KINETIC, SizeOf(ID_KINETIC), PluginModule())
{
    auto* const gasWindow = new TKineticGasWindow(this);
    auto* const graph = new TKineticGraph(this);
    new TClearButton(this, ID_CLEAR, RectOf(ID_CLEAR));
    auto* const values = new TKineticValues(this);
    new TThermometer(this, ID_THERMOMETER, RectOf(ID_THERMOMETER), FORMAT_T, firstTemperature, 100, 500, 50,
                     8);

    Bind(gasWindow->vessel, ID_CLEAR, evSet, &TKineticContainer::RfRestart);
    Bind(gasWindow->vessel, ID_THERMOMETER, evSet, &TKineticContainer::RfSetTemperature);
    for (const int id : {ID_CLEAR, ID_THERMOMETER}) {
        Bind(gasWindow, id, evSet, &TKineticGasWindow::RfResetFirstChange);
        Bind(graph, id, evSet, &TKineticGraph::RfClear);
        Bind(values, id, evSet, &TKineticValues::RfResetCount);
    }
    for (const int id : {ID_GAS_WINDOW, ID_VESSEL})
        Bind(graph, id, evPathPoint, &TKineticGraph::RfAddPoint);
    Bind(values, ID_GAS_WINDOW, evVelocityChanged, &TKineticValues::RfCountChange);
    Bind(values, ID_GAS_WINDOW, evSpeedChanged, &TKineticValues::RfSetSpeed);
}
