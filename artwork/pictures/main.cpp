#include "artwork/pictures/canvas.h"

#include <cstdio>
#include <exception>

int main()
{
    try {
        DrawPictures();
        return 0;
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "%s\n", failure.what());
        return 1;
    }
}
