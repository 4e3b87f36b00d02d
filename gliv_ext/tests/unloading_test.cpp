#include "plugins/testing/simulation_desk.h"
#include "winlib/modules/tests/in_memory.h"

#include <gtest/gtest.h>

// Twice, since a library that comes again must find its resources again.
static void ExpectComesAndGoes(
    const string& library, const string& plugin,
    const std::function<void(TSimulationDesk&)>& work = [](TSimulationDesk&) {})
{
    for (int time = 0; time < 2; ++time) {
        {
            TSimulationDesk desk(plugin);
            desk.Step(3);
            work(desk);
            EXPECT_TRUE(IsInMemory(PluginPath(library)));
        }
        EXPECT_FALSE(IsInMemory(PluginPath(library)));
    }
}

TEST(GasLibrary, ComesAndGoesWithItsPlugin)
{
    ExpectComesAndGoes("gliv_td.dll", "gas_trial.sim", [](TSimulationDesk& trial) {
        trial.Set(140, 425);
        trial.Step(3);
        EXPECT_TRUE(trial.Reads(140).ends_with("T=425К")) << trial.Reads(140);
    });
}

TEST(OpticsLibrary, ComesAndGoesWithItsPlugin)
{
    ExpectComesAndGoes("gliv_opt.dll", "grating.sim");
}

TEST(RecorderLibrary, ComesAndGoesWithItsPlugin)
{
    ExpectComesAndGoes("gliv_mh.dll", "recorded_ball.sim");
}
