#pragma once

#include "gliv/core/vector.h"

// A point on a circle around the origin, which a force may push along the tangent. Metres, seconds and
// radians; x points right, y up, angles count counter-clockwise.
class TCircularMotion
{
public:
    enum TForce { counterClockwise, clockwise, noForce };

    static constexpr double radius = 1;
    static constexpr double maxAngularSpeed = 0.3; // rad/s

    void Restart() { *this = {}; }

    // A force that would exceed the greatest angular speed within the next `seconds` is refused: false.
    bool Push(TForce force, double seconds);

    // Ends a force that would exceed the greatest angular speed: false.
    bool Step(double seconds);

    TVector Position() const;
    TVector Velocity() const;
    double Speed() const;

    // Towards the centre, and along the tangent: positive counter-clockwise.
    double NormalAcceleration() const;
    double TangentialAcceleration() const;

    // Unit vectors
    TVector ToCentre() const;
    TVector AlongTangent() const; // counter-clockwise

private:
    double angle_ = 0;               // φ, rad
    double angularSpeed_ = 0.1;      // ω, rad/s
    double angularAcceleration_ = 0; // ε, rad/s²
};
