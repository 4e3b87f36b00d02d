#include "plugins/kinematics/rotate/rotate_host.h"

#include "gliv/controls/button_sets.h"
#include "gliv/controls/buttons.h"
#include "gliv/controls/switches.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/kinematics/rotate/resources.h"
#include "plugins/kinematics/rotate/rotate_graph.h"
#include "plugins/kinematics/rotate/rotate_picture.h"
#include "plugins/kinematics/rotate/rotate_values.h"

static const TSimulationRegistrator rotation(CreateSimulation<TRotateHostWindow>, ID_ROTATE);

// Handlers of one event are called in the order in which they are bound here: the picture, which moves the
// point, comes before those that show its state.
TRotateHostWindow::TRotateHostWindow() : THostWindow(ID_ROTATE, SizeOf(ID_ROTATE), PluginModule())
{
    auto* const picture = new TRotatePictureWindow(this);
    auto* const graph = new TRotateGraphWindow(this, *picture);
    auto* const speeds = new TRotateSpeedValues(this, picture->Motion());
    auto* const accelerations = new TRotateUniformmotionValues(this, picture->Motion());

    auto* const force = new TRadioBtnSet(this, ID_FORCE, RectOf(ID_FORCE), 3, TCircularMotion::noForce);
    force->SetGrayMode(modeStop | modeVectors);

    *new TRunButton(this, ID_RUN, RectOf(ID_RUN)) >> (modeStop | modeVectors);
    *new TStopButton(this, ID_VECTORS, RectOf(ID_VECTORS)) >> modeRun;
    (new TInitButton(this, ID_INIT, RectOf(ID_INIT)))->SetGrayMode(modeStop);

    AddGraphSwitch(ID_SHOW_X, TEXT_SHOW_X, true);
    AddGraphSwitch(ID_SHOW_Y, TEXT_SHOW_Y, false);
    AddGraphSwitch(ID_SHOW_VX, TEXT_SHOW_VX, false);
    AddGraphSwitch(ID_SHOW_VY, TEXT_SHOW_VY, false);

    Bind(this, ID_RUN, evDefault, &TRotateHostWindow::RfRun);
    Bind(this, ID_INIT, evDefault, &TRotateHostWindow::RfInit);
    Bind(this, ID_VECTORS, evDefault, &TRotateHostWindow::RfShowVectors);

    Bind(picture, ID_FORCE, evDefault, &TRotatePictureWindow::RfSetForce);
    Bind(picture, ID_INIT, evDefault, &TRotatePictureWindow::RfInit);
    Bind(picture, ID_VECTORS, evDefault, &TRotatePictureWindow::RfShowVectors);

    Bind(force, ID_PICTURE, evSet, &TRadioBtnSet::RfSetState);
    Bind(speeds, ID_PICTURE, evSpeed, &TRotateSpeedValues::RfUpdate);
    Bind(accelerations, ID_PICTURE, evSpeed | evEpsilon, &TRotateUniformmotionValues::RfUpdate);

    Bind(graph, ID_INIT, evDefault, &TRotateGraphWindow::RfInit);
    for (const int id : {ID_SHOW_X, ID_SHOW_Y, ID_SHOW_VX, ID_SHOW_VY})
        Bind(graph, id, evDefault, &TRotateGraphWindow::RfShowCurve);

    SetMode(modeRun);
}

void TRotateHostWindow::AddGraphSwitch(int id, int textId, bool on)
{
    auto* const box = new TObjCheckBox(this, id, RectOf(id), textId, on);
    box->SetGrayMode(modeRun | modeVectors);
}
