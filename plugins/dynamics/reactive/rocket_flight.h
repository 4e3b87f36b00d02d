#pragma once

// A rocket that starts from rest and burns its fuel evenly, far from all gravity and without air. Seconds,
// km/s and tonnes.
struct TRocketFlight {
    static constexpr double exhaustSpeed = 3; // U, relative to the rocket
    static constexpr double dryMass = 1;      // m
    static constexpr double burnRate = 0.055; // μ, tonnes per second

    double FuelAt(double time) const;
    double MassAt(double time) const { return dryMass + FuelAt(time); }
    double SpeedAt(double time) const;

    double fuel = 0; // at the start
};
