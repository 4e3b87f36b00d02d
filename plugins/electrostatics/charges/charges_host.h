#pragma once

#include "gliv/core/host_window.h"
#include "plugins/electrostatics/charges/three_charges.h"

// "Interaction of charges": the picture, a band for each charge, and the values. Nothing follows the clock.
class TChargesHostWindow : public THostWindow
{
public:
    TChargesHostWindow();

private:
    void AddBand(int id, double charge);

    TThreeCharges model_;
};
