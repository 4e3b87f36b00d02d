#pragma once

#include "gliv/core/host_window.h"

// The modes of the simulation
inline constexpr TMode modeIdle = 0x20;
inline constexpr TMode modeTransition = 0x40; // a photon is in flight

// "Quantum postulates": the atom, its levels, its spectrum, and the choice of an orbit.
class TShellatomWindow : public THostWindow
{
public:
    TShellatomWindow();

private:
    TBufWindow* AddWindow(int id);
};
