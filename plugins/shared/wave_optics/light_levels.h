#pragma once

#include "winlib/values/color.h"

#include <vector>

// The colour of a light in steps of brightness, from the darkest on.
class TLightLevels
{
public:
    // What is left at a level of the red, green or blue part of the full colour.
    using TRule = int (*)(int part, int level);

    TLightLevels(TColor full, int count, TRule rule);
    TColor operator[](int level) const; // beyond the table, its nearest end

private:
    std::vector<TColor> colors_;
};
