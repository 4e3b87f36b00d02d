#include "plugins/atomic/photonkick/photonkick_window.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "gliv/controls/floating_object.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/atomic/photonkick/photonkick_graph.h"
#include "plugins/atomic/photonkick/photonkick_info.h"
#include "plugins/atomic/photonkick/photonkick_pictures.h"
#include "plugins/atomic/photonkick/resources.h"

static const TSimulationRegistrator photonKick(CreateSimulation<TPhotonkickWindow>, ID_PHOTON_KICK);

TPhotonkickWindow::TPhotonkickWindow() : THostWindow(ID_PHOTON_KICK, SizeOf(ID_PHOTON_KICK), PluginModule())
{
    SetMode(modeChoosing);
    *new TRunButton(this, ID_RUN, RectOf(ID_RUN)) >> (modeStopped | modeFinished | modeChoosing);
    *new TStopButton(this, ID_STOP, RectOf(ID_STOP)) >> modeRunning;
    (new TInitButton(this, ID_CHOOSE, RectOf(ID_CHOOSE)))->SetGrayMode(modeFinished | modeChoosing);

    auto* const values = new TPhotonkickInfo(this);
    const TScattering& scattering = values->Scattering();
    auto* const diagram = new TPhotonkickDiagram(this, scattering);
    auto* const action = new TPhotonkickAction(this, scattering);
    auto* const graphPanel = new TFloatingObj(this, ID_GRAPH_PANEL, RectOf(ID_GRAPH_PANEL));
    auto* const axes = new TPhotonkickGraphWindow(graphPanel, scattering);
    auto* const graph = new TPhotonkickGraph(axes, scattering);
    AddBands();

    Bind(values, ID_WAVELENGTH, evChoice, &TPhotonkickInfo::RfWavelength);
    Bind(values, ID_ANGLE, evChoice, &TPhotonkickInfo::RfAngle);
    Bind(action, ID_WAVELENGTH, evSet, &TPhotonkickAction::RfShowAll);
    Bind(diagram, ID_VALUES, evSet, &TPhotonkickDiagram::RfShowAll);
    Bind(axes, ID_VALUES, evChoice, &TPhotonkickGraphWindow::RfShowAll);
    Bind(graph, ID_VALUES, evSet, &TPhotonkickGraph::RfShowAll);

    Bind(this, ID_RUN, evSet, &TPhotonkickWindow::RfRun);
    Bind(this, ID_STOP, evSet, &TPhotonkickWindow::RfStop);
    Bind(this, ID_CHOOSE, evSet, &TPhotonkickWindow::RfChoose);
}

void TPhotonkickWindow::AddBands()
{
    const TScattering first;
    auto* const panel = new TFloatingObj(this, ID_BANDS_PANEL, RectOf(ID_BANDS_PANEL));
    auto* const wavelength = new TFloatingBand(panel, ID_WAVELENGTH, RectOf(ID_WAVELENGTH), FORMAT_WAVELENGTH,
                                               90, first.wavelength, 0.03, 0.1, 0.001, 3);
    auto* const angle =
        new TFloatingBand(panel, ID_ANGLE, RectOf(ID_ANGLE), FORMAT_ANGLE, 70, first.degrees, 30, 160, 1, 3);
    wavelength->SetGrayMode(modeRunning | modeStopped);
    angle->SetGrayMode(modeRunning | modeStopped);
}
