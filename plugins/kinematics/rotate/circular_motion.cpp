#include "plugins/kinematics/rotate/circular_motion.h"

#include "winlib/values/angles.h"
#include "winlib/values/vector.h"

bool TCircularMotion::Push(TForce force, double seconds)
{
    constexpr double pushed = 0.02; // rad/s²
    const double acceleration = force == counterClockwise ? pushed : force == clockwise ? -pushed : 0;
    if (force != noForce && std::abs(angularSpeed_ + acceleration * seconds) >= maxAngularSpeed)
        return false;
    angularAcceleration_ = acceleration;
    return true;
}

// dω/dt = ε
// dφ/dt = ω
bool TCircularMotion::Step(double seconds)
{
    const double faster = angularSpeed_ + angularAcceleration_ * seconds;
    const bool isAllowed = std::abs(faster) <= maxAngularSpeed;
    if (isAllowed)
        angularSpeed_ = faster;
    else
        angularAcceleration_ = 0;
    angle_ = std::fmod(angle_ + angularSpeed_ * seconds, fullTurn);
    return isAllowed;
}

// r = R (cos φ, sin φ)
TVector TCircularMotion::Position() const
{
    return radius * Outwards();
}

// v = ω R (−sin φ, cos φ)
TVector TCircularMotion::Velocity() const
{
    return angularSpeed_ * radius * AlongTangent();
}

// a_n = ω² R, towards the centre
TVector TCircularMotion::NormalAcceleration() const
{
    return -angularSpeed_ * angularSpeed_ * radius * Outwards();
}

// a_τ = ε R
double TCircularMotion::TangentialValue() const
{
    return angularAcceleration_ * radius;
}

TVector TCircularMotion::TangentialAcceleration() const
{
    return TangentialValue() * AlongTangent();
}

TVector TCircularMotion::Outwards() const
{
    return Towards(angle_);
}

TVector TCircularMotion::AlongTangent() const
{
    return Across(Towards(angle_));
}
