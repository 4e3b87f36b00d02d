#include "plugins/kinematics/vectors/vector_operation.h"

#include "winlib/values/numbers.h"

#include <cmath>
#include <numbers>

using std::numbers::pi;

// |v| = √(x² + y²)
double LengthOf(const TPoint& vector)
{
    return std::hypot(vector.x, vector.y);
}

// tan θ = y / x
double AngleOf(const TPoint& vector)
{
    if (vector == TPoint())
        return 1.5 * pi;
    const double angle = std::atan2(vector.y, vector.x);
    return angle < 0 ? angle + 2 * pi : angle;
}

int DegreesOf(const TPoint& vector)
{
    return RoundInt(AngleOf(vector) * 180 / pi);
}
