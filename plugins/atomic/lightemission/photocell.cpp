#include "plugins/atomic/lightemission/photocell.h"

#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

static constexpr size_t mostElectrons = 20;
static constexpr double speedAtOneVolt = 10; // pixels a step

// hν = hc/λ
double TPhotocell::PhotonEnergy() const
{
    constexpr double h = 6.63e-34, c = 3e8, e = 1.6e-19;
    return h * c / (wavelength * 1e-9) / e;
}

// hν = A + mv²/2
double TPhotocell::KineticEnergy() const
{
    return PhotonEnergy() - workFunction;
}

// The current begins at the stopping voltage and saturates at 1 mA for each mW:
//   I = P·(1 − exp(−x²/2))      x = U + E_k/e, in volts
double TPhotocell::CurrentAt(double volts) const
{
    const double x = volts + KineticEnergy();
    return KineticEnergy() > 0 && x > 0 ? power * (1 - std::exp(-x * x / 2)) : 0;
}

TPoint TPEElectron::Pixel() const
{
    return RoundPoint(position);
}

// No electron is without speed: at U = 0 it would stay for ever.
void TElectronFlow::Emit(double greatestEnergy)
{
    const double y = space_.top + Rand() % space_.Height();
    const double speed = speedAtOneVolt * std::sqrt(greatestEnergy) * (1 + Rand() % 256) / 256;
    electrons_.push_back({{space_.right - 1.0, y}, {-speed, (Rand() % 7 - 3) / 3.0}});
}

// The field is uniform: across the whole gap d an electron gains eU.
//   a = v₁²·U/2d      v₁ is the speed at 1 eV
void TElectronFlow::Step(const TPhotocell& cell)
{
    if (Rand() % 256 / 255.0 < cell.power && cell.KineticEnergy() > 0 && electrons_.size() < mostElectrons)
        Emit(cell.KineticEnergy());
    const TVector acceleration{-speedAtOneVolt * speedAtOneVolt * cell.voltage / (2 * space_.Width()), 0};
    for (TPEElectron& electron : electrons_) {
        electron.position += electron.velocity + acceleration / 2;
        electron.velocity += acceleration;
    }
    std::erase_if(electrons_,
                  [this](const TPEElectron& electron) { return !space_.Contains(electron.Pixel()); });
}
