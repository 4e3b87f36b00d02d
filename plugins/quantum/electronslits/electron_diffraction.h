#pragma once

#include "plugins/shared/quantum/hit_table.h"

// Electrons of one speed behind a grating of narrow slits. Wavelength and grating are measured in 10⁻¹⁰ m,
// the speed in 10⁷ m/s, the way to the screen and places on it in centimetres. Angles count as small,
// sin θ = X/L, and the electrons as slow beside light.
struct TElectronDiffraction {
    static constexpr double slitWidth = 0.35; // a
    static constexpr double beamWidth = 12.5;
    static constexpr double screenEdge = 10; // from the middle

    double period = 0;   // d
    double speed = 0;    // v
    double distance = 0; // L

    double Wavelength() const;
    int SlitCount() const; // whole periods in the beam

    // In units that keep the highest maximum below 10.
    double Intensity(double x) const;
    double Envelope(double x) const; // the pattern of one slit, through the principal maxima

    THitTable Hits(double rowsPerCentimetre) const;

private:
    double PhasePerLength(double x) const;
    double Pattern(double x) const;
    double Evenness() const;
};
