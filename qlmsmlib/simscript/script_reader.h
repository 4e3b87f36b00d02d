#pragma once

#include "qlmislib/devices.h"

#include <cstdint>

// A script that decides, in place of the clock, how a simulation advances. Until it ends it is the window's
// event device, the user has no control and the windows are hidden. It drives one window in its life, and is
// deleted before that window.
class TScriptReaderBase : public TEventDeviceBase
{
public:
    explicit TScriptReaderBase(const string& script);
    virtual ~TScriptReaderBase(); // gives the window its event device back
    TScriptReaderBase(const TScriptReaderBase&) = delete;

    // Binds the reader. One that has ended already leaves the window as it is.
    void SetSimulation(TSimulationWindow* window);
    TSimulationWindow* GetSimulation() const { return window_; } // null before

    // For each message of the clock, however many ticks it brings: runs a piece of the script, then steps the
    // window by one tick.
    void DoStep();

    virtual void ExecuteScript() = 0; // until it waits or ends
    virtual const char* GetScriptSimId() const = 0;

    // An event that the script waits for.
    void CompleteProcess(TSimulationWindow*, const string&) override { ready_ = true; }

    void WaitTimeOut(int milliseconds);
    void WaitEvent() { ready_ = false; }
    void Suspend(bool suspend) { suspended_ = suspend; } // neither script nor window moves
    void EndOfScript();                                  // the user gets everything back
    bool HasEnded() const { return ended_; }

protected:
    const string script_;

private:
    void ReturnEventDevice();

    TSimulationWindow* window_ = nullptr;
    TEventDeviceBase* savedDevice_ = nullptr;
    bool ready_ = true;
    bool ended_ = false;
    bool suspended_ = false;
    bool waiting_ = false;
    std::uint32_t wakeUp_ = 0; // of the clock of GetTickCount
};
