#include "plugins/kinematics/vectors/vector_operation.h"

#include "winlib/values/angles.h"
#include "winlib/values/numbers.h"

#include <cmath>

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
    const double angle = std::atan2(vector.y, vector.x) / degree;
    return RoundInt(angle < 0 ? angle + 360 : angle);
}
