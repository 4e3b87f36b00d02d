#pragma once

#include "gliv/core/mouse_regions.h"
#include "plugins/waves/beats/wave_plots.h"

class TBeats;

// A wave was dragged; the value is its frequency in kilohertz.
inline constexpr TEvent evWave1Changed = 16;
inline constexpr TEvent evWave2Changed = 32;

// Each wave as a stick over its frequency, as high as its amplitude, with a handle at the end.
class TAmplView : public TDualAxes
{
public:
    TAmplView(TBeats* host, TSimData& model);

private:
    TPoint PlaceOf(const TTone& tone) const;
    TTone ToneAt(const TPoint& place) const;

    void RfTakeHandle(const TEvInfoBase* info);
    void RfSyncHandles(const TEvInfoBase*);

    TBeats& beats_;
    TSimData& model_;
    const TIntRange frequencies_;
    TInRectDH* handles_[TSimData::waveCount];
};
