#include "gliv/controls/band.h"
#include "gliv/core/host_window.h"
#include "plugin_frame/own_resources.h"
#include "plugin_frame/registration.h"
#include "plugins/geometric_optics/doubleoptic/doubleoptic_area.h"
#include "plugins/geometric_optics/doubleoptic/doubleoptic_values.h"
#include "plugins/geometric_optics/doubleoptic/resources.h"

// "A system of two lenses": the scheme, the power and the position of each lens, and the values.
class DoubleopticHost : public THostWindow
{
public:
    DoubleopticHost();
};

static const TSimulationRegistrator twoLenses(CreateSimulation<DoubleopticHost>, ID_TWO_LENSES);

DoubleopticHost::DoubleopticHost() : THostWindow(ID_TWO_LENSES, SizeOf(ID_TWO_LENSES), PluginModule())
{
    constexpr double maxPower = 30;
    const auto addBand = [this](int id, int formatId, double value, double min, double max) {
        return new TFloatingBand(this, id, RectOf(id), formatId, 106, value, min, max, 1, 3);
    };
    const TLensPair start;
    addBand(ID_POWER1, FORMAT_POWER1, start.power1, -maxPower, maxPower);
    addBand(ID_POWER2, FORMAT_POWER2, start.power2, -maxPower, maxPower);
    auto* const position1 = addBand(ID_POSITION1, FORMAT_POSITION1, start.X1(), 20, 310);
    auto* const position2 = addBand(ID_POSITION2, FORMAT_POSITION2, start.X2(), 40, 330);
    auto* const area = new DoubleopticArea(this, position1, position2);
    auto* const values = new DoubleopticValues(this, area->Lenses());

    Bind(area, ID_POSITION1, evChoice | evSet, &DoubleopticArea::RfSetPosition1);
    Bind(area, ID_POSITION2, evChoice | evSet, &DoubleopticArea::RfSetPosition2);
    Bind(area, ID_POWER1, evDefault, &DoubleopticArea::RfSetPower1);
    Bind(area, ID_POWER2, evDefault, &DoubleopticArea::RfSetPower2);
    Bind(area, ID_DRAG1, evDefault, &DoubleopticArea::RfDragLens1);
    Bind(area, ID_DRAG2, evDefault, &DoubleopticArea::RfDragLens2);
    Bind(values, ID_AREA, evValuesChanged, &DoubleopticValues::RfUpdate);
}
