#pragma once

#include "winlib/draw/dc.h"
#include "winlib/values/vector.h"

// A photon as books draw it: a wavy line with an arrow, whose tip stands at (0, 0). Several photons fly side
// by side. `direction` has the length 1, and its y points down.

inline constexpr int waveTrainLength = 42; // pixels, with the arrow

void DrawWaveTrain(TDC& dc, TColor color, const TVector& direction, int photons = 1);
TRect WaveTrainRect(const TVector& direction, int photons = 1);
