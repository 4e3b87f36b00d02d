#include "plugins/electrostatics/chargedrift/chargedrift_host.h"

#include "gliv/controls/buttons.h"
#include "gliv/controls/floating_object.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/electrostatics/chargedrift/chargedrift_area.h"
#include "plugins/electrostatics/chargedrift/chargedrift_graph.h"
#include "plugins/electrostatics/chargedrift/chargedrift_values.h"
#include "plugins/electrostatics/chargedrift/resources.h"
#include "plugins/shared/electrostatics/flight_band.h"

static const TSimulationRegistrator drift(CreateSimulation<TChargedriftHost>, ID_CHARGEDRIFT);

TChargedriftHost::TChargedriftHost() : THostWindow(ID_CHARGEDRIFT, SizeOf(ID_CHARGEDRIFT), PluginModule())
{
    auto* const area = new TChargedriftArea(this);
    auto* const graph =
        new TChargedriftGraph(new TFloatingObj(this, ID_PANEL, RectOf(ID_PANEL)), area->Flight());
    const int boxWidth = IntOf(BAND_BOX_WIDTH);
    AddFlightBand(this, ID_FIELD, FORMAT_FIELD, boxWidth, -3, modeRunning | modeStopped);
    AddFlightBand(this, ID_VX, FORMAT_VX, boxWidth, -6, modeRunning | modeStopped);
    AddFlightBand(this, ID_VY, FORMAT_VY, boxWidth, -6, modeRunning | modeStopped);
    new TChargedriftValues(this, area->Flight());
    auto* const state = new TChargedriftDynamicValues(this, area->Flight());
    AddButtons();

    Bind(area, ID_FIELD, evChoice, &TChargedriftArea::RfSetField);
    Bind(area, ID_VX, evChoice, &TChargedriftArea::RfSetVx);
    Bind(area, ID_VY, evChoice, &TChargedriftArea::RfSetVy);
    Bind(graph, ID_FIELD, evChoice, &TChargedriftGraph::RfSetField); // after the area, which keeps the field
    Bind(graph, ID_AREA, evSet, &TChargedriftGraph::RfSetY);
    Bind(state, ID_AREA, evStep, &TOutputBox::RfUpdate);

    SetMode(modeInitial);
}

void TChargedriftHost::AddButtons()
{
    auto* const run = new TRunButton(this, ID_RUN, RectOf(ID_RUN), true);
    *run >> (modeInitial | modeStopped);
    *new TStopButton(this, ID_STOP, RectOf(ID_RUN)) >> modeRunning;
    (new TInitButton(this, ID_INIT, RectOf(ID_INIT)))->SetGrayMode(modeInitial);

    for (const int source : {ID_AREA, ID_CHARGEDRIFT})
        Bind(run, source, evEnded, &TObjWindowBase::RfGray);
    Bind(this, ID_RUN, evDefault, &TChargedriftHost::RfRun);
    Bind(this, ID_STOP, evDefault, &TChargedriftHost::RfStop);
    Bind(this, ID_INIT, evDefault, &TChargedriftHost::RfReset);
}

// A return to the start that still waits for its step comes first: an ended flight can't go on.
void TChargedriftHost::RfRun(const TEvInfoBase*)
{
    if (GetRequestedMode() == modeInitial)
        PerformSetMode();
    SetMode(modeRunning);
}

void TChargedriftHost::RfReset(const TEvInfoBase*)
{
    RaiseEvent(evEnded, TEvInfo<bool>(false));
    SetMode(modeInitial);
}
