#pragma once

#include "winlib/values/geometry.h"
#include "winlib/values/text.h"

class TSimulationWindow;

// What a simulation tells its host. Whoever makes a device deletes it through its own type.

// Hears every change of a property and the completion of processes. `final` is false while the user is still
// dragging.
class TEventDeviceBase
{
public:
    virtual void CompleteProcess(TSimulationWindow*, const string& /*text*/) {}
    virtual void FPChanged(TSimulationWindow*, int /*id*/, double /*value*/, bool /*final*/) {}
    virtual void IPChanged(TSimulationWindow*, int /*id*/, short /*value*/, bool /*final*/) {}
    virtual void PPChanged(TSimulationWindow*, int /*id*/, const TPoint& /*value*/, bool /*final*/) {}
    virtual void BPChanged(TSimulationWindow*, int /*id*/, bool /*value*/, bool /*final*/) {}
    virtual void SPChanged(TSimulationWindow*, int /*id*/, const string& /*value*/, bool /*final*/) {}

protected:
    ~TEventDeviceBase() = default;
};

// Shows hint texts.
class THintDeviceBase
{
public:
    virtual void PrintHint(const string& /*text*/) {}
    virtual void ActivateExtendedHint(int /*id*/, TSimulationWindow*) {}
    virtual void VisualizeValue(const string& /*name*/, const string& /*value*/) {}

protected:
    ~THintDeviceBase() = default;
};
