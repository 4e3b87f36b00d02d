#pragma once

#include "gliv/core/host_window.h"
#include "plugins/atomic/nuclei/nucleus.h"

class TTextDecoration;

// The modes of the simulation
inline constexpr TMode modeRunning = 32;
inline constexpr TMode modePaused = 64;
inline constexpr TMode modeChoosing = 128; // Z and N may be set

// "Binding energy of nuclei": two diagrams, the chosen nucleus, and its life.
class TNuMainWn : public THostWindow
{
public:
    TNuMainWn();

private:
    TBufWindow* AddWindow(int id);
    TTextDecoration* AddNameWindow();
    void AddEnergyWindow();
    void AddStabilityWindow();
    void AddPictureWindow(TTextDecoration* name);
    void AddControls();

    TNucleus nucleus_;
};
