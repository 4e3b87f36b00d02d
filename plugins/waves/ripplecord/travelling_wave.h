#pragma once

// A source that swings, and the wave that runs from it to the right; metres and seconds. The medium repeats
// the displacement of the source a little later: no damping, no dispersion, no reflection.
struct TTravellingWave {
    enum TShape { harmonic, pulse };

    TShape shape = harmonic;
    double amplitude = 0.4;
    double frequency = 1;
    double speed = 4;

    double Displacement(double seconds) const;              // of the source, since its start
    double Wavelength() const { return speed / frequency; } // λ = v / f

private:
    double Oscillation(double seconds) const;
};

// From what pulls a medium back (tension, Young's or bulk modulus) and its density.
double WaveSpeed(double elasticity, double density);
