#pragma once

#include "winlib/draw/dc.h"

class TObj;
class TThickArrow;

inline constexpr TRect chargeDisc{-5, -5, 6, 6};

// Around the context's origin: red for a positive charge, blue for a negative one.
void DrawChargeDisc(TDC& dc, double charge, TColor neutral);

// For the force on a charge. It has no length yet.
TThickArrow* AddForceArrow(TObj* parent);
