#pragma once

#include "plugins/shared/molecular/molecules.h"

// A vessel with an upright membrane in its middle, which lets every second molecule of one kind through, by
// chance and in both directions, and none of the other. Pixels from the top left corner.
class TDividedVessel
{
public:
    explicit TDividedVessel(const TSize& size) : size_(size) {}
    bool Contains(const TPoint& p) const;    // with room for a molecule's square
    void Reflect(TMolecule& molecule) const; // after its move

    int permeableKind = redKind;

private:
    void ReflectAtMembrane(TMolecule& molecule) const;

    TSize size_;
};
