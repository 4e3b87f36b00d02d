#include "qlmsmlib/tests/counting_simulation.h"

// Simulations that fail, each at another time.

namespace
{

enum TFault { noFactory = 1000, noStep, ownException, noSetup, onlyOnce, noEnd, faultsEnd };

struct TOwnException {
};

struct TFailingSimulation : TCountingSimulation {
    explicit TFailingSimulation(int resId) : TCountingSimulation(resId)
    {
        static int made = 0;
        if (resId == noFactory || (resId == onlyOnce && ++made > 1))
            throw xmsg("no such resource");
    }
    void SetupWindow() override
    {
        TCountingSimulation::SetupWindow();
        if (GetSimResId() == noSetup)
            throw xmsg("no such picture");
    }
    void CleanupWindow() override
    {
        TCountingSimulation::CleanupWindow();
        if (GetSimResId() == noEnd)
            throw xmsg("no such file");
    }
    void DoStep(int ticks) override
    {
        TCountingSimulation::DoStep(ticks);
        if (GetSimResId() == noStep)
            throw xmsg("division by zero");
        if (GetSimResId() == ownException)
            throw TOwnException();
    }
};

} // namespace

ENTRY_POINT int GetSimulationsNum()
{
    return faultsEnd - noFactory;
}

ENTRY_POINT int GetSimulationResId(int index)
{
    return noFactory + index;
}

ENTRY_POINT TSimulationWindow* CreateSimulationWindow(int index)
{
    return new TFailingSimulation(noFactory + index);
}
