#pragma once

#include "gliv_ext/gliv_td/gas.h"

using TMolecule = TGasBase::TMolecule;

inline constexpr double gasConstant = 8.31;  // R, J/(mol·K)
inline constexpr unsigned collisionCell = 4; // pixels

// TMolecule::kind where two gases mix
inline constexpr int redKind = 1;   // at home on the left
inline constexpr int greenKind = 2; // on the right

constexpr int Fine(int pixels)
{
    return pixels * finePerPixel;
}

// A wall across one axis, in fine units: a molecule that reaches `at` is put to `back` and reversed.
struct TBouncingWall {
    int at;
    int back;
};

inline constexpr TBouncingWall nearWall{0, 1};

constexpr TBouncingWall FarWall(int pixel)
{
    return {Fine(pixel), Fine(pixel - 1)};
}

inline void BounceBetween(int& place, int& velocity, const TBouncingWall& low, const TBouncingWall& high)
{
    if (place > low.at && place < high.at)
        return;
    place = place <= low.at ? low.back : high.back;
    velocity = -velocity;
}

// As most gases draw a molecule.
inline TRect SquareOf(const TMolecule& molecule)
{
    return {molecule.Pixel(), TSize(2, 2)};
}
