#include "plugins/kinematics/uniformmotion/uniformmotion_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/kinematics/uniformmotion/resources.h"
#include "plugins/kinematics/uniformmotion/uniformmotion_graphs.h"
#include "plugins/kinematics/uniformmotion/uniformmotion_picture.h"
#include "plugins/kinematics/uniformmotion/uniformmotion_values.h"

static const TSimulationRegistrator acceleration(CreateSimulation<TUniformmotionHostWindow>,
                                                 ID_UNIFORMMOTION);

// The picture, which moves the man, is stepped before the graphs and hears the bands before them.
TUniformmotionHostWindow::TUniformmotionHostWindow()
    : THostWindow(ID_UNIFORMMOTION, SizeOf(ID_UNIFORMMOTION), PluginModule())
{
    using TPicture = TUniformmotionPictureWindow;
    auto* const picture = new TPicture(this);
    const TAcceleratedMotion& motion = picture->Motion();
    auto* const placeGraph = new TUniformmotionGraph1Window(this, *picture);
    auto* const velocityGraph = new TUniformmotionGraph2Window(this, *picture);
    auto* const values = new TUniformmotionOutputValues(this, motion);

    auto* const velocityBand =
        AddBand(ID_VELOCITY, FORMAT_VELOCITY, motion.initialVelocity, TPicture::maxVelocity);
    auto* const accelerationBand =
        AddBand(ID_ACCELERATION, FORMAT_ACCELERATION, motion.acceleration, TPicture::maxAcceleration);

    *new TRunButton(this, ID_RUN, RectOf(ID_RUN)) >> (modeStop | modeChoice);
    *new TStopButton(this, ID_STOP, RectOf(ID_STOP)) >> modeRun;
    (new TInitButton(this, ID_INIT, RectOf(ID_INIT)))->SetGrayMode(modeChoice);

    Bind(picture, ID_RUN, evDefault, &TPicture::StartProcess);
    Bind(picture, ID_STOP, evDefault, &TPicture::StopProcess);
    Bind(picture, ID_INIT, evDefault, &TPicture::ChooseParameters);
    Bind(picture, ID_VELOCITY_HANDLE, evDefault, &TPicture::RfDragInitialVelocity);
    Bind(picture, ID_ACCELERATION_HANDLE, evDefault, &TPicture::RfDragAcceleration);
    Bind(picture, ID_VELOCITY, evChoice | evSet, &TPicture::RfSetInitialVelocity);
    Bind(picture, ID_ACCELERATION, evChoice | evSet, &TPicture::RfSetAcceleration);

    Bind(velocityBand, ID_PICTURE, evInitialVelocity, &TFloatingBand::RfSetPosition);
    Bind(accelerationBand, ID_PICTURE, evAcceleration, &TFloatingBand::RfSetPosition);

    Bind(placeGraph, ID_PICTURE, evRestart, &TUniformmotionGraph::RfRestart);
    Bind(velocityGraph, ID_PICTURE, evRestart, &TUniformmotionGraph::RfRestart);
    Bind(velocityGraph, ID_VELOCITY, evDefault, &TUniformmotionGraph::RfRestart);
    Bind(values, ID_PICTURE, evRestart | evTime, &TOutputBox::RfUpdate);
    Bind(values, ID_VELOCITY, evDefault, &TOutputBox::RfUpdate);

    SetMode(modeRun);
}

// Ten steps to either side of zero.
TFloatingBand* TUniformmotionHostWindow::AddBand(int id, int formatId, double value, double max)
{
    constexpr int boxWidth = 100;
    auto* const band =
        new TFloatingBand(this, id, RectOf(id), formatId, boxWidth, value, -max, max, max / 10, 3);
    band->SetGrayMode(modeStop | modeRun);
    return band;
}
