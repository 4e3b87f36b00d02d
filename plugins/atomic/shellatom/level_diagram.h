#pragma once

#include "gliv/core/arrows.h"
#include "plugins/atomic/shellatom/planetary_atom.h"

// The levels, the present one bright, and arrows for the last six transitions from left to right.
class TBrLevelDiagram : public TEmptyObj
{
public:
    explicit TBrLevelDiagram(TObj* parent);

    void RfLevelChanged(const TEvInfoBase* info); // int
    void RfClear(const TEvInfoBase*);

private:
    void Update();

    std::vector<int> visited_{0}; // levels; the last is the present one
    std::array<TLineDecoration*, TPlanetaryAtom::levelCount> lines_;
    std::array<TThickArrow*, 6> arrows_;
};
