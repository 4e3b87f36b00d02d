#pragma once

// The cabin of a lift during one ride. Metres and seconds; up is positive. It never goes faster than its
// greatest speed, and its passenger moves with it.
class TCabinMotion
{
public:
    static constexpr double gravity = 9.8;
    static constexpr double maxSpeed = 5;
    static constexpr double duration = 2; // of the ride
    static constexpr double secondsPerStep = 0.0025;

    void SetStartVelocity(double velocity) { velocity_ = startVelocity_ = velocity; }
    void SetFall(double inG) { acceleration_ = -gravity * inG; } // the acceleration downwards, in units of g
    void Restart();
    bool Step(); // false when the greatest speed has cut the acceleration short

    bool IsOver() const;
    double Time() const { return steps_ * secondsPerStep; }
    double Velocity() const { return velocity_; }
    double Acceleration() const { return acceleration_; }
    double Support() const; // the force on each kilogram of the passenger; negative from the ceiling
    bool IsWeightless() const;

    static constexpr double firstFall = 0.6;

private:
    int steps_ = 0;
    double startVelocity_ = 0;
    double velocity_ = 0;
    double acceleration_ = -gravity * firstFall;
};
