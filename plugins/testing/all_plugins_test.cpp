#include "qlmislib/resources.h"
#include "qlmsmlib/simulation_class.h"
#include "qlmsmlib/tests/manager_desk.h"

#include <set>

#include <dlfcn.h>

// Every plug-in there is, as the program finds it: a new one is tried without a line of its own.
struct TAllPlugins : TManagerDesk {
    const string directory = DirectoryOf(TModule::Program().GetFileName()) + "../bin/";
    const std::vector<string> files = ListFiles(directory, ".sim");

    static bool IsInMemory(const string& path)
    {
        void* const code = dlopen(path.c_str(), RTLD_LAZY | RTLD_NOLOAD);
        if (code)
            dlclose(code);
        return code != nullptr;
    }
};

TEST_F(TAllPlugins, AllSimulationsRunSideBySideAndLeaveMemory)
{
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
    EXPECT_TRUE(BoxTexts().empty()) << BoxTexts().front();

    Command(CM_CLOSECHILDREN);
    EXPECT_EQ(manager.GetFramesNum(), 0);
    for (const string& file : files)
        EXPECT_FALSE(IsInMemory(directory + file)) << file;
}
