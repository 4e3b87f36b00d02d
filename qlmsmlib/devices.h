#pragma once

#include "qlmislib/devices.h"
#include "winlib/frames/bars.h"

#include <vector>

// The hint line of a main window.
class THintDevice : public TStatusBar, public THintDeviceBase
{
public:
    explicit THintDevice(TWindow* parent);
    ~THintDevice() override;
    void PrintHint(const string& text) override { SetText(text); }
    void SetHintText(const char* text) { SetText(text ? text : ""); }
};

// Passes every report on to any number of devices, in the order of their registration.
class TBroadcastingEventDevice : public TEventDeviceBase
{
public:
    void Register(TEventDeviceBase* device) { devices_.push_back(device); }
    void Unregister(TEventDeviceBase* device);

    void CompleteProcess(TSimulationWindow* window, const string& text) override;
    void FPChanged(TSimulationWindow* window, int id, double value, bool final) override;
    void IPChanged(TSimulationWindow* window, int id, short value, bool final) override;
    void PPChanged(TSimulationWindow* window, int id, const TPoint& value, bool final) override;
    void BPChanged(TSimulationWindow* window, int id, bool value, bool final) override;
    void SPChanged(TSimulationWindow* window, int id, const string& value, bool final) override;

private:
    template <class F>
    void Broadcast(F report);
    std::vector<TEventDeviceBase*> devices_;
};
