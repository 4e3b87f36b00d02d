#pragma once

#include "winlib/values/vector.h"

// A photon that flies along x is scattered by a free electron at rest; y points up. Wavelengths are in
// nanometres, and momenta in units of h per nanometre.
struct TScattering {
    double wavelength = 0.07;
    double degrees = 110; // θ

    double Angle() const; // in radians
    double ScatteredWavelength() const;

    TVector IncidentMomentum() const { return {1 / wavelength, 0}; }
    TVector ScatteredMomentum() const;
    TVector ElectronMomentum() const;
    double ElectronMomentumSi() const; // in 10⁻²² kg·m/s
    double RecoilEnergy() const;       // keV

    // Of what a target scatters by the angle, 0 to 1: a shifted line, and an unshifted one from bound
    // electrons. Their widths and shares are a convention.
    double ScatteredIntensity(double atWavelength) const;
};
