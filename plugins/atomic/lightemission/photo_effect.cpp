#include "plugins/atomic/lightemission/photo_effect.h"

#include "gliv/controls/band.h"
#include "gliv_ext/gliv_opt/wavelength_band.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/atomic/lightemission/photocell_area.h"
#include "plugins/atomic/lightemission/photocell_readings.h"
#include "plugins/atomic/lightemission/resources.h"

static const TSimulationRegistrator photoEffect(CreateSimulation<TPhotoEffect>, ID_PHOTO_EFFECT);

// Every new voltage comes through its band. The area, which keeps the values, hears of them first.
TPhotoEffect::TPhotoEffect() : THostWindow(ID_PHOTO_EFFECT, SizeOf(ID_PHOTO_EFFECT), PluginModule())
{
    auto* const area = new TPEArea(this);
    const TPhotocell& cell = area->Cell();
    auto* const table = new TPETable(this, cell);
    auto* const graph = new TPEIGraph(this, cell);

    new TWavelengthBand(this, ID_WAVELENGTH, RectOf(ID_WAVELENGTH), IntOf(ID_WAVELENGTH), cell.wavelength);
    auto* const voltage =
        new TFloatingBand(this, ID_VOLTAGE, RectOf(ID_VOLTAGE), FORMAT_VOLTAGE, IntOf(ID_VOLTAGE),
                          cell.voltage, -cell.maxVoltage, cell.maxVoltage, 0.1, 3);
    new TFloatingBand(this, ID_POWER, RectOf(ID_POWER), FORMAT_POWER, IntOf(ID_POWER), cell.power, 0, 1, 0.1,
                      3);

    Bind(voltage, ID_SLIDER, evDefault, &TFloatingBand::RfSetPosition);
    Bind(area, ID_VOLTAGE, evDefault, &TPEArea::RfSetVoltage);
    Bind(area, ID_POWER, evDefault, &TPEArea::RfSetIntensity);
    Bind(area, ID_WAVELENGTH, evDefault, &TPEArea::RfSetWavelength);
    for (const int band : {ID_VOLTAGE, ID_POWER, ID_WAVELENGTH}) {
        Bind(table, band, evDefault, &TPETable::RfUpdate);
        Bind(graph, band, evDefault, &TPEIGraph::RfUpdate);
    }
}
