#pragma once

#include "gliv/core/host_window.h"
#include "plugins/atomic/laser/active_medium.h"

// The modes of the simulation: one for each running process, in their order, and three at rest.
inline constexpr TMode modeAbsorption = 0x10;
inline constexpr TMode modeSpontaneous = 0x20;
inline constexpr TMode modeStimulated = 0x40;
inline constexpr TMode modeAmplifier = 0x80;
inline constexpr TMode modeRunning = modeAbsorption | modeSpontaneous | modeStimulated | modeAmplifier;
inline constexpr TMode modeStopped = 0x100;        // one of the first three, also before its start
inline constexpr TMode modeAmplifierReady = 0x200; // the pumping may be set
inline constexpr TMode modeAmplifierStopped = 0x400;

// "Laser": the scheme with its atoms, their levels, the counts of photons, and the controls.
class THostLaser : public THostWindow
{
public:
    THostLaser();

private:
    TBufWindow* AddWindow(int id);
    void AddControls();
    bool IsAmplifier() const { return medium_.Process() == TActiveMedium::amplifier; }
    void Reset(TActiveMedium::TProcess process);

    void RfSetMode(const TEvInfoBase* info); // int: a TActiveMedium::TProcess
    void RfSetPumping(const TEvInfoBase* info) { medium_.SetPumping(EvValue<double>(info)); }
    void RfRun(const TEvInfoBase*) { SetMode(modeAbsorption << medium_.Process()); }
    void RfStop(const TEvInfoBase*) { SetMode(IsAmplifier() ? modeAmplifierStopped : modeStopped); }
    void RfReset(const TEvInfoBase*) { Reset(medium_.Process()); }

    TActiveMedium medium_;
    std::vector<TBufWindow*> windows_;
};
