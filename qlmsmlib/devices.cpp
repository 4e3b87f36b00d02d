#include "qlmsmlib/devices.h"

#include "qlmislib/fonts.h"

#include <algorithm>

THintDevice::THintDevice(TWindow* parent) : TStatusBar(parent, TTextSubsystem::btnNativeFont) {}
THintDevice::~THintDevice() = default;

void TBroadcastingEventDevice::Unregister(TEventDeviceBase* device)
{
    const auto found = std::find(devices_.begin(), devices_.end(), device);
    if (found != devices_.end())
        devices_.erase(found);
}

// A receiver may register and unregister devices: their number is asked at every turn.
template <class F>
void TBroadcastingEventDevice::Broadcast(F report)
{
    for (size_t i = 0; i < devices_.size(); ++i)
        report(*devices_[i]);
}

void TBroadcastingEventDevice::CompleteProcess(TSimulationWindow* window, const string& text)
{
    Broadcast([&](TEventDeviceBase& device) { device.CompleteProcess(window, text); });
}

void TBroadcastingEventDevice::FPChanged(TSimulationWindow* window, int id, double value, bool final)
{
    Broadcast([&](TEventDeviceBase& device) { device.FPChanged(window, id, value, final); });
}

void TBroadcastingEventDevice::IPChanged(TSimulationWindow* window, int id, short value, bool final)
{
    Broadcast([&](TEventDeviceBase& device) { device.IPChanged(window, id, value, final); });
}

void TBroadcastingEventDevice::PPChanged(TSimulationWindow* window, int id, const TPoint& value, bool final)
{
    Broadcast([&](TEventDeviceBase& device) { device.PPChanged(window, id, value, final); });
}

void TBroadcastingEventDevice::BPChanged(TSimulationWindow* window, int id, bool value, bool final)
{
    Broadcast([&](TEventDeviceBase& device) { device.BPChanged(window, id, value, final); });
}

void TBroadcastingEventDevice::SPChanged(TSimulationWindow* window, int id, const string& value, bool final)
{
    Broadcast([&](TEventDeviceBase& device) { device.SPChanged(window, id, value, final); });
}
