#include "qlmsmlib/tests/counting_simulation.h"

// Two simulations. The first has the greater number: its icon is the second in the file.

static constexpr int resIds[] = {2000, 1000};

ENTRY_POINT int GetSimulationsNum()
{
    return 2;
}

ENTRY_POINT int GetSimulationResId(int index)
{
    return resIds[index];
}

ENTRY_POINT TSimulationWindow* CreateSimulationWindow(int index)
{
    return new TCountingSimulation(resIds[index]);
}
