#pragma once

#include "gliv/core/host_window.h"

class TWaveArea;

// A mode is one of these two together with the bit of a medium.
inline constexpr TMode modeRunning = 1;
inline constexpr TMode modeReady = 2;

// What both simulations have: the choice of three media, and the buttons that start and stop their waves.
// Raises an int for the wave areas: 1 stops them, 0 starts them.
class TWaveHost : public THostWindow
{
protected:
    explicit TWaveHost(int id);

    static TMode MediumMode(int index) { return index == 0 ? 4 : index == 1 ? 8 : 16; }
    void AddButtons(int runId, int initId);
    void AddChoice(int id, int firstMedium);
    void AddArea(TWaveArea* area, TMode medium);

private:
    TMode CurrentMedium() const { return GetRequestedMode() & ~(modeRunning | modeReady); }
    void SetMedium(int index) { SetMode(modeReady | MediumMode(index)); }

    void RfSetMedium(const TEvInfoBase* info);
    void RfRun(const TEvInfoBase*);
    void RfInit(const TEvInfoBase*);
};
