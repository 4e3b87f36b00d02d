#include "plugins/testing/simulation_desk.h"
#include "winlib/modules/tests/in_memory.h"

#include <gtest/gtest.h>

TEST(GasLibrary, ComesAndGoesWithItsPlugin)
{
    for (int time = 0; time < 2; ++time) {
        {
            TSimulationDesk trial("gas_trial.sim");
            trial.Set(140, 425);
            trial.Step(3);
            EXPECT_TRUE(trial.Reads(140).ends_with("T=425К")) << trial.Reads(140);
            EXPECT_TRUE(IsInMemory("gliv_td.dll"));
        }
        EXPECT_FALSE(IsInMemory("gliv_td.dll"));
    }
}
