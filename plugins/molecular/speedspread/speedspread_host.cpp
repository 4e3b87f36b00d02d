#include "plugins/molecular/speedspread/speedspread_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "gliv_ext/gliv_td/thermometer.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/molecular/speedspread/resources.h"
#include "plugins/molecular/speedspread/speedspread_gas.h"
#include "plugins/molecular/speedspread/speedspread_graph.h"

static const TSimulationRegistrator speedSpread(CreateSimulation<TMX_Host>, ID_SPEEDSPREAD);

// A speed that is picked in the graph goes to the band, and from there to all others. The graph follows the
// band's drag, the molecules its release.
TMX_Host::TMX_Host() : THostWindow(ID_SPEEDSPREAD, SizeOf(ID_SPEEDSPREAD), PluginModule())
{
    law_.temperature = IntOf(ID_THERMOMETER);
    law_.chosenSpeed = IntOf(INT_FIRST_SPEED);

    TMX_Container* const vessel = (new TMX_GasWindow(this, law_))->vessel;
    auto* const graph = new TMX_Graph(this, law_);
    (new TRunButton(this, ID_RUN, RectOf(ID_RUN)))->SetGrayMode(modeRun);
    (new TInitButton(this, ID_CHOICE, RectOf(ID_CHOICE)))->SetGrayMode(modeSetup);
    (new TThermometer(this, ID_THERMOMETER, RectOf(ID_THERMOMETER), FORMAT_T, law_.temperature, 120, 960, 20,
                      3))
        ->SetGrayMode(modeRun);
    auto* const values = new TMX_Values(this, law_);
    auto* const speed = new TFloatingBand(this, ID_SPEED, RectOf(ID_SPEED), FORMAT_SPEED, 80,
                                          law_.chosenSpeed, 0, highestSpeed, speedStep, 3);

    Bind(vessel, ID_RUN, evDefault, &TMX_Container::RfRun);
    Bind(vessel, ID_CHOICE, evDefault, &TMX_Container::RfChoose);

    Bind(this, ID_THERMOMETER, evSet, &TMX_Host::RfSetTemperature);
    Bind(vessel, ID_SPEEDSPREAD, evDefault, &TMX_Container::RfSetTemperature);
    Bind(graph, ID_SPEEDSPREAD, evDefault, &TMX_Graph::RfRedraw);
    Bind(values, ID_SPEEDSPREAD, evDefault, &TMX_Values::RfUpdate);

    Bind(graph, ID_SPEED_PICK, evChoice | evSet, &TMX_Graph::RfPickSpeed);
    Bind(speed, ID_GRAPH, evSet, &TFloatingBand::RfSetPosition);
    Bind(this, ID_SPEED, evChoice | evSet, &TMX_Host::RfSetSpeed);
    Bind(vessel, ID_SPEED, evSet, &TMX_Container::RfSetSpeed);
    Bind(graph, ID_SPEED, evChoice | evSet, &TMX_Graph::RfFollowSpeed);

    SetMode(modeRun);
}

void TMX_Host::RfSetTemperature(const TEvInfoBase* info)
{
    law_.temperature = EvValue<double>(info);
    RaiseEvent(evDefault);
}
