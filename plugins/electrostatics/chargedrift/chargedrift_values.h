#pragma once

#include "plugins/shared/text/scientific_box.h"

struct TParabolicFlight;

// Charge and mass
class TChargedriftValues : public TScientificBox
{
public:
    TChargedriftValues(TObjWindow* parent, const TParabolicFlight& flight);

private:
    double ValueOf(int lineId) const override;

    const TParabolicFlight& flight_;
};

// Place, velocity and time
class TChargedriftDynamicValues : public TScientificBox
{
public:
    TChargedriftDynamicValues(TObjWindow* parent, const TParabolicFlight& flight);

private:
    double ValueOf(int lineId) const override;

    const TParabolicFlight& flight_;
};
