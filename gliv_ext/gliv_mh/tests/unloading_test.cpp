#include "plugins/testing/simulation_desk.h"
#include "winlib/modules/tests/in_memory.h"

#include <gtest/gtest.h>

TEST(RecorderLibrary, LeavesMemoryWithItsLastPlugin)
{
    const string library = PluginPath("gliv_mh.dll");
    {
        TSimulationDesk ball("recorded_ball.sim");
        ball.Step(3);
        EXPECT_TRUE(IsInMemory(library));
    }
    EXPECT_FALSE(IsInMemory(library));
}
