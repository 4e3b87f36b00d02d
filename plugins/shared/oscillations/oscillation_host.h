#pragma once

#include "gliv/core/host_window.h"

// The mode of an oscillator's simulation is one of the three states together with one of the two views.
inline constexpr TMode modeRun = 2;
inline constexpr TMode modeStop = 4;   // the clock is held
inline constexpr TMode modeChoice = 8; // the clock stands at 0, and parameters can be changed
inline constexpr TMode modePendulum = 0x10;
inline constexpr TMode modeBody = 0x20;

// What the simulations of oscillators have in common: the three states, their buttons, and controls that work
// only during the choice.
class TOscillationHost : public THostWindow
{
public:
    bool IsRunning() const; // not any more once another state is asked for
    void StartChoice() { SetMode(view_ | modeChoice); }

protected:
    TOscillationHost(int id, TMode view);

    // Most controls have their place under their own number.
    struct TControlId {
        TControlId(int own) : id(own), placeId(own) {}
        TControlId(int own, int place) : id(own), placeId(place) {}
        int id;
        int placeId;
    };
    struct TBandScale {
        double min, max, step;
        int pixelsPerStep = 3;
    };
    void AddBand(TControlId band, int formatId, double value, const TBandScale& scale);
    void AddCurveSwitch(TControlId box, int textId, bool on);
    void AddButtons(TControlId run, int stopId, TControlId init); // Stop takes turns with Run

private:
    void RfRun(const TEvInfoBase*) { SetMode(view_ | modeRun); }
    void RfStop(const TEvInfoBase*) { SetMode(view_ | modeStop); }
    void RfChoice(const TEvInfoBase*) { StartChoice(); }

    TMode view_;
};
