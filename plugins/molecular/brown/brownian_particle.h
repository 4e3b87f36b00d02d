#pragma once

#include "plugins/shared/molecular/molecules.h"
#include "winlib/values/vector.h"

// A disc among the molecules of a flat gas, in their units. They bounce off it as off a wall at rest, and
// every hit gives it a new random velocity, whatever that of the molecule was.
class TBrownianParticle
{
public:
    static constexpr int radius = 8; // pixels

    TBrownianParticle() = default;
    explicit TBrownianParticle(const TPoint& startPixel);

    void Meet(TMolecule& molecule); // after the molecule's move
    void Step() { place_ += velocity_; }

    TPoint Pixel() const { return {place_.x / finePerPixel, place_.y / finePerPixel}; }
    TVector Displacement() const; // from the start, in micrometres; y downwards

private:
    TPoint start_;
    TPoint place_;
    TPoint velocity_;
};
