#pragma once

#include "gliv/core/host_window.h"

class TPistonVessel;

// The modes of a compression. "Two phase" ones have liquid under the vapour.
inline constexpr TMode modeStopped = 1; // the molecules move on
inline constexpr TMode modeSetup = 2;   // the temperature is chosen
inline constexpr TMode modeCompress = 4;
inline constexpr TMode modeCompressTwoPhase = 8;
inline constexpr TMode modeStoppedTwoPhase = 16;
inline constexpr TMode modeExpand = 32;
inline constexpr TMode modeExpandTwoPhase = 64;
inline constexpr TMode modePause = 128; // at the bottom
inline constexpr TMode modePauseTwoPhase = 256;

inline constexpr TMode modesStopped = modeStopped | modeStoppedTwoPhase;
inline constexpr TMode modesCompress = modeCompress | modeCompressTwoPhase;
inline constexpr TMode modesExpand = modeExpand | modeExpandTwoPhase;
inline constexpr TMode modesPause = modePause | modePauseTwoPhase;
inline constexpr TMode modesTwoPhase =
    modeCompressTwoPhase | modeStoppedTwoPhase | modeExpandTwoPhase | modePauseTwoPhase;

// The number of a part of the compression to which the object belongs; see compression_ids.h.
inline int IdOfPart(const TObj* object, int offset)
{
    return object->GetHost()->GetId() + offset;
}

// A substance is compressed at one temperature and expands again. The derived host makes gas window, graph
// and value box; this one adds the controls and the energy chart. Its own events tell that all starts anew.
class TCompressionHost : public THostWindow
{
public:
    void ChangeAppearance() override;

protected:
    explicit TCompressionHost(int id);

    struct TThermometerKind {
        double min, max, step; // kelvins
        TEvent heeded;         // its events that change the substance
    };
    void AddControls(TPistonVessel* vessel, const TThermometerKind& thermometer);

private:
    void RfSetTemperature(const TEvInfoBase* info);
    void RfRun(const TEvInfoBase*) { SetMode(resumeMode_); }
    void RfChoose(const TEvInfoBase*);
    void RfStop(const TEvInfoBase*);

    TPistonVessel* vessel_ = nullptr;
    TMode resumeMode_ = modeCompress;
};
