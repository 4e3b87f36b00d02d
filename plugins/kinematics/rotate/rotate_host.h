#pragma once

#include "gliv/core/host_window.h"

// The modes of the simulation
inline constexpr TMode modeRun = 2;     // the point moves
inline constexpr TMode modeStop = 4;    // everything stands at the start
inline constexpr TMode modeVectors = 8; // stopped on the way, to look at the vectors

// "Motion on a circle": picture, graphs, values and controls.
class TRotateHostWindow : public THostWindow
{
public:
    TRotateHostWindow();

private:
    void AddGraphSwitch(int id, int textId, bool on);
    void RfRun(const TEvInfoBase*) { SetMode(modeRun); }
    void RfInit(const TEvInfoBase*) { SetMode(modeStop); }
    void RfShowVectors(const TEvInfoBase*) { SetMode(modeVectors); }
};
