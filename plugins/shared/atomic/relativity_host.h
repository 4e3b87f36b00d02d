#pragma once

#include "gliv/core/host_window.h"
#include "gliv/core/property_objects.h"

// What the experiments on relativity have in common: a black window with a frame at rest and a moving one, a
// band for γ, and three buttons.

inline constexpr TMode modeRunning = 0x10;
inline constexpr TMode modeStopped = 0x20;  // the picture stays
inline constexpr TMode modeChoosing = 0x40; // γ may be chosen; the frames show a summary

inline constexpr double firstGamma = 1.41;

// The numbers of objects and texts, counted from the simulation's.
enum TRelativityId {
    ridWindow = 1,
    ridFrameAtRest = 2,
    ridMovingFrame = 3,
    ridGamma = 10,
    ridGammaFormat = 11,
    ridRun = 14,
    ridStop = 15,
    ridChoose = 16,
    ridDialFormat = 17,
    ridAreaAtRest = 22,
    ridMovingArea = 23,
    ridClocksInitially = 24, // the switches of the single clocks follow it
};

// Holds the switches by which clocks are hidden, and the dotted border between the frames.
class TRelativityWindow : public TBufWindow
{
public:
    TRelativityWindow(THostWindow* host, int clockCount, const TPoint& borderBegin, const TPoint& borderEnd);
    bool ShowsClock(int switchId) const;
    bool ShowsClockInitially(int switchId) const; // in the summary

private:
    std::vector<std::unique_ptr<TAutoObjBase>> switches_;
};

class TRelativityHost : public THostWindow
{
protected:
    explicit TRelativityHost(int id);
    void AddControls(TRelativityWindow* window, int gammaBoxWidth);

private:
    void RfRun(const TEvInfoBase*) { SetMode(modeRunning); }
    void RfStop(const TEvInfoBase*) { SetMode(modeStopped); }
    void RfChoose(const TEvInfoBase*);

    TRelativityWindow* window_ = nullptr;
};
