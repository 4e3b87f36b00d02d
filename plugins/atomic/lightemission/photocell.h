#pragma once

#include "winlib/values/geometry.h"
#include "winlib/values/vector.h"

#include <vector>

// A vacuum photocell in light of one colour. The voltage at which the current ends is true; the shape of the
// curve and the size of the current are a convention.
struct TPhotocell {
    static constexpr double workFunction = 1.995; // eV
    static constexpr double maxVoltage = 3;

    int wavelength = 540; // nm
    double power = 0.5;   // mW
    double voltage = 1.5; // V, of the anode against the cathode

    double PhotonEnergy() const;          // eV
    double KineticEnergy() const;         // of the fastest electrons; none leave unless it is positive
    double CurrentAt(double volts) const; // mA
    double Current() const { return CurrentAt(voltage); }
};

struct TPEElectron {
    TVector position;
    TVector velocity;
    TPoint Pixel() const;
};

// Some of the electrons, as an illustration, in pixels and steps. The cathode is the right side of their
// space, the anode the left one.
class TElectronFlow
{
public:
    explicit TElectronFlow(const TRect& space) : space_(space) {}
    void Step(const TPhotocell& cell);
    const std::vector<TPEElectron>& Electrons() const { return electrons_; }

private:
    void Emit(double greatestEnergy);

    TRect space_;
    std::vector<TPEElectron> electrons_;
};
