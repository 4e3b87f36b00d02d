#pragma once

#include "gliv/controls/output_box.h"

class TCartPair;

// Velocity, mass, momentum and energy of each cart, and the change of the total energy.
class TCartValues : public TOutputBox
{
public:
    TCartValues(TObjWindow* parent, const TCartPair& pair);
    void DrawOutputText(TDC& dc) const override;

private:
    const TCartPair& pair_;
};
