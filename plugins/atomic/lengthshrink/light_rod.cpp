#include "plugins/atomic/lengthshrink/light_rod.h"

#include <cmath>

// l = l₀/γ
double TLightRod::Length() const
{
    return restLength / clock_.Gamma();
}

// cΔt = 2γl₀
double TLightRod::LightWay() const
{
    return 2 * clock_.Gamma() * restLength;
}

// x = βct
double TLightRod::SourceAt(double progress) const
{
    return clock_.Beta() * LightWay() * progress;
}

// The light catches up with the mirror after
//   t₁ = l/(c − v) = Δt·(1 + β)/2
double TLightRod::ReflectionProgress() const
{
    return (1 + clock_.Beta()) / 2;
}

// x = c·(t₁ − |t − t₁|)
double TLightRod::FlashAt(double progress) const
{
    return LightWay() * (ReflectionProgress() - std::abs(progress - ReflectionProgress()));
}

// Clocks that agree on the rod differ for the ground by
//   vl₀/c² = β·Δt₀/2
double TLightRod::MirrorClockLag() const
{
    return clock_.Beta() * properPeriod / 2;
}
