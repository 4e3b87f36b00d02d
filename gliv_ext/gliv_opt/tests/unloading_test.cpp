#include "gliv/core/tests/test_simulation.h"
#include "winlib/modules/tests/in_memory.h"
#include "winlib/values/files.h"

using Optics = TSimulationTest;

TEST_F(Optics, LibraryLeavesMemoryWithItsLastUser)
{
    const string directory = DirectoryOf(TModule::Program().GetFileName());
    const string library = directory + "../bin/gliv_opt.dll";
    void* const user = dlopen((directory + "libgliv_opt_user.so").c_str(), RTLD_NOW);
    ASSERT_TRUE(user) << dlerror();
    reinterpret_cast<void (*)(TObjWindow*)>(dlsym(user, "AddOptics"))(host);
    Open();
    host->DoStep(1);
    EXPECT_TRUE(IsInMemory(library));

    frame.reset();
    host = nullptr;
    dlclose(user);
    EXPECT_FALSE(IsInMemory(library));
}
