#pragma once

#include "plugins/shared/molecular/molecules.h"

// Two vessels side by side, and a tube between them at half their height. Pixels, which are millimetres, from
// the top left corner. Molecules keep clear of the frames that are drawn around all three.
class TJoinedVessels
{
public:
    static constexpr double narrowestTube = 10;
    static constexpr double firstTube = 30;

    explicit TJoinedVessels(const TSize& size);
    void SetTubeWidth(double width);
    double TubeWidthThrough(int y) const; // of the tube whose ceiling or floor lies there
    const TRect& Tube() const { return tube_; }

    bool Contains(const TPoint& p) const;
    void Reflect(TMolecule& molecule) const; // after its move

private:
    void ReflectAtTube(TMolecule& molecule) const;

    TSize size_;
    TRect tube_;
};
