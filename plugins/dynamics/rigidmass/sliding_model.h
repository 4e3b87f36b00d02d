#pragma once

// A block on a plane that turns about its lower end. Metres, seconds, kilograms and newtons. The position
// counts up the plane from that end; velocity, acceleration and forces count down the plane.
//
// g is 10 m/s², and one coefficient holds for rest and for sliding. The block always starts from rest, so
// friction always opposes the driving force.
class TSldModel
{
public:
    static constexpr double planeLength = 5;

    TSldModel() { Reset(); }

    void Reset(); // the block rests at its start, the plane stands at the set angle
    void LayFlat() { tilt_ = 0; }
    bool Raise(double radians); // false when the plane has reached the set angle
    bool Move(double seconds);  // false when the block has reached an end of the plane

    double Tilt() const { return tilt_; } // radians
    double Position() const { return position_; }
    double Velocity() const { return velocity_; }

    double Weight() const;
    double NormalForce() const;
    double FrictionLimit() const { return frictionCoefficient * NormalForce(); }
    double Friction() const;
    double Acceleration() const; // that a free block has
    bool IsHeldByFriction() const;

    double setAngle = 20; // degrees; the whole ones count
    double frictionCoefficient = 0.7;
    double externalForce = 0;
    double mass = 2;

private:
    double TargetTilt() const;
    double DrivingForce() const;

    double tilt_ = 0;
    double position_ = 0;
    double velocity_ = 0;
};
