#pragma once

#include "plugins/shared/molecular/molecules.h"

// A piston that goes down until the volume is halved, and up again. Pixels from the vessel's top, and steps.
class TPistonStroke
{
public:
    static constexpr int thickness = 12;

    enum TPlace { onTheWay, turnedAtBottom, backAtTop };
    TPlace Step();

    int Top() const { return static_cast<int>(top_); }
    int Face() const { return Top() + thickness; }
    double VolumeOf(double fullVolume) const;
    void Reflect(TMolecule& molecule, bool isMoving) const;

private:
    static constexpr double highest = 30;
    static constexpr double lowest = 100;

    double top_ = highest;
    double speed_ = 0.5; // downwards
};
