#pragma once

#include "winlib/values/vector.h"

// A point on a circle around the origin, which a force may push along the tangent. Metres, seconds and
// radians; x points right, y up, angles count counter-clockwise.
class TCircularMotion
{
public:
    enum TForce { counterClockwise, clockwise, noForce };

    static constexpr double radius = 1;
    static constexpr double maxAngularSpeed = 0.3;

    void Restart() { *this = {}; }

    // A force that would exceed the greatest angular speed within the next `seconds` is refused: false.
    bool Push(TForce force, double seconds);

    // Ends a force that would exceed the greatest angular speed: false.
    bool Step(double seconds);

    bool HasForce() const { return angularAcceleration_ != 0; }
    TVector Position() const;
    TVector Velocity() const;
    TVector NormalAcceleration() const;
    TVector TangentialAcceleration() const;
    double TangentialValue() const; // positive counter-clockwise

private:
    TVector Outwards() const; // unit vectors
    TVector AlongTangent() const;

    double angle_ = 0;               // φ
    double angularSpeed_ = 0.1;      // ω
    double angularAcceleration_ = 0; // ε
};
