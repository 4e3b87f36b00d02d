#include "plugins/wave_optics/grating/grating.h"

#include "plugins/shared/wave_optics/amplitudes.h"
#include "winlib/values/numbers.h"

#include <algorithm>
#include <numbers>

static constexpr double focalLength = 50; // cm
static constexpr double nanometre = 1e-4; // in the grating's unit

void TGrating::SetPeriod(double period)
{
    period_ = std::clamp(period, minPeriod, maxPeriod);
    Choose(order_);
}

void TGrating::ChooseNearest(double place)
{
    Choose(RoundInt(place / MaximumAt(1)));
}

void TGrating::Choose(int order)
{
    order_ = std::abs(order) <= RoundInt(period_ / slitWidth) ? order : 1;
}

// d sin θ = mλ,  Y = F sin θ
double TGrating::MaximumAt(int order) const
{
    return order * focalLength * wavelength * nanometre / period_;
}

// u = πb sin θ / λ
double TGrating::Envelope(double place) const
{
    return SlitIntensity(std::numbers::pi * slitWidth * place / focalLength / (wavelength * nanometre));
}
