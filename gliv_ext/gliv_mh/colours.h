#pragma once

#include "winlib/values/color.h"

// What mechanics marks its quantities with.
struct TMColour {
    static TColor Position, Velocity, Acceleration, Force;
};
