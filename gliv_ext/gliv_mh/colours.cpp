#include "gliv_ext/gliv_mh/colours.h"

TColor TMColour::Position = TColor::LtGreen;
TColor TMColour::Velocity = TColor::LtRed;
TColor TMColour::Acceleration = TColor::LtCyan;
TColor TMColour::Force = TColor::LtYellow;
