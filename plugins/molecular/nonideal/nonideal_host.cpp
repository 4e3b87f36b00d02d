#include "plugins/molecular/nonideal/nonideal_host.h"

#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/molecular/nonideal/nonideal_parts.h"
#include "plugins/molecular/nonideal/resources.h"
#include "plugins/shared/molecular/compression_ids.h"

static const TSimulationRegistrator nonideal(CreateSimulation<TRG_Host>, ID_NONIDEAL);

// The isotherm follows the thermometer while it is dragged.
TRG_Host::TRG_Host() : TCompressionHost(ID_NONIDEAL), realGas_(IntOf(ID_NONIDEAL + AT_THERMOMETER))
{
    new TRG_Graph(this, realGas_);
    auto* const vessel = new TRG_Container(new TRG_GasWindow(this), realGas_);
    AddControls(vessel, {.min = 480, .max = 700, .step = 10, .heeded = evDefault});
    new TRG_Values(this, realGas_);
}
