#include "plugins/shared/electrostatics/flight_band.h"

#include "gliv/controls/band.h"
#include "plugin_frame/own_resources.h"

void AddFlightBand(TObjWindow* parent, int id, int formatId, int boxWidth, int factorOrder, TMode flightModes)
{
    auto* const band =
        new TFloatingBand(parent, id, RectOf(id), formatId, boxWidth, FloatOf(formatId + 3),
                          FloatOf(formatId + 1), FloatOf(formatId + 2), FloatOf(formatId + 4), 3);
    band->SetGrayMode(flightModes);
    band->SetFactorOrder(factorOrder);
}
