#include "plugins/dynamics/rigidmass/sliding_model.h"

#include "winlib/values/angles.h"

#include <algorithm>
#include <cmath>

namespace
{

constexpr double gravity = 10;
constexpr double startPosition = 4;
constexpr double roundingError = 1e-9; // newtons: a block in exact balance must not creep

} // namespace

void TSldModel::Reset()
{
    position_ = startPosition;
    velocity_ = 0;
    tilt_ = TargetTilt();
}

double TSldModel::TargetTilt() const
{
    return std::trunc(setAngle) * degree;
}

bool TSldModel::Raise(double radians)
{
    tilt_ = std::min(tilt_ + radians, TargetTilt());
    return tilt_ < TargetTilt();
}

//  dv/dt = a
//  ds/dt = −v
bool TSldModel::Move(double seconds)
{
    velocity_ += Acceleration() * seconds;
    position_ = std::clamp(position_ - velocity_ * seconds, 0.0, planeLength);
    return position_ > 0 && position_ < planeLength;
}

double TSldModel::Weight() const
{
    return mass * gravity;
}

// N = mg cos α
double TSldModel::NormalForce() const
{
    return Weight() * std::cos(tilt_);
}

// D = mg sin α + F
double TSldModel::DrivingForce() const
{
    return Weight() * std::sin(tilt_) + externalForce;
}

// |D| ≤ μN
bool TSldModel::IsHeldByFriction() const
{
    return std::abs(DrivingForce()) <= FrictionLimit() + roundingError;
}

// At rest it balances D; in sliding it is μN, against D.
double TSldModel::Friction() const
{
    return IsHeldByFriction() ? -DrivingForce() : -std::copysign(FrictionLimit(), DrivingForce());
}

// ma = D + F_friction
double TSldModel::Acceleration() const
{
    return (DrivingForce() + Friction()) / mass;
}
