#pragma once

// A packet of de Broglie waves, in nanometres. Spectrum and envelope are bells whose widths are counted from
// foot to foot. The packet is a sketch of the uncertainty relation, not the transform of the spectrum.
struct TWavePacket {
    static constexpr double leastSpread = 0.0006;

    double wavelength = 0.007; // λ, the middle of the spectrum
    double spread = 0.001;     // Δλ, its width

    double Length() const;                // Δx
    double Spectrum(double lambda) const; // reaches 1 at the least spread
    double Envelope(double x) const;
    double Psi(double x) const;
};
