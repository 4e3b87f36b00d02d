#include "plugins/electrostatics/chargedrift/chargedrift_values.h"

#include "plugins/electrostatics/chargedrift/parabolic_flight.h"
#include "plugins/electrostatics/chargedrift/resources.h"

static constexpr int margin = 5;

TChargedriftValues::TChargedriftValues(TObjWindow* parent, const TParabolicFlight& flight)
    : TScientificBox(parent, ID_PARTICLE_BOX, margin, {LINE_Q, LINE_M}), flight_(flight)
{
}

double TChargedriftValues::ValueOf(int lineId) const
{
    return lineId == LINE_Q ? flight_.charge : flight_.mass;
}

TChargedriftDynamicValues::TChargedriftDynamicValues(TObjWindow* parent, const TParabolicFlight& flight)
    : TScientificBox(parent, ID_STATE_BOX, margin, {LINE_X, LINE_Y, LINE_VX, LINE_VY, LINE_T}),
      flight_(flight)
{
}

double TChargedriftDynamicValues::ValueOf(int lineId) const
{
    switch (lineId) {
    case LINE_X:
        return flight_.Position().x;
    case LINE_Y:
        return flight_.Position().y;
    case LINE_VX:
        return flight_.Velocity().x;
    case LINE_VY:
        return flight_.Velocity().y;
    default:
        return flight_.time;
    }
}
