#pragma once

#include "winlib/values/vector.h"

struct TFlightState {
    TVector place;
    TVector velocity;
    double time = 0;
};

// A point thrown from above the origin, in uniform gravity and without air. Metres and seconds; x runs along
// the ground, y up.
struct TShot {
    static constexpr double gravity = 9.81;
    static constexpr double maxSpeed = 25;
    static constexpr double maxHeight = 60;

    double speed = maxSpeed; // V₀
    int angle = 45;          // α, degrees above the horizontal
    double height = 0;       // H

    TFlightState Start() const { return At(0); }
    TFlightState At(double seconds) const; // goes on below the ground
    TFlightState Landing() const;
};
