#include "plugins/molecular/brown/brown_host.h"

#include "gliv/controls/buttons.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/molecular/brown/brown_gas.h"
#include "plugins/molecular/brown/brown_microscope.h"
#include "plugins/molecular/brown/resources.h"

static const TSimulationRegistrator brown(CreateSimulation<TBrownWindow>, ID_BROWN);

// The gas comes last: when it is set up, it starts the first chain in the windows before it.
TBrownWindow::TBrownWindow() : THostWindow(ID_BROWN, SizeOf(ID_BROWN), PluginModule())
{
    new TClearButton(this, ID_CLEAR, RectOf(ID_CLEAR));
    new TResetButton(this, ID_NEW_PARTICLE, RectOf(ID_NEW_PARTICLE));
    auto* const values = new TBrownOutput(this);
    auto* const microscope = new TBrownMicroscope(this);
    auto* const gasWindow = new TBufWindow(this, ID_GAS, RectOf(ID_GAS), {});
    auto* const gas = new TBrownGasContainer(gasWindow, ID_GAS, gasWindow->GetRect().InflatedBy(-2, -2));
    new TReliefDecoration(gasWindow, rsField, false);

    Bind(values, ID_GAS, evNewChain, &TBrownOutput::RfNewChain);
    Bind(values, ID_GAS, evChainPoint, &TBrownOutput::RfChainPoint);
    Bind(microscope, ID_GAS, evNewChain, &TBrownMicroscope::RfNewChain);
    Bind(microscope, ID_GAS, evChainPoint, &TBrownMicroscope::RfChainPoint);
    Bind(microscope, ID_CLEAR, evDefault, &TBrownMicroscope::RfClear);
    for (const int id : {ID_NEW_PARTICLE, ID_MICROSCOPE})
        Bind(gas, id, evDefault, &TBrownGasContainer::RfNewParticle);
}
