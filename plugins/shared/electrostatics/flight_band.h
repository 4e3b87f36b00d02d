#pragma once

#include "gliv/core/events.h"

class TObjWindow;

// A band that is set before a flight and gray during it. Its least, greatest and first value and its step
// stand in the resources under the four numbers after its format. It shows value · 10^factorOrder.
void AddFlightBand(TObjWindow* parent, int id, int formatId, int boxWidth, int factorOrder,
                   TMode flightModes);
