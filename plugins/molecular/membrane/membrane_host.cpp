#include "plugins/molecular/membrane/membrane_host.h"

#include "gliv/controls/button_sets.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/molecular/membrane/membrane_vessel.h"
#include "plugins/molecular/membrane/resources.h"

static const TSimulationRegistrator membrane(CreateSimulation<TMembrWindow>, ID_MEMBRANE);

TMembrWindow::TMembrWindow() : THostWindow(ID_MEMBRANE, SizeOf(ID_MEMBRANE), PluginModule())
{
    TMembrContainer* const vessel = (new TMembrGasWindow(this))->vessel;
    new TMembrDiagramWindow(this, *vessel);
    AddTwoGasButtons(vessel, ID_RUN, ID_STOP);
    (new TRadioBtnSet(this, ID_PERMEABLE, RectOf(ID_PERMEABLE), 2))->SetGrayMode(modeRun);
    Bind(vessel, ID_PERMEABLE, evDefault, &TMembrContainer::RfSetPermeable);
}
