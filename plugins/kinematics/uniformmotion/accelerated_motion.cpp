#include "plugins/kinematics/uniformmotion/accelerated_motion.h"

#include <cmath>

// v = v₀ + a t
double TAcceleratedMotion::Velocity() const
{
    constexpr double roundingError = 1e-12; // must not turn round a point that has only just stopped
    const double velocity = initialVelocity + acceleration * time;
    return std::abs(velocity) < roundingError ? 0 : velocity;
}

// x = v₀ t + a t² / 2
double TAcceleratedMotion::Coordinate() const
{
    return initialVelocity * time + acceleration * time * time / 2;
}

// s = |x| until the point turns at x₁ = −v₀² / 2a, and then s = |x₁| + |x − x₁|
double TAcceleratedMotion::Path() const
{
    const bool hasTurned = initialVelocity * Velocity() < 0;
    const double turn = hasTurned ? -initialVelocity * initialVelocity / (2 * acceleration) : 0;
    return std::abs(turn) + std::abs(Coordinate() - turn);
}
