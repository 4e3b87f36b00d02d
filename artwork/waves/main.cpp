#include "artwork/waves/wave.h"

#include <cstdio>
#include <exception>

int main()
{
    try {
        MakeWaves();
        return 0;
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "%s\n", failure.what());
        return 1;
    }
}
