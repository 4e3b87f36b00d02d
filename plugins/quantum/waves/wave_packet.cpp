#include "plugins/quantum/waves/wave_packet.h"

#include <cmath>
#include <numbers>

// exp(−2u²/σ²), three σ wide: about a hundredth is left at its feet.
static double Bell(double offset, double width)
{
    const double u = 3 * offset / width;
    return std::exp(-2 * u * u);
}

// Δx Δp = h,  Δp = h Δλ / λ²
double TWavePacket::Length() const
{
    return wavelength * wavelength / spread;
}

// The area under it is always the same.
double TWavePacket::Spectrum(double lambda) const
{
    return leastSpread / spread * Bell(lambda - wavelength, spread);
}

double TWavePacket::Envelope(double x) const
{
    return Bell(x, Length());
}

double TWavePacket::Psi(double x) const
{
    return Envelope(x) * std::cos(2 * std::numbers::pi * x / wavelength);
}
