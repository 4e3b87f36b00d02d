#include "winlib/draw/pixels.h"

void FillPixels(std::uint32_t* first, int count, std::uint32_t pixel)
{
    for (int i = 0; i < count; ++i)
        first[i] = pixel;
}
