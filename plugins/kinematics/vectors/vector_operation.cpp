#include "plugins/kinematics/vectors/vector_operation.h"

#include "winlib/values/numbers.h"

#include <cmath>
#include <numbers>

// |v| = √(x² + y²)
double LengthOf(const TPoint& vector)
{
    return std::hypot(vector.x, vector.y);
}

// tan θ = y / x
int DegreesOf(const TPoint& vector)
{
    if (vector == TPoint())
        return 270;
    const double angle = std::atan2(vector.y, vector.x) * 180 / std::numbers::pi;
    return RoundInt(angle < 0 ? angle + 360 : angle);
}
