#include "plugins/dynamics/rigidmass/rigidmass_host.h"

#include "gliv/controls/band.h"
#include "gliv/controls/buttons.h"
#include "gliv/controls/floating_object.h"
#include "gliv/controls/switches.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/dynamics/rigidmass/friction_plot.h"
#include "plugins/dynamics/rigidmass/incline_scheme.h"
#include "plugins/dynamics/rigidmass/resources.h"
#include "plugins/dynamics/rigidmass/sliding_values.h"

#include <cmath>

static const TSimulationRegistrator rigidmass(CreateSimulation<TRigidmass>, ID_RIGIDMASS);

namespace
{

// What the host tells
constexpr TEvent evMoved = 512;
constexpr TEvent evTilt = 2048;
constexpr TEvent evFriction = 4096;
constexpr TEvent evForce = 8192;
constexpr TEvent evMass = 16384;
constexpr TEvent evParameters = evTilt | evFriction | evForce | evMass;

constexpr TMode moving = modeTilting | modeSliding;
constexpr TMode underWay = moving | modeTiltingPaused | modeSlidingPaused;
constexpr TMode standing = modeReady | modeTiltingPaused | modeSlidingPaused | modeFinished;

constexpr double secondsPerTick = 0.02;
constexpr double radiansPerTick = 0.02;
constexpr double leastAcceleration = 0.01; // m/s²: with less the block would creep for minutes

} // namespace

TRigidmass::TRigidmass() : THostWindow(ID_RIGIDMASS, SizeOf(ID_RIGIDMASS), PluginModule())
{
    auto* const plot = new TSldPlotTable(new TFloatingObj(this, ID_PANEL, RectOf(ID_PANEL)), model_);
    auto* const scheme = new TRigidmassTable(this, model_);
    auto* const values = new TSldOutBox(this, model_);

    AddBand(ID_MASS, model_.mass, 2, 3, 0.1);
    AddBand(ID_FORCE, model_.externalForce, -10, 10, 0.1);
    AddBand(ID_ANGLE, model_.setAngle, 0, 90, 1);
    AddBand(ID_FRICTION, model_.frictionCoefficient, 0, 0.8, 0.01);
    fixed_ = new TObjCheckBox(this, ID_FIXED, RectOf(ID_FIXED), TEXT_FIXED, true);
    fixed_->SetGrayMode(underWay | modeFinished);
    AddButtons();

    Bind(plot, ID_RIGIDMASS, evMoved, &TSldPlotTable::RfMotion);
    Bind(plot, ID_RIGIDMASS, evParameters, &TSldPlotTable::RfParams);
    Bind(scheme, ID_RIGIDMASS, evMoved, &TRigidmassTable::RfMotion);
    Bind(scheme, ID_RIGIDMASS, evParameters, &TRigidmassTable::RfParams);
    Bind(values, ID_RIGIDMASS, evParameters, &TSldOutBox::RfUpdate);

    Bind(this, ID_FORCE, evSet | evChoice, &TRigidmass::RfSetForce);
    Bind(this, ID_MASS, evSet | evChoice, &TRigidmass::RfSetMass);
    Bind(this, ID_ANGLE, evSet | evChoice, &TRigidmass::RfSetAngle);
    Bind(this, ID_FRICTION, evSet | evChoice, &TRigidmass::RfSetFriction);
    Bind(this, ID_FIXED, evSet | evChoice, &TRigidmass::RfFixed);
    Bind(this, ID_RUN, evDefault, &TRigidmass::RfRun);
    Bind(this, ID_STOP, evDefault, &TRigidmass::RfStop);
    Bind(this, ID_INIT, evDefault, &TRigidmass::RfInit);

    SetMode(modeReady);
}

void TRigidmass::AddBand(int id, double value, double min, double max, double step)
{
    (new TFloatingBand(this, id, RectOf(id), id + 1, 70, value, min, max, step, 3))->SetGrayMode(underWay);
}

void TRigidmass::AddButtons()
{
    auto* const run = new TRunButton(this, ID_RUN, RectOf(ID_RUN));
    run->SetGrayMode(moving);
    *run >> standing;
    auto* const stop = new TStopButton(this, ID_STOP, RectOf(ID_STOP));
    stop->SetGrayMode(standing);
    *stop >> moving;
    new TInitButton(this, ID_INIT, RectOf(ID_INIT));
}

// A block that was just put back to the start stays there, although the mode comes only after this step.
void TRigidmass::DoStep(TDC&)
{
    if (GetRequestedMode() == modeReady)
        return;
    if (GetMode() == modeTilting)
        Tilt();
    else if (GetMode() == modeSliding)
        Slide();
}

// At the set angle a block that friction can't hold is let go, and RfFixed starts it.
void TRigidmass::Tilt()
{
    if (!model_.Raise(radiansPerTick)) {
        SetMode(modeReady);
        if (!model_.IsHeldByFriction())
            fixed_->SetState(false, evSet);
    }
    RaiseEvent(evTilt);
}

void TRigidmass::Slide()
{
    if (model_.IsHeldByFriction()) { // a value has changed between the release and this step
        SetMode(modeReady);
        return;
    }
    const bool goesOn = model_.Move(secondsPerTick);
    RaiseEvent(evMoved);
    if (goesOn)
        return;
    SetMode(modeFinished);
    fixed_->SetState(true, evSet);
    CompleteProcess("");
}

// A free block starts to slide when the band is let go.
void TRigidmass::SetParameter(double& parameter, const TEvInfoBase* info, TEvent change)
{
    parameter = EvValue<double>(info);
    if (GetMode() == modeFinished)
        SetMode(modeReady);
    if (GetMode() == modeFinished || change == evTilt)
        model_.Reset();
    if (info->event & evSet && !fixed_->GetCheck() && std::abs(model_.Acceleration()) >= leastAcceleration)
        SetMode(modeSliding);
    RaiseEvent(change);
}

void TRigidmass::RfSetForce(const TEvInfoBase* info)
{
    SetParameter(model_.externalForce, info, evForce);
}

void TRigidmass::RfSetMass(const TEvInfoBase* info)
{
    SetParameter(model_.mass, info, evMass);
}

void TRigidmass::RfSetAngle(const TEvInfoBase* info)
{
    SetParameter(model_.setAngle, info, evTilt);
}

void TRigidmass::RfSetFriction(const TEvInfoBase* info)
{
    SetParameter(model_.frictionCoefficient, info, evFriction);
}

void TRigidmass::RfFixed(const TEvInfoBase* info)
{
    if (!EvValue<bool>(info) && !model_.IsHeldByFriction())
        SetMode(modeSliding);
}

void TRigidmass::RfRun(const TEvInfoBase*)
{
    if (GetMode() == modeTiltingPaused) {
        SetMode(modeTilting);
    } else if (GetMode() == modeSlidingPaused) {
        SetMode(modeSliding);
    } else if (GetMode() & (modeReady | modeFinished)) {
        fixed_->SetState(true, evSet);
        model_.Reset();
        model_.LayFlat();
        RaiseEvent(evTilt);
        SetMode(modeTilting);
    }
}

void TRigidmass::RfStop(const TEvInfoBase*)
{
    if (GetMode() == modeTilting)
        SetMode(modeTiltingPaused);
    else if (GetMode() == modeSliding)
        SetMode(modeSlidingPaused);
}

void TRigidmass::RfInit(const TEvInfoBase*)
{
    fixed_->SetState(true, evSet);
    SetMode(modeReady);
    model_.Reset();
    RaiseEvent(evTilt);
}
