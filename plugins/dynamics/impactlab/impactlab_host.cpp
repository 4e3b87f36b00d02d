#include "plugins/dynamics/impactlab/impactlab_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "gliv/controls/floating_object.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/dynamics/impactlab/ball_table.h"
#include "plugins/dynamics/impactlab/collision_values.h"
#include "plugins/dynamics/impactlab/momentum_diagram.h"
#include "plugins/dynamics/impactlab/resources.h"

static const TSimulationRegistrator impactlab(CreateSimulation<TImpactlab>, ID_IMPACTLAB);

TImpactlab::TImpactlab() : THostWindow(ID_IMPACTLAB, {400, 300}, PluginModule())
{
    const TBallCollision::TSetup& setup = collision_.Setup();
    AddBand(ID_RED_MASS, FORMAT_RED_MASS, 70, setup.redMass, 1, 5, 0.1);
    AddBand(ID_BLUE_MASS, FORMAT_BLUE_MASS, 70, setup.blueMass, 1, 5, 0.1);
    auto* const speed = AddBand(ID_SPEED, FORMAT_SPEED, 85, setup.speed, 4, 10, 0.1);
    auto* const impact = AddBand(ID_IMPACT, FORMAT_IMPACT, 85, setup.impactParameter, -2, 2, 0.01);

    (new TRunButton(this, ID_RUN, RectOf(ID_RUN)))->SetGrayMode(modeRunning);
    (new TPauseButton(this, ID_PAUSE, RectOf(ID_PAUSE)))
        ->SetGrayMode(modeChoosing | modePaused | modeFinished);
    new TResetButton(this, ID_RESET, RectOf(ID_RESET));

    auto* const values =
        new TColOutBox(new TFloatingObj(this, ID_VALUES_PANEL, RectOf(ID_VALUES_PANEL)), collision_);
    auto* const field = new TColBallTable(this, collision_, *speed, *impact);
    auto* const diagram =
        new TMomTbl(new TFloatingObj(this, ID_DIAGRAM_PANEL, RectOf(ID_DIAGRAM_PANEL)), collision_);

    Bind(field, ID_IMPACT, evSet | evChoice, &TColBallTable::RfSetImpactBand);
    Bind(field, ID_RED_MASS, evSet | evChoice, &TColBallTable::RfSetMass1);
    Bind(field, ID_BLUE_MASS, evSet | evChoice, &TColBallTable::RfSetMass2);
    Bind(field, ID_SPEED, evSet | evChoice, &TColBallTable::RfSetSpeedBand);
    Bind(field, ID_IMPACT_HANDLE, evSet | evChoice, &TColBallTable::RfImpactHandle);
    Bind(field, ID_SPEED_HANDLE, evSet | evChoice, &TColBallTable::RfSpeedHandle);
    Bind(field, ID_RUN, evDefault, &TColBallTable::RfRun);
    Bind(field, ID_PAUSE, evDefault, &TColBallTable::RfPause);
    Bind(field, ID_RESET, evDefault, &TColBallTable::RfReset);

    Bind(values, ID_FIELD, evMomenta, &TColOutBox::RfUpdate);
    Bind(diagram, ID_FIELD, evMomenta, &TMomTbl::RfUpdate);

    SetMode(modeChoosing);
}

TFloatingBand* TImpactlab::AddBand(int id, int formatId, int boxWidth, double value, double min, double max,
                                   double step)
{
    auto* const band = new TFloatingBand(this, id, RectOf(id), formatId, boxWidth, value, min, max, step, 3);
    band->SetGrayMode(modeRunning | modePaused | modeFinished);
    return band;
}
