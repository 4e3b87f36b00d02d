#pragma once

#include "gliv/core/host_window.h"

class TBoatArea;
class TFloatingBand;

// The modes of the simulation
inline constexpr TMode modeInit = 1;  // the boat waits on the near bank
inline constexpr TMode modeRun = 2;   // it crosses
inline constexpr TMode modePause = 4; // stopped on the way

inline constexpr int farthestStart = 160; // metres, to either side

// "Relative motion": the river, bands, buttons and values. What is dragged in the field goes through the
// bands.
class TBoatHost : public THostWindow
{
public:
    TBoatHost();

private:
    TFloatingBand* AddBand(int id, int formatId, double value, double min, double max, double step);

    // A TPoint each
    void RfBoatHandle(const TEvInfoBase* info);
    void RfRiverHandle(const TEvInfoBase* info);
    void RfStartClick(const TEvInfoBase* info);

    TBoatArea* field_;
    TFloatingBand* boatSpeed_;
    TFloatingBand* current_;
    TFloatingBand* heading_;
    TFloatingBand* start_;
};
