#include "tools/pictures/canvas.h"

#include <cstdio>
#include <exception>

int main(int count, char* arguments[])
{
    try {
        if (count > 1)
            SetPictureDirectory(arguments[1]);
        DrawPictures();
        return 0;
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "%s\n", failure.what());
        return 1;
    }
}
