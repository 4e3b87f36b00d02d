#include "plugin_frame/registration.h"

#include <vector>

namespace
{

// Made by the first registrator: it outlives them all.
std::vector<const TSimulationRegistrator*>& Registered()
{
    static std::vector<const TSimulationRegistrator*> simulations;
    return simulations;
}

} // namespace

TSimulationRegistrator::TSimulationRegistrator(TFactory* simulationFactory, int id)
    : factory(simulationFactory), resId(id)
{
    Registered().push_back(this);
}

TSimulationRegistrator::~TSimulationRegistrator()
{
    std::erase(Registered(), this);
}

// What the program calls. All else in a plug-in is hidden from outside.
#define ENTRY_POINT extern "C" __attribute__((visibility("default")))

ENTRY_POINT int GetSimulationsNum()
{
    return static_cast<int>(Registered().size());
}

ENTRY_POINT int GetSimulationResId(int index)
{
    return Registered().at(index)->resId;
}

// The caller owns the window and deletes it before the plug-in is unloaded.
ENTRY_POINT TSimulationWindow* CreateSimulationWindow(int index)
{
    return Registered().at(index)->factory();
}
