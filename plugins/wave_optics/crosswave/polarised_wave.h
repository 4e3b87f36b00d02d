#pragma once

#include "winlib/values/vector.h"

// A plane wave of light as the sum of a horizontal oscillation (x) and a vertical one (y). It runs along the
// z axis towards the origin. Fields count in vertical amplitudes, phases in radians. Time is slowed down, and
// the period is the same for all wavelengths.
class TPolarisedWave
{
public:
    void Step();                                         // unless frozen
    bool HasEndedPeriod() const { return endedPeriod_; } // by the last step

    // `phase` is kz: 0 at the origin.
    TVector Field(double phase) const { return FieldAtFullPhase(phase + timePhase_); }
    TVector FieldAtFullPhase(double phase) const; // kz + ωt

    int wavelength = 540;       // nm
    double ratio = 1;           // of the horizontal amplitude to the vertical one
    double phaseDifference = 0; // by which the horizontal oscillation is ahead
    bool frozen = false;

private:
    double timePhase_ = 0; // ωt, within one period
    bool endedPeriod_ = false;
};
