#pragma once

// A body on a spring, with friction that grows with its speed. The spring's other end stands still or is
// driven to and fro. The body is let go from rest at t = 0. Metres, seconds and kilograms.
//
// The motion is known in closed form, so no error adds up. The friction must be weak enough to let the body
// swing, b² < 4km, and a driven body needs some.
struct TLinearOscillator {
    struct TState {
        double displacement;
        double velocity;
    };
    TState StateAt(double seconds) const;
    TState State() const { return StateAt(time); }

    double DampedFrequency() const; // of free oscillations, rad/s
    double Period() const;          // likewise
    double DecayTime() const;       // their amplitude falls e times; infinite without friction
    double SteadyAmplitude(double frequency) const; // which a drive of this frequency leads to

    double DriveOffset() const;
    double SpringForce() const;
    double PotentialEnergy() const;
    double KineticEnergy() const;
    double ShownDisplacement() const { return State().displacement * unitsPerMetre; }

    double mass = 0.5;         // m
    double rigidity = 5;       // k, N/m
    double friction = 0;       // b, kg/s
    double start = 0;          // x(0)
    double driveAmplitude = 0; // a
    double driveFrequency = 0; // ω, rad/s
    double time = 0;
    double unitsPerMetre = 100; // students read the displacement in centimetres, or as an angle
};
