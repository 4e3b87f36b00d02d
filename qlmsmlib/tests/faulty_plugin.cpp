#include "qlmsmlib/tests/counting_simulation.h"

// Simulations that fail: while being made, in a step, and in a step with an exception of their own.

namespace
{

struct TOwnException {
};

struct TFailingSimulation : TCountingSimulation {
    explicit TFailingSimulation(int resId) : TCountingSimulation(resId)
    {
        if (resId == 1000)
            throw xmsg("no such resource");
    }
    void DoStep(int ticks) override
    {
        TCountingSimulation::DoStep(ticks);
        if (GetSimResId() == 1001)
            throw xmsg("division by zero");
        throw TOwnException();
    }
};

} // namespace

ENTRY_POINT int GetSimulationsNum()
{
    return 3;
}

ENTRY_POINT int GetSimulationResId(int index)
{
    return 1000 + index;
}

ENTRY_POINT TSimulationWindow* CreateSimulationWindow(int index)
{
    return new TFailingSimulation(1000 + index);
}
