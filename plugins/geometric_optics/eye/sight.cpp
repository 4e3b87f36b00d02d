#include "plugins/geometric_optics/eye/sight.h"

#include <algorithm>
#include <cmath>

namespace
{

constexpr double centimetres = 100; // in a metre
constexpr double depthOfFocus = 0.005;

// By the type of the eye
constexpr struct {
    double relaxed, reading, strained;
} eyePowers[] = {{53.333, 56.667, 60.0}, {50.0, 54.0, 56.667}, {48.0, 51.667, 53.333}};

} // namespace

//   1/d − D      D: the power of the glasses
double TSight::Divergence() const
{
    return centimetres / Distance() - (hasGlasses ? glassesPower : 0);
}

double TSight::EyePower() const
{
    const auto& powers = eyePowers[eyeType];
    if (accommodation == automatic)
        return std::clamp(Divergence() + centimetres / retina, powers.relaxed, powers.strained);
    return accommodation == forReading ? powers.reading : powers.relaxed;
}

//   1/d + 1/f = P + D      P: the power of the eye
double TSight::ImageDistance() const
{
    return centimetres / (EyePower() - Divergence());
}

bool TSight::IsFocused() const
{
    return std::abs(ImageDistance() - retina) < depthOfFocus;
}
