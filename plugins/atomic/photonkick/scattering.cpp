#include "plugins/atomic/photonkick/scattering.h"

#include "winlib/values/angles.h"
#include "winlib/values/vector.h"

double TScattering::Angle() const
{
    return degrees * degree;
}

// λ′ = λ + (h/mc)·(1 − cos θ)
double TScattering::ScatteredWavelength() const
{
    constexpr double electronWavelength = 0.002426; // h/mc
    return wavelength + electronWavelength * (1 - std::cos(Angle()));
}

TVector TScattering::ScatteredMomentum() const
{
    return Towards(Angle()) / ScatteredWavelength();
}

// p = p′ + p_e
TVector TScattering::ElectronMomentum() const
{
    return IncidentMomentum() - ScatteredMomentum();
}

double TScattering::ElectronMomentumSi() const
{
    constexpr double h = 0.006625; // 10⁻²² kg·m/s · nm
    return h * ElectronMomentum().Length();
}

// E = hc/λ − hc/λ′
double TScattering::RecoilEnergy() const
{
    constexpr double hc = 1.2394; // keV · nm
    return hc * (1 / wavelength - 1 / ScatteredWavelength());
}

// The harder the kick, the more electrons count as free:
//   unshifted : shifted = 0.4 · 2^(2·lg E + 1) / E      E in keV
double TScattering::ScatteredIntensity(double atWavelength) const
{
    constexpr double sharpness = 3e6; // 1/nm²
    const auto line = [&](double middle) {
        return std::exp(-sharpness * std::pow(atWavelength - middle, 2));
    };
    const double energy = RecoilEnergy();
    const double shifted = energy > 0 ? 1 / (0.4 * std::exp2(2 * std::log10(energy) + 1) / energy + 1) : 0;
    return (1 - shifted) * line(wavelength) + shifted * line(ScatteredWavelength());
}
