#pragma once

#include "gliv/core/host_window.h"

// The bits of the simulation's mode: each lets something appear. A charge of 0 has neither sign.
inline constexpr TMode modeSingle = 1;
inline constexpr TMode modePair = 2;
inline constexpr TMode modeForceLines = 4;
inline constexpr TMode modeEquipotentials = 8;
inline constexpr TMode modeFirstMinus = 16;
inline constexpr TMode modeSecondMinus = 32;
inline constexpr TMode modeFirstPlus = 64;
inline constexpr TMode modeSecondPlus = 128;
inline constexpr TMode modeSinglePlus = 256;
inline constexpr TMode modeSingleMinus = 512;

// "The field of point charges": the picture, the probe's readings and the controls. Nothing follows the
// clock.
class TElectricHost : public THostWindow
{
public:
    TElectricHost();

private:
    void AddBands();
    void AddReading(int id, int formatId, TEvent event);
};
