#include "plugins/molecular/brown/brownian_particle.h"

#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

#include <cmath>

static constexpr double micrometresPerPixel = 0.1;
static constexpr int fastest = 8; // of each component

TBrownianParticle::TBrownianParticle(const TPoint& startPixel)
    : start_(Fine(startPixel.x), Fine(startPixel.y)), place_(start_)
{
}

// The mirror image at the surface, with d from the particle's centre to the molecule:
//   v' = v − 2d (v·d) / d²
// It is rounded to the nearest: cut off, it would cool the gas.
void TBrownianParticle::Meet(TMolecule& molecule)
{
    const int dx = molecule.x - place_.x;
    const int dy = molecule.y - place_.y;
    const int distance2 = dx * dx + dy * dy;
    const int outwards = dx * molecule.vx + dy * molecule.vy;
    if (distance2 > Fine(radius) * Fine(radius) || outwards >= 0)
        return;
    molecule.vx -= static_cast<int>(std::lround(2.0 * outwards * dx / distance2));
    molecule.vy -= static_cast<int>(std::lround(2.0 * outwards * dy / distance2));
    molecule.x += molecule.vx;
    molecule.y += molecule.vy;
    velocity_.x = Rand() % (2 * fastest + 1) - fastest;
    velocity_.y = Rand() % (2 * fastest + 1) - fastest;
}

TVector TBrownianParticle::Displacement() const
{
    const TPoint fine = place_ - start_;
    return micrometresPerPixel / finePerPixel * AsVector(fine);
}
