#include "plugins/molecular/kinetic/mirror_walls.h"

#include "winlib/values/numbers.h"

#include <cmath>

//   v ~ √T      640 m/s at 200 K
int FineSpeedAt(double kelvins)
{
    return RoundInt(64 * std::sqrt(kelvins / firstTemperature));
}

// Along one axis. Answers the pixel of the wall that was crossed, the first or the last one.
static std::optional<int> Mirror(int& place, int& velocity, int pixels)
{
    if (place >= 0 && place < Fine(pixels))
        return {};
    const int wall = place < 0 ? 0 : pixels - 1;
    place = 2 * Fine(wall) - place;
    velocity = -velocity;
    return wall;
}

// A hit lies where the straight way has crossed the wall x = X:
//   Y = y − (x − X) vy / vx
TWallHits MirrorAtWalls(TMolecule& molecule, const TSize& box)
{
    const TMolecule m = molecule;
    TWallHits hits;
    if (const auto x = Mirror(molecule.x, molecule.vx, box.cx))
        hits.side = TPoint(*x, (m.y - (m.x - Fine(*x)) * m.vy / m.vx) / finePerPixel);
    if (const auto y = Mirror(molecule.y, molecule.vy, box.cy))
        hits.floorOrCeiling = TPoint((m.x - (m.y - Fine(*y)) * m.vx / m.vy) / finePerPixel, *y);
    return hits;
}
