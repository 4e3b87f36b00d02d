#include "tools/waves/wave.h"

#include <cstdio>
#include <exception>

int main(int count, char* arguments[])
{
    try {
        if (count > 1)
            SetWaveDirectory(arguments[1]);
        MakeWaves();
        return 0;
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "%s\n", failure.what());
        return 1;
    }
}
