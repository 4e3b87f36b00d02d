#pragma once

#include "plugins/shared/graphs/graph_box.h"

struct TRocketFlight;

// The rocket's speed over time, as far as it has flown
class TVGraphic : public TGraphBox
{
public:
    TVGraphic(TObjWindow* parent, const TRocketFlight& flight);
    double GetY(double time) const override;

    void RfSetFuelMass(const TEvInfoBase*);  // the flight has it already
    void RfSetTime(const TEvInfoBase* info); // double

private:
    const TRocketFlight& flight_;
};
