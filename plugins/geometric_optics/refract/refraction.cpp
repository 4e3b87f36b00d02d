#include "plugins/geometric_optics/refract/refraction.h"

#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"

#include <algorithm>
#include <cmath>

static int AngleOfSine(double sine)
{
    return RoundInt(std::asin(std::min(sine, 1.0)) / degree);
}

//   sin α₀ = 1/n
int TRefraction::LimitAngle() const
{
    return AngleOfSine(1 / index);
}

//   sin α / sin β = n from above, 1/n from below
std::optional<int> TRefraction::RefractionAngle() const
{
    const double sine = std::sin(incidence * degree);
    if (!IsFromBelow())
        return AngleOfSine(sine / index);
    const int toNormal = 180 - incidence;
    if (toNormal > LimitAngle())
        return std::nullopt;
    return toNormal == LimitAngle() ? 90 : 180 - AngleOfSine(sine * index);
}
