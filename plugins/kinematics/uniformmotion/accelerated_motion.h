#pragma once

// A point that leaves the origin and moves along the x axis with constant acceleration. Metres and seconds.
struct TAcceleratedMotion {
    double initialVelocity = 0.5; // v₀
    double acceleration = 0.02;   // a
    double time = 0;              // t

    double Velocity() const;
    double Coordinate() const;
    double Path() const; // there and back both count
};
