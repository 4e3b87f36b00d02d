#include "plugins/quantum/orbit/orbit_demons.h"

#include "gliv/core/curves.h"
#include "plugin_frame/own_resources.h"
#include "plugins/quantum/orbit/orbit_host.h"
#include "plugins/quantum/orbit/resources.h"
#include "qlmislib/colours.h"
#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"

static constexpr int transitionTicks = 15;

TOrbitDemon::TOrbitDemon(TGraphContextBase* polarContext, const TOrbitWave& first)
    : TTypicalOrbitDemon(polarContext->GetObjWindow(), ID_WAVE, {}),
      waveCurve_(new TGraphCurve(polarContext, TColour::blue)),
      closedCurve_(new TGraphCurve(polarContext, TColour::green))
{
    Rebuild({first, false});
}

double TOrbitDemon::PixelRadius(const TOrbitWave& wave)
{
    return wave.radius * IntOf(FIRST_DIAMETER) / 2;
}

void TOrbitDemon::Rebuild(const TOrbitData& orbit)
{
    waveCurve_->Flush();
    closedCurve_->Flush();
    const bool isClosed = orbit.wave.IsClosed();
    TGraphCurve* const curve = isClosed ? closedCurve_ : waveCurve_;
    const int pointsPerTurn = orbit.isCoarse ? 40 : 80;
    const int turns = isClosed ? 1 : orbit.isCoarse ? 3 : 6;
    const double radius = PixelRadius(orbit.wave);
    const double amplitude = 0.1 * radius + 8;
    for (int i = 0; i <= turns * pointsPerTurn; ++i) {
        const double angle = fullTurn * i / pointsPerTurn;
        curve->AddPointAtEnd({angle, radius + amplitude * orbit.wave.Swing(angle)});
    }
}

void TOrbitDemon::RfSetOrbit(const TEvInfoBase* info)
{
    const auto& orbit = EvValue<TOrbitData>(info);
    Rebuild(orbit);
    RaiseEvent(evSet, TEvInfo<int>(RoundInt(PixelRadius(orbit.wave))));
    GetObjWindow()->ShowAll();
}

TOrbitPhysicsDemon::TOrbitPhysicsDemon(TObj* parent, int n)
    : TTypicalOrbitDemon(parent, ID_PHYSICS, {}), wave_(TOrbitWave::OfState(n)), chosenMode_(modeState)
{
}

void TOrbitPhysicsDemon::RfSetMode(const TEvInfoBase* info)
{
    chosenMode_ = EvValue<int>(info) ? modeState : modeRadius;
    if (!IsChanging())
        Settle();
}

// Until the next step the band may still be shown although it is no longer wanted.
void TOrbitPhysicsDemon::RfSetRadius(const TEvInfoBase* info)
{
    if (GetHost()->GetRequestedMode() == modeRadius)
        RaiseEvent(evOrbitData, TEvInfo<TOrbitData>({{EvValue<double>(info)}, !(info->event & evSet)}));
}

void TOrbitPhysicsDemon::RfSetState(const TEvInfoBase* info)
{
    goal_ = TOrbitWave::OfState(lowestState + EvValue<int>(info));
    ticksLeft_ = transitionTicks;
    GetHost()->SetMode(modeTransition);
}

void TOrbitPhysicsDemon::DoStep(TDC&)
{
    if (!IsChanging())
        return;
    if (ticksLeft_ > 1) {
        RaiseEvent(evOrbitData, TEvInfo<TOrbitData>({wave_, true}));
        wave_.radius += (goal_.radius - wave_.radius) / ticksLeft_--;
        return;
    }
    ticksLeft_ = 0;
    wave_ = goal_;
    Settle();
    CompleteProcess("");
}

// Picture and band show the state.
void TOrbitPhysicsDemon::Settle()
{
    GetHost()->SetMode(chosenMode_);
    RaiseEvent(evRadius, TEvInfo<double>(wave_.radius));
    RaiseEvent(evOrbitData, TEvInfo<TOrbitData>({wave_, false}));
}
