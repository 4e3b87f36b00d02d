#include "plugins/testing/random_student.h"
#include "qlmislib/resources.h"
#include "qlmsmlib/simulation_class.h"
#include "qlmsmlib/tests/manager_desk.h"
#include "winlib/modules/tests/in_memory.h"

#include <cmath>
#include <set>

// Every plug-in there is, as the program finds it: a new one is tried without a line of its own.
struct TAllPlugins : TManagerDesk {
    // Sets a property to all values that it takes now, and lets the clock tick after each.
    template <class TProperty, class TValue>
    void Try(TProperty& property, std::initializer_list<TValue> values)
    {
        constexpr int firstOfLibraries = 20000; // what every simulation has
        if (property.GetPropertyId() >= firstOfLibraries)
            return;
        for (const TValue& value : values) {
            if constexpr (requires { property.IsCorrect(value); })
                if (!property.IsCorrect(value))
                    continue;
            if (property.CanSet())
                property.Set(value);
            manager.DoStep(1);
        }
    }

    // Numbers go to their ends, handles to the corners, and every button is pressed.
    void WorkHastily(TSimulationWindow& simulation)
    {
        const auto& numbers = simulation.floatingProperties;
        const auto& choices = simulation.integerProperties;
        const auto& handles = simulation.pointProperties;
        const auto& buttons = simulation.boolProperties;
        for (int i = 0; i < buttons.GetPropertiesNum(); ++i) {
            Try(*buttons[i], {true, false});
            for (int k = 0; k < choices.GetPropertiesNum(); ++k)
                Try(*choices[k], {choices[k]->Max(), choices[k]->Min()});
            for (int k = 0; k < numbers.GetPropertiesNum(); ++k) {
                Try(*numbers[k], {numbers[k]->Min(), numbers[k]->Max()});
                EXPECT_TRUE(std::isfinite(numbers[k]->Get())) << numbers[k]->GetPropertyName();
            }
            for (int k = 0; k < handles.GetPropertiesNum(); ++k)
                Try(*handles[k], {TPoint(-999, -999), TPoint(999, 999), TPoint()});
        }
    }
};

TEST_F(TAllPlugins, RunSideBySide)
{
    ASSERT_FALSE(InstalledPlugins().empty());
    std::set<string> moduleIds;
    for (const string& name : InstalledPlugins()) {
        SCOPED_TRACE(name);
        const string path = PluginPath(name + ".sim");
        TModule plugin(path);
        for (int i = 0; i < SimulationsIn(path); ++i) {
            const int id = TSimulationClass::GetSimulationResId(&plugin, i);
            EXPECT_TRUE(moduleIds.insert(LoadSimId(id, &plugin)).second) << "this module id is taken";
            ASSERT_TRUE(Open(path, i)->GetSimulationWindow());
        }
    }
    for (int tick = 0; tick < 50; ++tick)
        manager.DoStep(1);
    EXPECT_TRUE(desk.BoxTexts().empty()) << desk.BoxTexts().front();

    Command(CM_CLOSECHILDREN);
    EXPECT_EQ(manager.GetFramesNum(), 0);
    for (const string& name : InstalledPlugins())
        EXPECT_FALSE(IsInMemory(PluginPath(name + ".sim"))) << name;
}

struct TEachPlugin : TAllPlugins, testing::WithParamInterface<string> {
    const string path = PluginPath(GetParam() + ".sim");
};

TEST_P(TEachPlugin, IntroducesItsSimulations)
{
    TModule plugin(path);
    EXPECT_GT(SimulationsIn(path), 0);
    for (int i = 0; i < SimulationsIn(path); ++i) {
        const int id = TSimulationClass::GetSimulationResId(&plugin, i);
        EXPECT_FALSE(plugin.LoadText(id).empty()) << "no title";
        EXPECT_TRUE(plugin.LoadIcon(id)) << "no icon";
        EXPECT_FALSE(LoadCopyright(id, &plugin).empty());
    }
}

TEST_P(TEachPlugin, StandsHastyStudentsAndLeavesMemory)
{
    for (int i = 0; i < SimulationsIn(path); ++i) {
        SCOPED_TRACE(i);
        TSimulationFrame* const frame = Open(path, i);
        ASSERT_TRUE(frame->GetSimulationWindow());
        WorkHastily(*frame->GetSimulationWindow());
        Command(CM_CLOSECHILDREN);
    }
    desk.Pump(); // modules are unloaded by the loop
    EXPECT_FALSE(IsInMemory(path));
}

struct TRandomInput : testing::TestWithParam<string> {
};

TEST_P(TRandomInput, DoesNoHarm)
{
    const string file = GetParam() + ".sim";
    for (int i = 0; i < SimulationsIn(file); ++i) {
        SCOPED_TRACE(i);
        TSimulationDesk simulation(file, i);
        TRandomStudent(simulation, 1 + i).Work(TRandomStudent::Inputs(2000));
    }
}

// One plug-in is tried with --gtest_filter='*/boat'.
static string PluginName(const testing::TestParamInfo<string>& plugin)
{
    return plugin.param;
}
INSTANTIATE_TEST_SUITE_P(, TEachPlugin, testing::ValuesIn(InstalledPlugins()), PluginName);
INSTANTIATE_TEST_SUITE_P(, TRandomInput, testing::ValuesIn(InstalledPlugins()), PluginName);
