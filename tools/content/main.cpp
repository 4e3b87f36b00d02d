#include "qlmislib/environment.h"
#include "tools/content/formula.h"
#include "tools/content/packing.h"

#include <cstdio>
#include <cstdlib>

// content_packer PLUGINS PROGRAM TEXTS EXERCISES: directories, see TPackedPlaces
int main(int count, char* arguments[])
{
    if (count != 5) {
        std::fprintf(stderr, "usage: content_packer PLUGINS PROGRAM TEXTS EXERCISES\n");
        return 2;
    }
    try {
        // The user's own settings are no business of a build.
        setenv("WINLIB_PROFILE", (std::string(arguments[3]) + "/content_packer.ini").c_str(), 1);
        const TEnvironment environment(arguments[0]);
        ChooseExerciseFonts();
        PackContent(ReadContent(arguments[1]), {arguments[2], arguments[3], arguments[4]});
        return 0;
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "%s\n", failure.what());
        return 1;
    }
}
