#pragma once

#include "winlib/values/vector.h"

struct TBallInfo {
    TVector position;
    TVector velocity;
    double mass = 0;

    TVector Momentum() const { return mass * velocity; }
    double Energy() const { return mass * Dot(velocity, velocity) / 2; }
};

// A red ball flies along the x axis and hits a blue one at rest. Metres, seconds and kilograms; y points up.
// The balls are equal in size, smooth and perfectly elastic: they don't spin and lose no energy.
class TBallCollision
{
public:
    static constexpr double radius = 1;

    struct TSetup {
        double redMass = 3;
        double blueMass = 3;
        double speed = 5;             // u
        double impactParameter = 0.5; // d: how far the red ball's path lies above the blue ball's centre
    };

    TBallCollision() { Restart(); }

    void Choose(const TSetup& setup); // and restart
    void Restart();
    bool Step(double seconds); // true when the balls hit in this step

    const TSetup& Setup() const { return setup_; }
    const TBallInfo& Red() const { return red_; }
    const TBallInfo& Blue() const { return blue_; }
    bool HasCollided() const { return collided_; }
    bool IsOver() const; // a ball has left the observed region

    // Where the centres stand when the balls touch.
    TVector RedAtContact() const;
    static constexpr TVector blueAtContact{7, 0};

private:
    void Impact();

    TSetup setup_;
    TBallInfo red_;
    TBallInfo blue_;
    bool collided_ = false;
};
