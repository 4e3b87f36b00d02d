#include "plugins/molecular/boiloff/boiloff_host.h"

#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/molecular/boiloff/boiloff_parts.h"
#include "plugins/molecular/boiloff/resources.h"
#include "plugins/shared/molecular/compression_ids.h"

static const TSimulationRegistrator boiloff(CreateSimulation<TEC_Host>, ID_BOILOFF);

// The isotherm changes when the thermometer is released.
TEC_Host::TEC_Host() : TCompressionHost(ID_BOILOFF), vapour_(IntOf(ID_BOILOFF + AT_THERMOMETER))
{
    auto* const vessel = new TEC_Container(new TEC_GasWindow(this), vapour_);
    new TEC_Graph(this, vapour_);
    AddControls(vessel, {.min = 365, .max = 386, .step = 1, .heeded = evSet});
    new TEC_Values(this, vapour_);
}
