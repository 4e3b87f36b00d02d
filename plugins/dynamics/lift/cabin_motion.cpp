#include "plugins/dynamics/lift/cabin_motion.h"

#include <algorithm>
#include <cmath>

void TCabinMotion::Restart()
{
    steps_ = 0;
    velocity_ = startVelocity_;
}

// dv/dt = a
bool TCabinMotion::Step()
{
    ++steps_;
    const double unlimited = velocity_ + acceleration_ * secondsPerStep;
    velocity_ = std::clamp(unlimited, -maxSpeed, maxSpeed);
    return velocity_ == unlimited;
}

bool TCabinMotion::IsOver() const
{
    return steps_ >= std::lround(duration / secondsPerStep);
}

// ma = N − mg
double TCabinMotion::Support() const
{
    return acceleration_ + gravity;
}

bool TCabinMotion::IsWeightless() const
{
    return std::abs(Support()) < 0.01;
}
