#pragma once

#include <complex>

// The stationary state of a particle that comes from the left and meets a rectangular barrier between x = 0
// and x = L. Energies are in MeV, lengths in 10⁻¹² cm. The particle is a model one, of 0.37 proton masses.
struct TTunnelling {
    using TComplex = std::complex<double>;

    double energy = 10; // E > 0
    double height = 0;  // U₀; a negative one makes a well
    double width = 2;   // L

    TComplex Psi(double x) const; // the incident wave has the amplitude 1
    double Transmission() const;  // T
    TComplex Reflected() const;   // r

private:
    struct TState {
        TComplex psi;
        TComplex slope; // dψ/dx
    };
    double WaveNumber() const;
    TState Inside(double x) const;
    TComplex Transmitted() const;
};
