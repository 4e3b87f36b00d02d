#include "plugins/molecular/membrane/divided_vessel.h"

#include "winlib/values/numbers.h"

bool TDividedVessel::Contains(const TPoint& p) const
{
    return TRect(0, 0, size_.cx - 1, size_.cy - 1).Contains(p);
}

void TDividedVessel::Reflect(TMolecule& molecule) const
{
    ReflectAtMembrane(molecule);
    BounceBetween(molecule.x, molecule.vx, nearWall, FarWall(size_.cx - 1));
    BounceBetween(molecule.y, molecule.vy, nearWall, FarWall(size_.cy - 1));
}

void TDividedVessel::ReflectAtMembrane(TMolecule& m) const
{
    const bool missesPore = Rand() % 2;
    const int membrane = Fine(size_.cx / 2);
    if (m.kind == permeableKind) {
        const int from = m.x - m.vx;
        const bool hasCrossed = (m.x <= membrane && membrane < from) || (from < membrane && membrane <= m.x);
        if (hasCrossed && missesPore) {
            m.x = 2 * membrane - m.x;
            m.vx = -m.vx;
        }
    } else if (m.kind == redKind ? m.x >= membrane : m.x <= membrane) {
        m.x = membrane + (m.kind == redKind ? -2 : 2);
        m.vx = -m.vx;
    }
}
