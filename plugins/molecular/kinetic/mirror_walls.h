#pragma once

#include "plugins/shared/molecular/molecules.h"

#include <optional>

inline constexpr double firstTemperature = 200; // kelvins
inline constexpr int metresPerFineSpeed = 10;   // m/s for one fine unit per step

// The molecules' root mean square speed, in fine units per step.
int FineSpeedAt(double kelvins);

// The pixels where a molecule has met the walls in one step: two in a corner.
struct TWallHits {
    std::optional<TPoint> side;
    std::optional<TPoint> floorOrCeiling;
};

// After its move, a molecule beyond a wall of the box goes on as its mirror image.
TWallHits MirrorAtWalls(TMolecule& molecule, const TSize& box);
