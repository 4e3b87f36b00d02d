#include "qlmislib/resources.h"
#include "qlmsmlib/simulation_class.h"
#include "qlmsmlib/tests/manager_desk.h"
#include "winlib/modules/tests/in_memory.h"

#include <cmath>
#include <set>

// Every plug-in there is, as the program finds it: a new one is tried without a line of its own.
struct TAllPlugins : TManagerDesk {
    const string directory = DirectoryOf(TModule::Program().GetFileName()) + "../bin/";
    const std::vector<string> files = ListFiles(directory, ".sim");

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

TEST_F(TAllPlugins, AllSimulationsRunSideBySideAndLeaveMemory)
{
    ASSERT_FALSE(files.empty()) << "no plug-ins in " << directory;
    std::set<string> moduleIds;
    for (const string& file : files) {
        SCOPED_TRACE(file);
        TModule plugin(directory + file);
        const int count = TSimulationClass::GetSimulationsNum(&plugin);
        EXPECT_GT(count, 0);
        for (int i = 0; i < count; ++i) {
            const int id = TSimulationClass::GetSimulationResId(&plugin, i);
            EXPECT_FALSE(plugin.LoadText(id).empty()) << "no title";
            EXPECT_TRUE(plugin.LoadIcon(id)) << "no icon";
            EXPECT_FALSE(LoadCopyright(id, &plugin).empty());
            EXPECT_TRUE(moduleIds.insert(LoadSimId(id, &plugin)).second) << "this module id is taken";
            ASSERT_TRUE(Open(directory + file, i)->GetSimulationWindow());
        }
    }
    for (int tick = 0; tick < 50; ++tick)
        manager.DoStep(1);
    EXPECT_TRUE(desk.BoxTexts().empty()) << desk.BoxTexts().front();

    Command(CM_CLOSECHILDREN);
    EXPECT_EQ(manager.GetFramesNum(), 0);
    for (const string& file : files)
        EXPECT_FALSE(IsInMemory(directory + file)) << file;
}

TEST_F(TAllPlugins, HastyStudentsDoNoHarm)
{
    for (const string& file : files) {
        TModule plugin(directory + file);
        for (int i = 0; i < TSimulationClass::GetSimulationsNum(&plugin); ++i) {
            SCOPED_TRACE(Format("%s %d", file.c_str(), i));
            TSimulationFrame* const frame = Open(directory + file, i);
            ASSERT_TRUE(frame->GetSimulationWindow());
            WorkHastily(*frame->GetSimulationWindow());
            Command(CM_CLOSECHILDREN);
        }
    }
}
