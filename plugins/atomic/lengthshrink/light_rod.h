#pragma once

#include "plugins/shared/atomic/light_clock.h"

// A light clock that lies along its motion: the source at the rod's rear end, the mirror at its front.
// Places are in metres on the ground, from where the flash was sent; `progress` is the clock's.
class TLightRod
{
public:
    static constexpr double restLength = 1000;
    static constexpr double properPeriod = 2 * restLength / 300; // microseconds: light makes 300 m in one

    explicit TLightRod(const TLightClock& clock) : clock_(clock) {}

    double Length() const;
    double SourceAt(double progress) const;
    double FlashAt(double progress) const;
    double ReflectionProgress() const;
    double MirrorClockLag() const; // behind the clock at the source, in microseconds

private:
    double LightWay() const; // in a period

    const TLightClock& clock_;
};
